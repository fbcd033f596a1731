/** The grey sample texts of empty number fields: they show how many decimals to type, and in which digits. */
import { currencyMinorDigits } from '../../localization/currencies';
import { entryNumberText } from './normalizeEntryNumber';

const RATE_DECIMALS = 6;

/** Zero as it is typed in a currency, such as "0.00". */
export function amountPlaceholder(currency: string, locale: string, digits?: number): string {
  return entryNumberText((0).toFixed(currencyMinorDigits(currency, digits)), locale);
}

export function ratePlaceholder(locale: string): string {
  return entryNumberText((0).toFixed(RATE_DECIMALS), locale);
}
