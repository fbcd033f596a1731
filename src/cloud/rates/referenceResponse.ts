/*
 * Turns the decoded body of a rate answer into one quote between two currencies, or throws one of
 * two messages. Each item is checked against the request and reduced to a price per euro, kept by
 * currency in a map; the cross rate is then worked out from the two prices. The finished quote has
 * to pass the ledger's own check before it is returned. Data that breaks the expected shape gives
 * `INVALID_ESTIMATE`, while a well-formed answer without both currencies on one day gives
 * `NO_ESTIMATE`.
 */
import { isCalendarDate } from '../../ledger/dates';
import { canonicalRate, crossRateText } from '../../ledger/rates/exactRates';
import {
  firstRateDay,
  MONTHLY_RATE_PROVIDER,
  providerForPair,
  validReferenceQuote,
} from '../../ledger/rates/referenceQuotes';
import { isRecord } from '../../ledger/recordFields';
import type { DateKey, RateProvider, ReferenceQuote } from '../../ledger/types';
import { type ReferenceRequest, referenceRequestUrl, sourceName } from './referenceRequest';

const MAX_ITEMS = 3;
export const INVALID_ESTIMATE = 'The rate source returned an invalid estimate. Enter your own rate.';
export const NO_ESTIMATE = 'A matching dated estimate is unavailable. Enter your own rate.';

/** What one euro cost in a currency, and the day that says so. */
interface EuroRate {
  readonly rate: string;
  readonly date: DateKey;
}

/** Reads the service's answer, of which nothing is taken on trust, and works the estimate out of it. */
export function parseReferenceResponse(body: unknown, request: ReferenceRequest, now = new Date()): ReferenceQuote {
  // Called for what it may throw, as its result is dropped: a request it refuses fails here,
  // before the body is looked at.
  referenceRequestUrl(request, now);
  if (!Array.isArray(body) || body.length > MAX_ITEMS) throw new Error(INVALID_ESTIMATE);
  const rates = new Map<string, EuroRate>();
  for (const item of body) {
    const { currency, ...rate } = euroRate(item, request);
    // Without this, a second item for the same currency would silently replace the first.
    if (rates.has(currency)) throw new Error(INVALID_ESTIMATE);
    rates.set(currency, rate);
  }
  const quote = crossQuote(rates, request, now);
  if (!validReferenceQuote(quote)) throw new Error(INVALID_ESTIMATE);
  return quote;
}

function euroRate(item: unknown, request: ReferenceRequest): EuroRate & { readonly currency: string } {
  if (!isRecord(item) || item.base !== 'EUR' || !Array.isArray(item.providers) || item.providers.length !== 1) {
    throw new Error(INVALID_ESTIMATE);
  }
  // Takes the code from the request instead of the item, so a currency that was not asked for ends
  // as undefined and is refused below.
  const currency = [request.from, request.to].find((code) => code === item.quote);
  const [source] = item.providers;
  if (!currency || !isRecord(source) || !fitsRequest(source, request)) throw new Error(INVALID_ESTIMATE);
  return { currency, rate: canonicalRate(source.rate), date: source.date };
}

function fitsRequest(
  source: Readonly<Record<string, unknown>>,
  { from, to, date: requested }: ReferenceRequest,
): source is { readonly date: DateKey; readonly rate: string | number } {
  const provider = providerForPair(from, to);
  const { key, date, rate, excluded = false } = source;
  // A missing `excluded` counts as false; any other value, null included, refuses the item.
  if (key !== sourceName(provider) || excluded !== false) return false;
  if (typeof rate !== 'string' && typeof rate !== 'number') return false;
  return isCalendarDate(date) && answersDay(provider, date, requested);
}

function answersDay(provider: RateProvider, date: DateKey, requested: DateKey): boolean {
  // A monthly rate is dated the first of its month: a request for 2026-06-17 accepts 2026-06-01
  // alone.
  if (provider === MONTHLY_RATE_PROVIDER) return date === `${requested.slice(0, 7)}-01`;
  return date <= requested && date >= firstRateDay(provider);
}

function crossQuote(rates: Map<string, EuroRate>, { from, to, date }: ReferenceRequest, now: Date): ReferenceQuote {
  const foreign = rates.get(from === 'EUR' ? to : from);
  // The euro borrows the other side's date, so the comparison of dates below holds for pairs with
  // EUR.
  if (foreign) rates.set('EUR', { rate: '1', date: foreign.date }); // on whichever day
  const fromRate = rates.get(from);
  const toRate = rates.get(to);
  // An empty array passes the checks above and ends here, as do two currencies quoted for
  // different days.
  if (!fromRate || !toRate || fromRate.date !== toRate.date) throw new Error(NO_ESTIMATE);
  const rateText = crossRateText(fromRate.rate, toRate.rate);
  return {
    version: 2,
    provider: providerForPair(from, to),
    from,
    to,
    requestedDate: date,
    effectiveDate: fromRate.date,
    retrievedAt: now.toISOString(),
    rate: Number(rateText),
    rateText,
    calculation: 'eur-cross-decimal12-v2',
    fromPerEuro: fromRate.rate,
    toPerEuro: toRate.rate,
  };
}
