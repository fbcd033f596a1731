import { dateKey, isCalendarDate } from '../../ledger/dates';
import { firstRateDay, MONTHLY_RATE_PROVIDER, providerForPair } from '../../ledger/rates/referenceQuotes';
import type { DateKey, RateProvider } from '../../ledger/types';
import { RATES_ADDRESS } from './ratesAddress';

/** Asks how much of one currency another was worth on a day. */
export interface ReferenceRequest {
  readonly from: string;
  readonly to: string;
  readonly date: DateKey;
}

/** The address that answers the request. Throws for a pair or a date that has no estimates. */
export function referenceRequestUrl({ from, to, date }: ReferenceRequest, now = new Date()): string {
  const provider = providerForPair(from, to);
  if (!isCalendarDate(date) || date < firstRateDay(provider) || date > dateKey(now)) {
    throw new Error('Choose today or an earlier date for a reference rate.');
  }
  const quotes = [from, to].filter((currency) => currency !== 'EUR').sort();
  // Put together by hand: the service wants the comma as it is, and URLSearchParams would escape it.
  return `${RATES_ADDRESS}?base=EUR&quotes=${quotes}&date=${date}&providers=${sourceName(provider)}&expand=providers`;
}

/** What the service calls the provider. */
export function sourceName(provider: RateProvider): string {
  return provider === MONTHLY_RATE_PROVIDER ? 'INFOREURO' : 'ECB';
}
