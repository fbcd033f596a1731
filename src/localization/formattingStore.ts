import { type CurrencyPrecision, precisionDigits } from './currencies';
import { formatUiDate } from './formatDates';
import { formatMinorMoney } from './formatMoney';
import { resolveLanguage } from './languages';
import { currencyDigits } from './money';
import {
  currentDateOrder,
  currentFormats,
  currentHourStyle,
  currentLanguage,
  type DateOrder,
  type HourStyle,
  type NumberStyle,
  setLanguageAndFormats,
  setNumberPresentation,
  uiLocale,
} from './presentation';

let currency = 'USD';
let precision: CurrencyPrecision | undefined;

/** Sets how the active wallet writes texts, dates and amounts. Whoever subscribed hears of a change. */
export function configureFormatting(
  nextLocale: string,
  nextCurrency: string,
  language = 'en',
  numberStyle: NumberStyle = 'auto',
  currencyPrecision?: CurrencyPrecision,
  hourStyle: HourStyle = 'auto',
  dateOrder: DateOrder = 'regional',
): void {
  currencyDigits(nextCurrency); // refuses an unsupported currency before anything changes
  const isUnchanged =
    currentFormats().locale === nextLocale &&
    nextCurrency === currency &&
    currentLanguage() === resolveLanguage(language) &&
    currentFormats().numberStyle === numberStyle &&
    currentHourStyle() === hourStyle &&
    currentDateOrder() === dateOrder &&
    JSON.stringify(precision) === JSON.stringify(currencyPrecision);
  if (isUnchanged) return;
  currency = nextCurrency;
  precision = currencyPrecision;
  setNumberPresentation(nextLocale, numberStyle, hourStyle, dateOrder);
  setLanguageAndFormats(language);
}

/** Amounts follow the language of the page, which is chosen before any wallet is open. */
export function currentFormattingLocale(): string {
  return uiLocale();
}

export function currencyFractionDigits(code: string): number {
  return precisionDigits(precision, code);
}

/** An amount in the wallet's currency. */
export function formatCurrency(amount: number | bigint, alwaysSign = false): string {
  return heldTogether(formatMinorMoney(amount, currency, uiLocale(), alwaysSign, currencyFractionDigits(currency)));
}

/** For tight places. @public */
export function formatShortCurrency(amount: number | bigint): string {
  return formatCurrency(amount);
}

/** An amount in the currency it was paid in. */
export function formatOriginalCurrency(amount: number | bigint, code: string, digits?: number): string {
  return heldTogether(formatMinorMoney(amount, code, uiLocale(), false, digits ?? currencyFractionDigits(code)));
}

/** Where lines run from the right, the platform's "US$" would be drawn as "$US". */
function heldTogether(amount: string): string {
  return amount.replace(/\u200f.*[A-Z]\p{Sc}$/u, '$&\u200e');
}

export function formatDate(date: Date | string, options?: Intl.DateTimeFormatOptions): string {
  return formatUiDate(date, options);
}

export function formatMonth(date: Date | string): string {
  return formatUiDate(date, { month: 'long', year: 'numeric' });
}
