import { walletDigits } from '../../ledger/recordDigits';
import type { Minor, Wallet } from '../../ledger/types';
import { minorToDecimal } from '../../localization/money';
import { entryNumberText } from './normalizeEntryNumber';

/** An amount of the wallet as its owner would type it. */
export function typedAmount(wallet: Wallet, amount: Minor, locale: string): string {
  return entryNumberText(minorToDecimal(amount, wallet.settings.baseCurrency, walletDigits(wallet)), locale);
}
