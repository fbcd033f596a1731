import { transactionReminderSequence } from '../../../ledger/reminderCounter';
import type { BackupReminder, Wallet } from '../../../ledger/types';

const DAY_MS = 86_400_000;
const ENTRIES = 25;

/** Whether the reminder that this device chose would come now. */
export function backupReminderDue(wallets: readonly Wallet[], choice: BackupReminder, now = Date.now()): boolean {
  if (choice !== '25-transactions') return wallets.some((wallet) => backupDue(wallet, choice, now));
  const uncovered = wallets.map((wallet) =>
    Math.max(0, transactionReminderSequence(wallet) - (wallet.settings.transactionsAtLastBackup ?? 0)),
  );
  return uncovered.reduce((sum, count) => sum + count, 0) >= ENTRIES;
}

function backupDue({ settings, transactions }: Wallet, choice: BackupReminder, now: number): boolean {
  if (choice === 'off') return false;
  const sinceMs = now - Date.parse(settings.lastBackupAt ?? '');
  if (!(sinceMs >= 0)) return transactions.length > 0; // never, or by a wrong clock
  return sinceMs >= (choice === 'weekly' ? 7 : 30) * DAY_MS;
}
