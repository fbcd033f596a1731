import { getLocales } from 'expo-localization';

/** The language tag of the device's first locale, "en-US" where it names none. */
export function deviceLocale(): string {
  return getLocales()[0]?.languageTag || 'en-US';
}

/** The currency of the device's first locale, as far as it names one. */
export function deviceCurrency(): string | undefined {
  return getLocales()[0]?.currencyCode ?? undefined;
}

/** The decimal mark that keypads offer. It is that of the device's region, whatever the language. */
export function keypadMark(): string {
  return getLocales()[0]?.decimalSeparator ?? '.';
}
