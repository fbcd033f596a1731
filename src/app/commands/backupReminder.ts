import type { BackupReminder } from '../../ledger/types';
import { configureBackupReminder, requestBackupReminderPermission } from '../../reminders/backupReminders';
import { storeDeviceSettings, whileUnlocked } from '../commits';
import { backupReminderLanguage, removeOtherBackupReminders } from '../reminders/backupReminders';
import type { Root } from '../root';

/** Chooses how this device reminds its owner to save a backup. */
export async function updateBackupReminder(root: Root, choice: BackupReminder): Promise<void> {
  const session = root.session.capture();
  const language = backupReminderLanguage(root);
  if (choice !== 'off') await requestBackupReminderPermission(language); // before the queue, in which it would hold up every save
  session.assertCurrent();
  await whileUnlocked(root, async ({ header }, assertCurrent) => {
    const { deviceSettings } = root.state.get();
    if (deviceSettings?.backupVaultId !== header.vaultId) throw new Error('Unlock the wallet first.');
    const commit = async (identifier: string | undefined) => {
      assertCurrent();
      await storeDeviceSettings(root, { backupReminder: choice, backupReminderNotificationId: identifier });
    };
    await configureBackupReminder(choice, deviceSettings.backupReminderNotificationId, assertCurrent, commit, language);
    await removeOtherBackupReminders(root, assertCurrent);
    assertCurrent();
  });
}
