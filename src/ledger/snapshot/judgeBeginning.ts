import { difference } from '../listMemory';
import type { Transaction, Wallet } from '../types';
import { listBytes } from './canonical';
import { validEntries } from './validate';
import { receiptsFit } from './walletRecords';

/**
 * Judges and measures the first entries of a wallet, as every save does with all of them. What has been found out about
 * them is remembered, so whoever asks for more each time leaves nothing of it to the save.
 */
export function judgeBeginning({ transactions, settings }: Wallet, count: number): void {
  judge(transactions.slice(0, count), settings.baseCurrency);
}

/**
 * The same for entries that have changed in their places, such as those of a renamed category: the first ones of the
 * wallet are judged together with the others as they were before.
 */
export function judgeBeginningOfChange(earlier: Wallet, { transactions, settings }: Wallet, count: number): void {
  judge([...transactions.slice(0, count), ...earlier.transactions.slice(count)], settings.baseCurrency);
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

function judge(entries: readonly Transaction[], baseCurrency: string): void {
  if (validEntries(entries, baseCurrency, 'data') && receiptsFit(entries)) listBytes(entries);
}
