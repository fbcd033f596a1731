import { walletDigits } from '../../ledger/precision';
import type { Minor, Wallet } from '../../ledger/types';
import { minorToDecimal } from '../../localization/money';
import { entryNumberText } from './normalizeEntryNumber';

/** A balance as its owner would type it. */
export function balanceText(wallet: Wallet, balance: Minor, locale: string): string {
  return entryNumberText(minorToDecimal(balance, wallet.settings.baseCurrency, walletDigits(wallet)), locale);
}
