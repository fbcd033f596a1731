/** What an entry's fields mean where older records leave them out. */
import type { DateKey, EntryAction, EntryStatus, EntryType, Minor, Transaction } from './types';

export function entryStatus(entry: Pick<Transaction, 'status'>): EntryStatus {
  return entry.status ?? 'posted';
}

/** Whether the money has moved, so that the entry counts in the recorded balance. */
export function isPosted(entry: Pick<Transaction, 'status'>): boolean {
  return entryStatus(entry) === 'posted';
}

/** Whether money can have moved on a day. That of a recorded entry has come, though a flight west leads back before it. */
export function dayHasCome(date: DateKey, today: DateKey, edited?: Pick<Transaction, 'date' | 'status'>): boolean {
  return date <= today || (edited !== undefined && edited.date === date && isPosted(edited));
}

/** Whether a schedule will only bring the entry one day. It is stored nowhere, so nothing about it can be changed. */
export function isForecast(entry: Pick<Transaction, 'status'>): boolean {
  return entryStatus(entry) === 'projected';
}

export function entryAction(entry: Pick<Transaction, 'action' | 'type'>): EntryAction {
  return entry.action ?? (entry.type === 'income' ? 'received' : 'spent');
}

/** The list that the entry's category belongs to. A refund is income that lowers an expense category. */
export function entryCategoryType(entry: Pick<Transaction, 'categoryType' | 'action' | 'type'>): EntryType {
  return entry.categoryType ?? (entry.action === 'refunded' ? 'expense' : entry.type);
}

/** A fee has the date of its transfer, and is paid when the transfer is. */
export function isTransferFee(entry: Transaction | undefined): boolean {
  return entry?.transferGroupId !== undefined && entryAction(entry) !== 'moved';
}

/** What the entry does to its wallet's balance. */
export function signedAmount({ type, amount }: Pick<Transaction, 'type' | 'amount'>): Minor {
  return type === 'income' ? amount : -amount;
}

/** 1 for a record that has none, 0 where there is no record. */
export function revisionOf(record: { readonly revision?: number } | undefined): number {
  return record ? (record.revision ?? 1) : 0;
}

/** The revision that a changed record takes. */
export function nextRevision(record: { readonly revision?: number }): number {
  return revisionAbove(revisionOf(record));
}

/** The revision that outweighs all of these. */
export function revisionAbove(...revisions: readonly number[]): number {
  return Math.min(Math.max(...revisions) + 1, Number.MAX_SAFE_INTEGER); // nobody gets there but by a forged backup
}
