import { expect, test } from 'vitest';
import { makeRateOrigin } from '../../ledger/rates/rateOrigins';
import { saveRatePolicy } from '../../ledger/rates/savedRates';
import { testWallet } from '../../ledger/testing/records';
import { confirmedReuse, periodText, type ReusableRate } from './rateReuse';

const dollars: ReusableRate = { wallet: testWallet(), from: 'USD', date: '2025-03-10', text: '0.90' };

test.each([
  ['2025-03-10', 'week', 'From Mar 10, 2025 through Mar 16, 2025'],
  ['2025-01-31', 'month', 'From Jan 31, 2025 through Feb 27, 2025'],
  ['2025-03-10', 'frozen', 'From Mar 10, 2025 until you change it'],
  ['9999-12-31', 'year', 'From Dec 31, 9999 until you change it'],
] as const)('from %s a %s lasts %s', (start, period, shown) => {
  expect(periodText(start, period)).toBe(shown);
});

test.each([
  ['٣٠', 30],
  ['007', 7],
  ['366', 366],
  ['367', undefined],
  ['', undefined],
  ['1.5', undefined],
])('"%s" days between two reminders are %s', (interval, days) => {
  const confirm = () => confirmedReuse(dollars, { period: 'day', interval }).review.reviewEveryDays;
  if (days === undefined) expect(confirm).toThrow('Choose a reminder interval from 0 to 366 days.');
  else expect(confirm()).toBe(days);
});

test('a known rate keeps its history, and the saved one that it replaces is named', () => {
  const known = makeRateOrigin('USD', 'EUR', '0.9', 'manual', undefined, '2025-01-01T08:00:00.000Z');
  const reuse = { period: 'week', interval: '0' } as const;
  const first = confirmedReuse({ ...dollars, candidateOrigin: known, quoteRetrieval: 'last-used' }, reuse);
  expect(first).toMatchObject({ use: { origin: known, retrieval: 'last-used' }, review: { origin: known } });
  expect(first.review).not.toHaveProperty('expectedId');

  const wallet = saveRatePolicy(dollars.wallet, first.review);
  const next = confirmedReuse({ ...dollars, wallet, text: '0.8', candidateOrigin: known }, reuse);
  expect(next.review.origin).toMatchObject({ kind: 'manual', rateText: '0.8' });
  expect(saveRatePolicy(wallet, next.review).settings.ratePolicies).toMatchObject([{ revision: 2 }]);
});
