import { text } from '../../localization/translate';
import { secureRandomUUID } from '../../platform/crypto';
import { addCalendarDays, addMonthsClamped, calendarDaysBetween, dateKey, isCalendarDate } from '../dates';
import { nextRevision, revisionAbove, revisionOf } from '../entryFields';
import type { RatePolicyReview } from '../requests';
import type { DateKey, MoneyRecord, RateOrigin, RatePolicy, RateUse, Wallet } from '../types';
import { validRateOrigin } from './rateOrigins';

/** One for each other currency that a wallet could meet. */
export const MAX_RATE_POLICIES = 156;
const MAX_REVIEW_DAYS = 366;
const SCOPES: readonly unknown[] = ['day', 'week', 'month', 'year', 'frozen'];

const RATE_CHANGED = text('Your saved rate changed. Review it again.');

const today = () => dateKey(new Date());
const savedRates = (wallet: Wallet) => wallet.settings.ratePolicies ?? [];

/** The last day that a saved rate covers, or nothing when it has no end. */
export function ratePeriodEnd(startsOn: DateKey, scope: RatePolicyReview['scope']): DateKey | undefined {
  if (!isCalendarDate(startsOn)) throw new Error('Choose a valid calendar date.');
  const nextPeriod = nextPeriodStart(startsOn, scope);
  if (!nextPeriod) return undefined;
  const end = addCalendarDays(nextPeriod, -1);
  if (!isCalendarDate(end)) throw new Error('Choose an earlier start date.');
  return end;
}

function nextPeriodStart(startsOn: DateKey, scope: RatePolicyReview['scope']): DateKey | undefined {
  switch (scope) {
    case 'transaction':
    case 'frozen':
      return undefined;
    case 'day':
      return addCalendarDays(startsOn, 1);
    case 'week':
      return addCalendarDays(startsOn, 7);
    case 'month':
      return addMonthsClamped(startsOn, 1);
    case 'year':
      return addMonthsClamped(startsOn, 12);
  }
}

export function validRatePolicy(value: unknown): value is RatePolicy {
  try {
    const policy = value as RatePolicy;
    return (
      policy.version === 1 &&
      typeof policy.id === 'string' &&
      policy.id.length >= 1 &&
      policy.id.length <= 512 &&
      Number.isSafeInteger(policy.revision) &&
      policy.revision >= 1 &&
      SCOPES.includes(policy.scope) &&
      policy.endsOn === ratePeriodEnd(policy.startsOn, policy.scope) &&
      policy.from !== policy.to &&
      validRateOrigin(policy.origin, policy.from, policy.to) &&
      Number.isSafeInteger(policy.reviewEveryDays) &&
      policy.reviewEveryDays >= 0 &&
      policy.reviewEveryDays <= MAX_REVIEW_DAYS &&
      isCalendarDate(policy.lastReviewedOn)
    );
  } catch {
    return false;
  }
}

export function saveRatePolicy(wallet: Wallet, review: RatePolicyReview, lastReviewedOn: DateKey = today()): Wallet {
  const { from, to, origin, scope, startsOn, reviewEveryDays } = review;
  if (review.confirmed !== true || to !== wallet.settings.baseCurrency || !validRateOrigin(origin, from, to)) {
    throw new Error('Review and confirm where this rate will be used.');
  }
  const policies = savedRates(wallet);
  const existing = policies.find((policy) => policy.from === from && policy.to === to);
  if (existing?.id !== review.expectedId || existing?.revision !== review.expectedRevision) {
    throw new Error(RATE_CHANGED);
  }
  if (scope === 'transaction') return wallet;

  const endsOn = ratePeriodEnd(startsOn, scope);
  const policy: RatePolicy = {
    version: 1,
    id: existing?.id ?? secureRandomUUID(),
    revision: revisionAbove(revisionOf(existing)),
    from,
    to,
    origin,
    scope,
    startsOn,
    ...(endsOn && { endsOn }),
    reviewEveryDays,
    lastReviewedOn,
  };
  if (!validRatePolicy(policy)) throw new Error('Review the rate dates and reminder interval.');
  const next = [...policies.filter(({ id }) => id !== policy.id), policy];
  if (next.length > MAX_RATE_POLICIES) throw new Error('Too many saved rates. Remove an unused rate first.');
  return withSavedRates(wallet, next);
}

export function removeRatePolicy(wallet: Wallet, id: string, revision: number, confirmed: boolean): Wallet {
  const removed = reviewedPolicy(wallet, id, revision, confirmed);
  return withSavedRates(
    wallet,
    savedRates(wallet).filter((policy) => policy !== removed),
  );
}

