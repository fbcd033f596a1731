import type { Wallet } from '../types';
import { listBytes } from './canonical';
import { validEntries } from './validate';
import { receiptsFit } from './walletRecords';

/**
 * Judges and measures the first entries of a wallet, as every save does with all of them. What has been found out about
 * them is remembered, so whoever asks for more each time leaves nothing of it to the save.
 */
export function judgeBeginning({ transactions, settings }: Wallet, count: number): void {
  const beginning = transactions.slice(0, count);
  if (validEntries(beginning, settings.baseCurrency, 'data') && receiptsFit(beginning)) listBytes(beginning);
}
