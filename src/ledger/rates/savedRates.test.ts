import { expect, test } from 'vitest';
import type { RatePolicyReview } from '../requests';
import { TEST_TIME, testEntry, testWallet } from '../testing/records';
import type { DateKey, RatePolicy, RateUse, Wallet } from '../types';
import { makeRateOrigin } from './rateOrigins';
import {
  activeRatePolicy,
  assertRatePolicyUse,
  confirmRateReviewed,
  policyRateUse,
  ratePeriodEnd,
  rateReviewDue,
  recurringRateNeedsReview,
  removeRatePolicy,
  saveRatePolicy,
  validRatePolicy,
} from './savedRates';

const rateOf = (rate: string, from = 'USD') => makeRateOrigin(from, 'EUR', rate, 'manual', undefined, TEST_TIME);
const review = (fields: Partial<RatePolicyReview> = {}): RatePolicyReview => ({
  confirmed: true,
  from: 'USD',
  to: 'EUR',
  origin: rateOf('0.9'),
  scope: 'month',
  startsOn: '2025-03-01',
  reviewEveryDays: 30,
  ...fields,
});
const onlyPolicy = (wallet: Wallet) => wallet.settings.ratePolicies?.[0] as RatePolicy;

test.each<[DateKey, RatePolicyReview['scope'], string | undefined]>([
  ['2024-03-15', 'month', '2024-04-14'],
  ['2024-01-31', 'month', '2024-02-28'],
  ['2023-12-31', 'month', '2024-01-30'],
  ['9999-12-01', 'month', '9999-12-31'],
  ['2024-02-29', 'year', '2025-02-27'],
  ['2024-12-30', 'week', '2025-01-05'],
  ['2024-12-30', 'day', '2024-12-30'],
  ['2024-12-30', 'frozen', undefined],
])('a rate from %s for a %s ends on %s', (startsOn, scope, end) => {
  expect(ratePeriodEnd(startsOn, scope)).toBe(end);
});

test('a period that leaves the calendar, or begins outside it, is refused', () => {
  expect(() => ratePeriodEnd('9999-12-26', 'week')).toThrow('Choose an earlier start date.');
  expect(() => ratePeriodEnd('2023-02-29', 'day')).toThrow('Choose a valid calendar date.');
});

test('one rate per pair, saved anew only by whoever saw its latest state', () => {
  const first = saveRatePolicy(testWallet(), review(), '2025-03-01');
  const { id } = onlyPolicy(first);
  const withOther = saveRatePolicy(first, review({ from: 'GBP', origin: rateOf('1.2', 'GBP'), scope: 'frozen' }));
  const seen = { expectedId: id, expectedRevision: 1 };
  const again = saveRatePolicy(withOther, review({ ...seen, origin: rateOf('0.8') }));
  expect(again.settings.ratePolicies?.map(({ from, revision }) => [from, revision])).toEqual([
    ['GBP', 1],
    ['USD', 2],
  ]);
  expect(again.settings.ratePolicies?.[0]).not.toHaveProperty('endsOn');
  for (const stale of [{}, seen, { ...seen, expectedId: 'other' }]) {
    expect(() => saveRatePolicy(again, review(stale))).toThrow('Your saved rate changed. Review it again.');
  }
  expect(saveRatePolicy(first, review({ ...seen, scope: 'transaction' }))).toBe(first);
  expect(() => saveRatePolicy(first, review({ ...seen, confirmed: false }))).toThrow('Review and confirm where');
  expect(() => saveRatePolicy(first, review({ ...seen, reviewEveryDays: 367 }))).toThrow('Review the rate dates');
});

test('a review that is due, confirmed, and the rate removed', () => {
  const wallet = saveRatePolicy(testWallet(), review({ scope: 'year' }), '2025-03-01');
  const policy = onlyPolicy(wallet);
  expect(['2025-03-30', '2025-03-31', '2026-03-01'].map((day) => rateReviewDue(policy, day as DateKey))).toEqual([
    false,
    true,
    false,
  ]);
  const confirmed = confirmRateReviewed(wallet, policy.id, 1, true, '2025-03-31');
  expect(onlyPolicy(confirmed)).toEqual({ ...policy, revision: 2, lastReviewedOn: '2025-03-31' });
  expect(() => removeRatePolicy(confirmed, policy.id, 1, true)).toThrow('Your saved rate changed.');
  expect(removeRatePolicy(confirmed, policy.id, 2, true).settings.ratePolicies).toEqual([]);
});

test('an entry uses the saved rate of its day or says that it departs from it', () => {
  const wallet = saveRatePolicy(testWallet(), review());
  const policy = onlyPolicy(wallet);
  const own: RateUse = { origin: rateOf('0.7'), retrieval: 'entered' };
  const verdict = (date: DateKey, use?: RateUse, entryId?: string, target = wallet) => {
    try {
      return assertRatePolicyUse(target, 'USD', date, use, entryId) ?? 'accepted';
    } catch (error) {
      return (error as Error).message;
    }
  };
  const mustUse = 'This pair has a saved rate. Use it, or review a change to the saved rate first.';
  expect(verdict('2025-03-10', policyRateUse(policy))).toBe('accepted');
  expect(verdict('2025-03-10', own)).toBe(mustUse);
  expect(verdict('2025-03-10')).toBe(mustUse);
  expect(verdict('2025-03-10', { ...own, overridePolicy: { id: policy.id, revision: 1 } })).toBe('accepted');
  expect(verdict('2025-03-10', { ...own, overridePolicy: { id: policy.id, revision: 2 } })).toBe(
    'Your saved rate changed. Review it again.',
  );
  expect(verdict('2025-04-10', own)).toBe('accepted');
  expect(verdict('2025-04-10', policyRateUse(policy))).toBe(
    'Your saved rate expired or changed. Review the rate again.',
  );

  const entry = testEntry({ originalCurrency: 'USD', rateUse: own, date: '2025-03-10' });
  const edited = { ...wallet, transactions: [entry] };
  const kept: RateUse = { ...own, retrieval: 'saved-entry' };
  expect(verdict('2025-03-10', kept, entry.id, edited)).toBe('accepted');
  expect(verdict('2025-03-11', kept, entry.id, edited)).toBe(mustUse);
});

test('a schedule vouched for by a saved rate needs no review until that rate changes', () => {
  const wallet = saveRatePolicy(testWallet(), review());
  const policy = onlyPolicy(wallet);
  const record = testEntry({ originalCurrency: 'USD', rateUse: policyRateUse(policy) });
  const reviewed = confirmRateReviewed(wallet, policy.id, 1, true);
  const changed = saveRatePolicy(wallet, review({ expectedId: policy.id, expectedRevision: 1, origin: rateOf('0.8') }));
  const needsReview = (target: Wallet, money = record) => recurringRateNeedsReview(target, money, '2025-03-10');
  expect([needsReview(wallet), needsReview(reviewed), needsReview(changed)]).toEqual([false, false, true]);
  expect(needsReview(wallet, testEntry())).toBe(false);
  expect(activeRatePolicy(wallet, 'USD', 'EUR', '2025-04-01')).toBeUndefined();
});

test('stored rates are judged whatever they hold', () => {
  const policy = onlyPolicy(saveRatePolicy(testWallet(), review()));
  expect(validRatePolicy(policy)).toBe(true);
  const damage = [{ endsOn: '2025-03-30' }, { to: 'USD' }, { id: '' }, { startsOn: 5 }, { lastReviewedOn: null }];
  expect([null, 'text', ...damage.map((fields) => ({ ...policy, ...fields }))].some(validRatePolicy)).toBe(false);
});
