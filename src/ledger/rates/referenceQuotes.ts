/** Dated estimates of the public rates service: which pairs it offers, and whether a stored quote can be right. */
import { addCalendarDays, isCalendarDate } from '../dates';
import { isRecord } from '../recordFields';
import type { DateKey, RateProvider, ReferenceQuote } from '../types';
import { canonicalRate, crossRateText } from './exactRates';

/** Daily reference rates of the European Central Bank. */
export const RATE_PROVIDER = 'ecb-via-frankfurter-v2' satisfies RateProvider;
/** Monthly accounting rates of the European Commission. */
export const MONTHLY_RATE_PROVIDER = 'inforeuro-via-frankfurter-v2' satisfies RateProvider;

export const ECB_DATA_URL =
  'https://www.ecb.europa.eu/stats/policy_and_exchange_rates/euro_reference_exchange_rates/html/index.en.html';
export const ECB_TERMS_URL = 'https://www.ecb.europa.eu/services/disclaimer/html/index.en.html';
export const MONTHLY_RATE_URL =
  'https://commission.europa.eu/funding-tenders/procedures-guidelines-tenders/information-contractors-and-beneficiaries/exchange-rate-inforeuro_en';

export const ECB_QUOTE_CURRENCIES: readonly string[] = 'EUR USD JPY GBP CNY CHF AUD CAD HKD SGD BRL INR KRW'.split(' ');
export const REFERENCE_CURRENCIES: readonly string[] = [
  ...ECB_QUOTE_CURRENCIES,
  ...'LBP AED SAR QAR KWD BHD OMR PKR'.split(' '),
];

/** The day of the first rate that a provider has published. */
export function firstRateDay(provider: RateProvider): DateKey {
  return provider === MONTHLY_RATE_PROVIDER ? '1999-01-01' : '1999-01-04';
}

export function supportsEcbPair(from: string, to: string): boolean {
  return from !== to && ECB_QUOTE_CURRENCIES.includes(from) && ECB_QUOTE_CURRENCIES.includes(to);
}

export function supportsReferencePair(from: string, to: string): boolean {
  return from !== to && REFERENCE_CURRENCIES.includes(from) && REFERENCE_CURRENCIES.includes(to);
}

export function providerForPair(from: string, to: string): RateProvider {
  if (!supportsReferencePair(from, to)) {
    throw new Error('Automatic estimates are not available for this pair. Enter the rate you used.');
  }
  return supportsEcbPair(from, to) ? RATE_PROVIDER : MONTHLY_RATE_PROVIDER;
}

/** How quotes of the first version were worked out; new ones use `crossRateText`. */
export function calculatedReferenceRate(fromPerEuro: number, toPerEuro: number): number {
  const rate = Number((toPerEuro / fromPerEuro).toPrecision(12));
  const inRange = (value: number) => Number.isFinite(value) && value >= 0.000001 && value <= 1_000_000;
  if (![fromPerEuro, toPerEuro, rate].every(inRange)) {
    throw new Error('The rate source returned an invalid estimate. Enter your own rate.');
  }
  return rate;
}

export function quoteMatchesMoney(value: unknown, from: string, to: string, rate: number): value is ReferenceQuote {
  return validReferenceQuote(value) && value.from === from && value.to === to && value.rate === rate;
}

export function validReferenceQuote(value: unknown): value is ReferenceQuote {
  if (!isRecord(value)) return false;
  const quote = value as unknown as ReferenceQuote;
  try {
    if (!supportsReferencePair(quote.from, quote.to) || !validDates(quote)) return false;
    return quote.version === 1 ? validFirstVersion(quote) : quote.version === 2 && validSecondVersion(quote);
  } catch {
    return false; // a rate that has no canonical form
  }
}

function validDates({ provider, requestedDate, effectiveDate, retrievedAt }: ReferenceQuote): boolean {
  if (!isCalendarDate(requestedDate) || !isCalendarDate(effectiveDate) || effectiveDate > requestedDate) return false;
  if (effectiveDate < firstRateDay(provider)) return false;
  if (typeof retrievedAt !== 'string' || !/^\d{4}-\d\d-\d\dT/.test(retrievedAt)) return false;
  // Somewhere it is already tomorrow when the rate is fetched.
  const retrievedOn = new Date(retrievedAt).toISOString().slice(0, 10) as DateKey;
  return effectiveDate <= addCalendarDays(retrievedOn, 1);
}

function validFirstVersion(quote: ReferenceQuote & { version: 1 }): boolean {
  return (
    quote.provider === RATE_PROVIDER &&
    supportsEcbPair(quote.from, quote.to) &&
    quote.calculation === 'eur-cross-12-significant-v1' &&
    (quote.from !== 'EUR' || quote.fromPerEuro === 1) &&
    (quote.to !== 'EUR' || quote.toPerEuro === 1) &&
    quote.rate === calculatedReferenceRate(quote.fromPerEuro, quote.toPerEuro) &&
    quote.rateText === String(quote.rate)
  );
}

function validSecondVersion(quote: ReferenceQuote & { version: 2 }): boolean {
  return (
    validProvider(quote) &&
    quote.calculation === 'eur-cross-decimal12-v2' &&
    validPerEuro(quote.fromPerEuro, quote.from) &&
    validPerEuro(quote.toPerEuro, quote.to) &&
    quote.rateText === crossRateText(quote.fromPerEuro, quote.toPerEuro) &&
    quote.rate === Number(quote.rateText)
  );
}

function validProvider({ provider, from, to, requestedDate, effectiveDate }: ReferenceQuote): boolean {
  if (provider === RATE_PROVIDER) return supportsEcbPair(from, to);
  return provider === MONTHLY_RATE_PROVIDER && effectiveDate === `${requestedDate.slice(0, 7)}-01`;
}

function validPerEuro(rate: unknown, currency: string): boolean {
  if (typeof rate !== 'string' || canonicalRate(rate) !== rate) return false;
  return currency !== 'EUR' || rate === '1';
}
