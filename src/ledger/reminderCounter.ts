/** Counts the entries ever added to a wallet, for the backup reminder after 25 new ones. Deleting lowers nothing. */
import { difference } from './listMemory';
import type { Transaction, Wallet } from './types';

const REMINDER_STEP = 25;

export function transactionReminderSequence({ settings, transactions }: Wallet): number {
  return Math.max(
    settings.transactionReminderSequence ?? transactions.length,
    settings.transactionsAtLastBackup ?? 0,
    settings.transactionsAtLastReminder ?? 0,
  );
}

/** A wallet new to the vault has no previous one and starts counting with the next change. */
export function advanceTransactionReminder(previous: Wallet | undefined, next: Wallet): Wallet {
  if (!previous) return next;
  const added = countNewEntries(previous.transactions, next.transactions);
  const counted = Math.max(transactionReminderSequence(next), transactionReminderSequence(previous) + added);
  const value = Math.min(counted, Number.MAX_SAFE_INTEGER); // as a forged backup may have it: no entry fails for that
  if (next.settings.transactionReminderSequence === value) return next;
  return { ...next, settings: { ...next.settings, transactionReminderSequence: value } };
}

export function transactionBackupReminderDue(sequence: number, atLastBackup: number, atLastReminder: number): boolean {
  return sequence - Math.max(atLastBackup, atLastReminder) >= REMINDER_STEP;
}

/** An id that some other entry already has is refused when the wallet is saved, so only the difference is compared. */
function countNewEntries(previous: readonly Transaction[], next: readonly Transaction[]): number {
  const { added, removed } = difference(previous, next);
  const ids = new Set(added.map(({ id }) => id));
  for (const { id } of removed) ids.delete(id);
  return ids.size;
}
