import { currencyDisplayName, currencySymbol, isSupportedFiatCurrency } from '../../localization/currencies';
import { FEATURED_FIAT_CURRENCIES } from '../../localization/currencyData';
import { searchKey } from '../../localization/searchKey';

export interface CurrencyEntry {
  readonly code: string;
  readonly name: string;
  readonly symbol: string;
}

/** The currencies on offer, and the selected one when it is not among them. */
export function currencyEntries(locale: string, selected: string): readonly CurrencyEntry[] {
  const featured: readonly string[] = FEATURED_FIAT_CURRENCIES;
  const added = isSupportedFiatCurrency(selected) && !featured.includes(selected) ? [selected] : [];
  return [...featured, ...added].map((code) => ({
    code,
    name: currencyDisplayName(code, locale),
    symbol: currencySymbol(code, locale),
  }));
}

export function matchingCurrencies(entries: readonly CurrencyEntry[], search: string): readonly CurrencyEntry[] {
  const wanted = searchKey(search);
  return entries.filter(({ code, name, symbol }) => searchKey(`${code} ${name} ${symbol}`).includes(wanted));
}
