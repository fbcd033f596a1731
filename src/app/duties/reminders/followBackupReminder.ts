/** Keeps the repeating reminder to save a backup in step with the choice that stands in the device's settings. */
import { text } from '../../../localization/translate';
import { reconcileBackupReminder } from '../../../reminders/backupReminders';
import { backupReminderLanguage, removeOtherBackupReminders } from '../../commands/backupReminder';
import { whileUnlocked } from '../../commits';
import { type Root, unlockedVault } from '../../root';
import { storeDeviceSettings } from '../../storeDeviceSettings';
import { followOpenVault } from './followOpenVault';

/** Looks at it when the vault opens, when the language changes, and when the person comes back. */
export function followBackupReminder(root: Root): () => void {
  let told = false;
  const reconcile = async () => {
    const notice = await reconcileStoredChoice(root);
    if (!notice || told) return;
    told = true; // once while the vault is open is enough
    root.state.set({ notice });
  };
  return followOpenVault(root, {
    select: () => unlockedVault(root) && backupReminderLanguage(root),
    react: (open) => open && void reconcile(),
    onReturn: () => void reconcile(),
  });
}

/** Answers what the person has to know about it. A lock that comes in between is nothing to tell. */
async function reconcileStoredChoice(root: Root): Promise<string | undefined> {
  const { isCurrent } = root.session.capture();
  let notice: string | undefined;
  try {
    const deliverable = await whileUnlocked(root, (_vault, assertCurrent) => reconcileInTurn(root, assertCurrent));
    if (!deliverable) {
      notice = text('Backup reminders cannot be delivered. Check notification permission in device Settings.');
    }
  } catch {
    notice = text(
      'Could not finish backup reminder cleanup. Check notification settings and retry your reminder choice.',
    );
  }
  return isCurrent() ? notice : undefined;
}

async function reconcileInTurn(root: Root, assertCurrent: () => void): Promise<boolean> {
  const { deviceSettings } = root.state.get();
  const current = deviceSettings?.backupReminderNotificationId;
  const commit = async (identifier: string | undefined) => {
    if (identifier !== current) await storeDeviceSettings(root, { backupReminderNotificationId: identifier });
  };
  const choice = deviceSettings?.backupReminder ?? 'off';
  const language = backupReminderLanguage(root);
  const deliverable = await reconcileBackupReminder(choice, current, assertCurrent, commit, language);
  await removeOtherBackupReminders(root, assertCurrent);
  return deliverable;
}
