/** The grey sample texts of empty number fields: they show how many decimals to type, and in which digits. */
import { currencyMinorDigits } from '../../../localization/currencies';
import { numberFormatter } from '../../../localization/formatters';

const RATE_DECIMALS = 6;

/** Zero as it is typed in a currency, such as "0.00". */
export function amountPlaceholder(currency: string, locale: string, digits?: number): string {
  return zero(locale, currencyMinorDigits(currency, digits));
}

export function ratePlaceholder(locale: string): string {
  return zero(locale, RATE_DECIMALS);
}

function zero(locale: string, decimals: number): string {
  const options = { minimumFractionDigits: decimals, maximumFractionDigits: decimals, useGrouping: false };
  return numberFormatter(locale, options).format(0);
}
