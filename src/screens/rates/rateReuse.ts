/** For how long a rate is used again, and what the ledger is asked to save for that. */
import { canonicalRate } from '../../ledger/rates/exactRates';
import { makeRateOrigin, validRateOrigin } from '../../ledger/rates/rateOrigins';
import { ratePeriodEnd } from '../../ledger/rates/savedRates';
import type { RatePolicyReview } from '../../ledger/requests';
import type {
  DateKey,
  RateOrigin,
  RatePeriod,
  RatePolicy,
  RateRetrieval,
  RateUse,
  ReferenceQuote,
  Wallet,
} from '../../ledger/types';
import { normalizeDecimalInput } from '../../localization/money';
import { text, tr } from '../../localization/translate';

type Period = RatePolicyReview['scope'];

export const reusePeriods: Readonly<Record<RatePeriod, string>> = {
  day: text('One day'),
  week: text('One week'),
  month: text('One month'),
  year: text('One year'),
  frozen: text('Until I change it'),
};

/** A rate that a person has typed or accepted, and all that is known about it. */
export interface ReusableRate {
  readonly wallet: Wallet;
  readonly from: string;
  /** The first day on which it is used again. */
  readonly date: DateKey;
  readonly text: string;
  readonly quote?: ReferenceQuote | undefined;
  readonly quoteRetrieval?: RateRetrieval | undefined;
  readonly candidateOrigin?: RateOrigin | undefined;
}

interface Reuse {
  readonly period: Period;
  /** Days between two reminders to review the rate, as typed. 0 for none. */
  readonly interval: string;
}

/** The saved rate of the pair, whatever days it covers. A new one takes its place. */
export function savedRateOf({ wallet, from }: Pick<ReusableRate, 'wallet' | 'from'>): RatePolicy | undefined {
  const { ratePolicies, baseCurrency } = wallet.settings;
  return ratePolicies?.find((policy) => policy.from === from && policy.to === baseCurrency);
}

export function periodText(start: DateKey, period: Period): string {
  const from = { kind: 'date', value: start } as const;
  const end = lastDay(start, period);
  if (!end) return tr('From {start} until you change it', undefined, { start: from });
  return tr('From {start} through {end}', undefined, { start: from, end: { kind: 'date', value: end } });
}

function lastDay(start: DateKey, period: Period): DateKey | undefined {
  try {
    return ratePeriodEnd(start, period);
  } catch {
    return undefined; // beyond the calendar
  }
}

/** Throws the sentence that the person reads. */
export function confirmedReuse(rate: ReusableRate, reuse: Reuse): { use: RateUse; review: RatePolicyReview } {
  const { wallet, from, quote, quoteRetrieval = 'saved-entry', candidateOrigin } = rate;
  const to = wallet.settings.baseCurrency;
  const rateText = canonicalRate(rate.text);
  const reviewEveryDays = reminderInterval(reuse.interval);
  const origin = validRateOrigin(candidateOrigin, from, to, rateText)
    ? candidateOrigin
    : makeRateOrigin(from, to, rateText, 'manual', quote);
  const saved = savedRateOf(rate);
  return {
    use: { origin, retrieval: candidateOrigin || quote ? quoteRetrieval : 'entered' },
    review: {
      confirmed: true,
      from,
      to,
      origin,
      scope: reuse.period,
      startsOn: rate.date,
      reviewEveryDays,
      ...(saved && { expectedId: saved.id, expectedRevision: saved.revision }),
    },
  };
}

function reminderInterval(typed: string): number {
  const interval = normalizeDecimalInput(typed);
  if (!/^\d{1,3}$/.test(interval) || Number(interval) > 366) {
    throw new Error('Choose a reminder interval from 0 to 366 days.');
  }
  return Number(interval);
}
