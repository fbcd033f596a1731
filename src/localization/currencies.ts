import { ownValue } from '../platform/ownValue';
import {
  ARABIC_CURRENCY_SYMBOLS,
  CURRENCY_MINOR_DIGITS,
  CURRENCY_PRECISION_VERSION,
  ENABLED_FIAT_CURRENCIES,
  FALLBACK_CURRENCY_NAMES,
  FIXED_CURRENCY_SYMBOLS,
} from './currencyData';
import { displayNames, numberFormatter } from './formatters';
import { resolveLanguage } from './languages';

/** What the amounts of one wallet mean: its own decimal places where they differ from the standard. */
export interface CurrencyPrecision {
  readonly version: 1;
  readonly origin: 'standard' | 'legacy-device' | 'reviewed-import';
  readonly overrides: Readonly<Record<string, number>>;
}

const PRECISION_ORIGINS: readonly unknown[] = ['standard', 'legacy-device', 'reviewed-import'];

export function isSupportedFiatCurrency(value: unknown): value is string {
  return CURRENCY_MINOR_DIGITS.has(value as string);
}

export function isEnabledFiatCurrency(value: unknown): value is string {
  return ENABLED_FIAT_CURRENCIES.includes(value as string);
}

export function currencyAvailability(code: string): 'historical' | 'enabled' | 'disabled' {
  if (code === 'BGN') return 'historical';
  return isEnabledFiatCurrency(code) ? 'enabled' : 'disabled';
}

export function assertNewCurrency(code: string): void {
  if (!isEnabledFiatCurrency(code)) {
    throw new Error('Choose a currency available for new wallets. Existing wallets stay unchanged.');
  }
}

/** A currency that is no longer offered stays usable where the wallet or the edited entry already has it. */
export function canUseEntryCurrency(code: string, walletCurrency: string, editedCurrency?: string): boolean {
  return (
    isSupportedFiatCurrency(code) && (isEnabledFiatCurrency(code) || code === walletCurrency || code === editedCurrency)
  );
}

export function validMinorDigits(value: unknown): value is number {
  return value === 0 || value === 1 || value === 2 || value === 3;
}

export function currencyMinorDigits(code: string, digits?: number): number {
  const standard = CURRENCY_MINOR_DIGITS.get(code);
  if (standard === undefined) throw unsupportedCurrency();
  if (digits === undefined) return standard;
  if (!validMinorDigits(digits)) throw invalidPrecision();
  return digits;
}

export function standardCurrencyPrecision(): CurrencyPrecision {
  return { version: CURRENCY_PRECISION_VERSION, origin: 'standard', overrides: {} };
}

export function assertCurrencyPrecision(value: unknown): asserts value is CurrencyPrecision {
  const { version, origin, overrides } = (value ?? {}) as Partial<CurrencyPrecision>;
  const valid =
    version === CURRENCY_PRECISION_VERSION &&
    PRECISION_ORIGINS.includes(origin) &&
    typeof overrides === 'object' &&
    overrides !== null &&
    !Array.isArray(overrides) &&
    Object.entries(overrides).every(([code, digits]) => isSupportedFiatCurrency(code) && validMinorDigits(digits));
  if (!valid) throw invalidPrecision();
}

/** The decimal places of a currency in a wallet with this record, or the standard ones without a record. */
export function precisionDigits(precision: CurrencyPrecision | undefined, code: string): number {
  if (precision !== undefined) assertCurrencyPrecision(precision);
  return currencyMinorDigits(code, precision?.overrides[code]);
}

/** The decimal places that this device's own data gives: what amounts meant before wallets kept a record. */
export function legacyRuntimeMinorDigits(code: string): number {
  if (!isSupportedFiatCurrency(code)) throw unsupportedCurrency();
  const digits = numberFormatter('en', { style: 'currency', currency: code }).resolvedOptions().maximumFractionDigits;
  if (!validMinorDigits(digits)) throw new Error('The saved decimal settings need review. No amounts were changed.');
  return digits;
}

const shownNames = new Map<string, string>();
const shownSymbols = new Map<string, string>();

export function currencyDisplayName(code: string, locale: string): string {
  return remembered(shownNames, `${locale}|${code}`, () => localizedCurrencyName(code, locale));
}

export function currencySymbol(code: string, locale: string): string {
  return remembered(shownSymbols, `${locale}|${code}`, () => localizedCurrencySymbol(code, locale));
}

/** A symbol, and the code beside it where the symbol alone could mean another currency that we offer. */
export function currencyMark(code: string, locale: string): { symbol: string; code?: string } {
  const symbol = currencySymbol(code, locale);
  if (symbol === code || ownSymbol(code, locale)) return { symbol };
  const shared = ENABLED_FIAT_CURRENCIES.some((other) => other !== code && currencySymbol(other, locale) === symbol);
  return shared ? { symbol, code } : { symbol };
}

function localizedCurrencyName(code: string, locale: string): string {
  try {
    const name = displayNames(locale, 'currency').of(code);
    if (name && name !== code) return name;
  } catch {
    // No names on this engine, or none for this locale: ours follow.
  }
  return ownValue(FALLBACK_CURRENCY_NAMES.get(code), resolveLanguage(locale)) ?? code;
}

function localizedCurrencySymbol(code: string, locale: string): string {
  const own = ownSymbol(code, locale);
  if (own) return own;
  try {
    // Not a kept formatter: the answer is kept, and a list of currencies would push all others out.
    const format = new Intl.NumberFormat(locale, {
      style: 'currency',
      currency: code,
      currencyDisplay: 'narrowSymbol',
      minimumFractionDigits: 0, // else a phone may take the currency's own and refuse a lower maximum
      maximumFractionDigits: 0,
    });
    // Read from the text, since iPhones can't take it apart.
    return (
      format
        .format(0)
        .replace(/[\p{Nd}\p{Cf}]/gu, '')
        .trim() || code
    );
  } catch {
    return code;
  }
}

function unsupportedCurrency(): Error {
  return new Error('This currency is not supported. The wallet has not been changed.');
}

function invalidPrecision(): Error {
  return new Error('The saved decimal settings are invalid. No amounts were changed.');
}

function ownSymbol(code: string, locale: string): string | undefined {
  return (isArabic(locale) ? ARABIC_CURRENCY_SYMBOLS.get(code) : undefined) ?? FIXED_CURRENCY_SYMBOLS.get(code);
}

function isArabic(locale: string): boolean {
  return locale.toLowerCase().startsWith('ar');
}

function remembered(values: Map<string, string>, key: string, find: () => string): string {
  const known = values.get(key);
  if (known !== undefined) return known;
  const found = find();
  values.set(key, found);
  return found;
}