/** The rate still holds: only the day of its last review moves. */
export function confirmRateReviewed(
  wallet: Wallet,
  id: string,
  revision: number,
  confirmed: boolean,
  lastReviewedOn: DateKey = today(),
): Wallet {
  const reviewed = reviewedPolicy(wallet, id, revision, confirmed);
  if (!isCalendarDate(lastReviewedOn)) throw new Error(RATE_CHANGED);
  return withSavedRates(
    wallet,
    savedRates(wallet).map((policy) =>
      policy === reviewed ? { ...policy, lastReviewedOn, revision: nextRevision(policy) } : policy,
    ),
  );
}

function reviewedPolicy(wallet: Wallet, id: string, revision: number, confirmed: boolean): RatePolicy {
  const found = savedRates(wallet).find((policy) => policy.id === id && policy.revision === revision);
  if (confirmed !== true || !found) throw new Error(RATE_CHANGED);
  return found;
}

function withSavedRates(wallet: Wallet, ratePolicies: readonly RatePolicy[]): Wallet {
  return { ...wallet, settings: { ...wallet.settings, ratePolicies, updatedAt: new Date().toISOString() } };
}

/** Throws unless an entry uses the saved rate in force for its currency and day, or knowingly departs from it. */
export function assertRatePolicyUse(
  wallet: Wallet,
  currency: string,
  date: DateKey,
  rateUse?: RateUse,
  editedEntryId?: string,
): void {
  if (rateUse && keepsOwnRate(wallet, date, rateUse, editedEntryId)) return;
  const policy = activeRatePolicy(wallet, currency, wallet.settings.baseCurrency, date);
  const override = rateUse?.overridePolicy;
  if (override) {
    if (policy && override.id === policy.id && override.revision === policy.revision) return;
    throw new Error(RATE_CHANGED);
  }
  const named = policy && rateUse?.policyId === policy.id && rateUse.policyRevision === policy.revision;
  if (policy && !(named && sameOrigin(rateUse?.origin, policy.origin))) {
    throw new Error('This pair has a saved rate. Use it, or review a change to the saved rate first.');
  }
  if (rateUse?.policyId !== undefined && !named) {
    throw new Error('Your saved rate expired or changed. Review the rate again.');
  }
}

/** An edit that leaves an entry on its day may keep the rate it was saved with. */
function keepsOwnRate(wallet: Wallet, date: DateKey, rateUse: RateUse, entryId: string | undefined): boolean {
  if (rateUse.retrieval !== 'saved-entry' || entryId === undefined) return false;
  const entry = wallet.transactions.find(({ id }) => id === entryId);
  return entry?.date === date && sameOrigin(rateUse.origin, entry.rateUse?.origin);
}

function sameOrigin(a: RateOrigin | undefined, b: RateOrigin | undefined): boolean {
  return JSON.stringify(a) === JSON.stringify(b);
}

/**
 * Whether an occurrence of a schedule has to wait for its rate to be confirmed. A saved rate that was only reviewed
 * again still vouches for it, so the revision is not compared.
 */
export function recurringRateNeedsReview(
  wallet: Wallet,
  record: Pick<MoneyRecord, 'originalCurrency' | 'baseCurrency' | 'rateUse'>,
  date: DateKey,
): boolean {
  if (record.originalCurrency === record.baseCurrency) return false;
  if (!record.rateUse) return true;
  const policy = activeRatePolicy(wallet, record.originalCurrency, record.baseCurrency, date);
  return !policy || policy.id !== record.rateUse.policyId || !sameOrigin(policy.origin, record.rateUse.origin);
}

export function activeRatePolicy(wallet: Wallet, from: string, to: string, date: DateKey): RatePolicy | undefined {
  return savedRates(wallet).find((policy) => policy.from === from && policy.to === to && covers(policy, date));
}

function covers(policy: RatePolicy, date: DateKey): boolean {
  return policy.startsOn <= date && (policy.endsOn === undefined || date <= policy.endsOn);
}

export function policyRateUse(policy: RatePolicy): RateUse {
  return {
    origin: policy.origin,
    retrieval: 'saved-policy',
    policyId: policy.id,
    policyRevision: policy.revision,
  };
}

/** The use of a rate that departs, where a saved rate is in force, knowingly from it. */
export function departingRateUse(wallet: Wallet, date: DateKey, { origin, retrieval }: RateUse): RateUse {
  const policy = activeRatePolicy(wallet, origin.from, origin.to, date);
  return { origin, retrieval, ...(policy && { overridePolicy: { id: policy.id, revision: policy.revision } }) };
}

export function rateReviewDue(policy: RatePolicy, date: DateKey = today()): boolean {
  if (policy.reviewEveryDays === 0 || !covers(policy, date)) return false;
  return calendarDaysBetween(policy.lastReviewedOn, date) >= policy.reviewEveryDays;
}
