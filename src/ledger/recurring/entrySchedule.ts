import type { RecurringRule, Transaction, Wallet } from '../types';

/** The schedule that an entry comes from, as long as the wallet has it: entries outlive their schedules. */
export function entrySchedule(
  { recurringEntries }: Pick<Wallet, 'recurringEntries'>,
  { recurringEntryId }: Pick<Transaction, 'recurringEntryId'>,
): RecurringRule | undefined {
  return recurringEntries.find(({ id }) => id === recurringEntryId);
}
