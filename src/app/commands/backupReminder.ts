import type { BackupReminder } from '../../ledger/types';
import { currentLanguage } from '../../localization/presentation';
import {
  cleanupUnownedBackupReminders,
  configureBackupReminder,
  requestBackupReminderPermission,
} from '../../reminders/backupReminders';
import { whileUnlocked } from '../commits';
import type { Root } from '../root';
import { storeDeviceSettings } from '../storeDeviceSettings';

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

/** The page that a tapped reminder asked for is shown. */
export function answerBackupRequest({ state }: Root): void {
  state.set({ backupRequested: false });
}

/** Those that the device's settings do not know. */
export async function removeOtherBackupReminders(root: Root, assertCurrent: () => void): Promise<void> {
  const owned = root.state.get().deviceSettings?.backupReminderNotificationId;
  await cleanupUnownedBackupReminders(owned ? [owned] : [], assertCurrent);
}

export const backupReminderLanguage = (root: Root) => root.state.get().appLanguage ?? currentLanguage();
