import { difference } from '../listMemory';
import type { Transaction, Wallet } from '../types';
import { listBytes } from './canonical';
import { entryIdsAreDistinct, validEntries } from './validate';
import { receiptsFit } from './walletRecords';

/** How many more entries are judged each time. */
export const JUDGED_IN_A_TURN = 1000;

/**
 * Judges and measures the first entries of a wallet, as every save does with all of them. What has been found out about
 * them is remembered, so whoever asks for more each time leaves nothing of it to the save.
 */
export function judgeBeginning({ transactions, settings }: Wallet, count: number): void {
  judge(transactions.slice(0, count), settings.baseCurrency, comparesIds(count, transactions));
}

/**
 * The same for entries that have changed in their places, such as those of a renamed category: the first ones of the
 * wallet are judged together with the others as they were before.
 */
export function judgeBeginningOfChange(earlier: Wallet, { transactions, settings }: Wallet, count: number): void {
  const entries = [...transactions.slice(0, count), ...earlier.transactions.slice(count)];
  judge(entries, settings.baseCurrency, comparesIds(count, transactions));
}

/** How many entries a wallet has that it did not have before, or has changed since. */
export function countAdded(earlier: Wallet | undefined, { transactions }: Wallet): number {
  return earlier ? difference(earlier.transactions, transactions).added.length : transactions.length;
}

/** How many entries have changed in their places. */
export function countChangedInPlace(earlier: Wallet, wallet: Wallet): number {
  const { added, removed } = difference(earlier.transactions, wallet.transactions);
  return earlier.transactions.length === wallet.transactions.length && removed.length === added.length
    ? added.length
    : 0;
}

/** They are compared with all others, which would take the longest part of every turn. */
function comparesIds(count: number, { length }: readonly Transaction[]): boolean {
  return count >= length || count % (10 * JUDGED_IN_A_TURN) < JUDGED_IN_A_TURN;
}

function judge(entries: readonly Transaction[], baseCurrency: string, withIds: boolean): void {
  if (!validEntries(entries, baseCurrency, 'data') || !receiptsFit(entries)) return;
  listBytes(entries);
  if (withIds) entryIdsAreDistinct(entries);
}
