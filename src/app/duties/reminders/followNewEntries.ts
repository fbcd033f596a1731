import { transactionReminderSequence } from '../../../ledger/reminderCounter';
import type { Wallet } from '../../../ledger/types';
import { walletLanguage } from '../../../localization/languages';
import { notifyTransactionBackupDue } from '../../../reminders/backupReminders';
import { whileUnlocked } from '../../commits';
import { type Root, unlockedVault } from '../../root';
import { storeDeviceSettings } from '../../storeDeviceSettings';
import { followOpenVault } from './followOpenVault';

const NOTICE_AFTER = 25;

/** For whoever wants to be reminded after every 25 new entries that no backup covers. */
export function followNewEntries(root: Root): () => void {
  let running = false;
  const look = async () => {
    const counts = countsOfReminded(root);
    if (running || !counts) return;
    const { total, sinceBackup, atLastReminder } = counts;
    const sinceReminder = total - atLastReminder;
    const due = sinceBackup >= NOTICE_AFTER && sinceReminder >= NOTICE_AFTER;
    if (!due && sinceReminder >= 0) return;
    running = true;
    await noteEntries(root, total, due).catch(() => undefined); // the next change, or return, tries again
    running = false;
  };
  return followOpenVault(root, {
    select: () => JSON.stringify(countsOfReminded(root)),
    react: () => void look(),
    onReturn: () => void look(), // notifications may be allowed by now
  });
}

/** Nothing while the vault is locked, or where nobody wants these reminders. */
function countsOfReminded(root: Root) {
  const vault = unlockedVault(root);
  const { deviceSettings } = root.state.get();
  if (!vault || deviceSettings?.backupReminder !== '25-transactions') return undefined;
  return { ...countEntries(vault.wallets), atLastReminder: deviceSettings.transactionsAtLastReminder };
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
