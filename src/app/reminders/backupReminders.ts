/** Keeps the reminders to save a backup in step with the choice that stands in the device's settings. */
import { transactionReminderSequence } from '../../ledger/reminderCounter';
import type { Wallet } from '../../ledger/types';
import { walletLanguage } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { text } from '../../localization/translate';
import { watchAppState } from '../../platform/appState';
import {
  cleanupUnownedBackupReminders,
  notifyTransactionBackupDue,
  reconcileBackupReminder,
} from '../../reminders/backupReminders';
import { storeDeviceSettings, whileUnlocked } from '../commits';
import { type Root, unlockedVault } from '../root';

const NOTICE_AFTER = 25;

export const backupReminderLanguage = (root: Root) => root.state.get().appLanguage ?? currentLanguage();

/** Stores which reminder repeats, or that none does. */
export async function storeBackupReminder(root: Root, identifier: string | undefined): Promise<void> {
  if (root.state.get().deviceSettings?.backupReminderNotificationId === identifier) return;
  await storeDeviceSettings(root, { backupReminderNotificationId: identifier });
}

export async function removeOtherBackupReminders(root: Root, assertCurrent: () => void): Promise<void> {
  const owned = root.state.get().deviceSettings?.backupReminderNotificationId;
  await cleanupUnownedBackupReminders(owned ? [owned] : [], assertCurrent);
}

/** Looks at the repeating one when the vault opens, when the language changes, and when the person comes back. */
export function followBackupReminder(root: Root): () => void {
  let last: string | undefined;
  let told = false;
  const reconcile = async () => {
    const notice = await reconcileBackupReminderOf(root);
    if (!notice || told || !unlockedVault(root)) return;
    told = true; // once while the vault is open is enough
    root.state.set({ notice });
  };
  const look = () => {
    const current = unlockedVault(root) && backupReminderLanguage(root);
    if (current === last) return;
    last = current;
    if (current) void reconcile();
  };
  look();
  const stopState = root.state.subscribe(look);
  const stopPresence = watchAppState((presence) => {
    if (presence === 'active' && unlockedVault(root)) void reconcile();
  });
  return () => {
    stopState();
    stopPresence();
  };
}

/** Answers what the person has to know about it. A lock that comes in between is nothing to tell. */
async function reconcileBackupReminderOf(root: Root): Promise<string | undefined> {
  const { isCurrent } = root.session.capture();
  try {
    const delivered = await whileUnlocked(root, async (_vault, assertCurrent) => {
      const { deviceSettings } = root.state.get();
      const delivered = await reconcileBackupReminder(
        deviceSettings?.backupReminder ?? 'off',
        deviceSettings?.backupReminderNotificationId,
        assertCurrent,
        (identifier) => storeBackupReminder(root, identifier),
        backupReminderLanguage(root),
      );
      await removeOtherBackupReminders(root, assertCurrent);
      return delivered;
    });
    if (delivered || !isCurrent()) return undefined;
    return text('Backup reminders cannot be delivered. Check notification permission in device Settings.');
  } catch {
    if (!isCurrent()) return undefined;
    return text(
      'Could not finish backup reminder cleanup. Check notification settings and retry your reminder choice.',
    );
  }
}

/** For whoever wants to be reminded after every 25 new entries that no backup covers. */
export function followNewEntries(root: Root): () => void {
  let last = '';
  let running = false;
  const look = async () => {
    const vault = unlockedVault(root);
    const { deviceSettings } = root.state.get();
    if (running || !vault || deviceSettings?.backupReminder !== '25-transactions') return;
    const { transactionsAtLastReminder } = deviceSettings;
    const { total, sinceBackup } = countEntries(vault.wallets);
    const current = `${total} ${sinceBackup} ${transactionsAtLastReminder}`;
    if (current === last) return;
    last = current;
    const sinceReminder = total - transactionsAtLastReminder;
    const due = sinceBackup >= NOTICE_AFTER && sinceReminder >= NOTICE_AFTER;
    if (!due && sinceReminder >= 0) return;
    running = true;
    await noteEntries(root, total, due).catch(() => undefined); // the next change, or return, tries again
    running = false;
  };
  void look();
  const stopState = root.state.subscribe(() => void look());
  const stopPresence = watchAppState((presence) => {
    if (presence !== 'active') return;
    last = ''; // notifications may be allowed by now
    void look();
  });
  return () => {
    stopState();
    stopPresence();
  };
}

/** Also lowers the count after a wallet was removed, so that the next 25 entries count again. */
function noteEntries(root: Root, total: number, due: boolean): Promise<void> {
  return whileUnlocked(root, async ({ wallet }, assertCurrent) => {
    const language = walletLanguage(wallet.settings, root.state.get().appLanguage);
    if (due && !(await notifyTransactionBackupDue(assertCurrent, language))) return;
    await storeDeviceSettings(root, { transactionsAtLastReminder: total }); // after a lock, too, or it would come again
  });
}

function countEntries(wallets: readonly Wallet[]): { total: number; sinceBackup: number } {
  let total = 0;
  let sinceBackup = 0;
  for (const wallet of wallets) {
    const sequence = transactionReminderSequence(wallet);
    total = Math.min(total + sequence, Number.MAX_SAFE_INTEGER);
    sinceBackup += Math.max(0, sequence - (wallet.settings.transactionsAtLastBackup ?? 0));
  }
  return { total, sinceBackup };
}
