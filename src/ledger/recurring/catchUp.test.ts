/*
 * Checks what a catch-up stores and what a projection merely shows, on small wallets built around
 * the one schedule rule-a. Most cases run a fixed day through the catch-up and compare the new
 * entries, their status and the schedule's next date. The later ones put projections beside it,
 * because both must skip the same settled dates and both must give up on endless schedules.
 */
import { expect, test } from 'vitest';
import { makeRateOrigin } from '../rates/rateOrigins';
import { saveRatePolicy } from '../rates/savedRates';
import { TEST_TIME, testEntry, testRule, testWallet } from '../testing/records';
import type { RecurringRule, Tombstone, Wallet } from '../types';
import { materializeRecurringEntries, prepareRecurringCatchUp } from './catchUp';
import { ProjectionLimitError, recurringProjections } from './projections';

const walletWith = (rule: Partial<RecurringRule>, records: Partial<Wallet> = {}) =>
  testWallet({}, { recurringEntries: [testRule(rule)], ...records });
const deletion = (entityType: Tombstone['entityType'], entityId: string, revision = 2): Tombstone => ({
  entityType,
  entityId,
  revision,
  walletId: 'wallet-a',
  deviceId: 'device',
  deletedAt: TEST_TIME,
});
const brief = (entries: readonly { date: string; status?: string }[]) =>
  entries.map(({ date, status }) => `${date} ${status}`);

test('a schedule records what came due over a month end, last in the list, and moves on', () => {
  const wallet = walletWith(
    { priceChanges: [{ ...testRule({ amount: 2000 }), effectiveDate: '2025-03-01' }] },
    {
      transactions: [testEntry()],
    },
  );
  const { wallet: next, posted, pending } = prepareRecurringCatchUp(wallet, '2025-04-01');
  // Due are 31 January, 28 February and 31 March; 30 April lies beyond the given day. The price of
  // 1 March reaches the last of them alone, so two entries cost 1250 and one 2000.
  expect([posted, pending]).toEqual([3, 0]);
  expect(next.transactions.map(({ id, amount }) => [id, amount])).toEqual([
    ['entry-a', 1250],
    ['recurring-rule-a-2025-01-31', 1250],
    ['recurring-rule-a-2025-02-28', 1250],
    ['recurring-rule-a-2025-03-31', 2000],
  ]);
  // Three dates were passed, yet the revision goes up once, because the schedule is rewritten once
  // per catch-up. The 30th of April shows that the short February did not lower the day aimed at.
  expect(next.recurringEntries[0]).toMatchObject({
    nextDate: '2025-04-30',
    lastProcessedDate: '2025-03-31',
    revision: 2,
  });
  expect(next.settings.transactionReminderSequence).toBe(4);
  // Running it again on its own result must change nothing, or each opening of the wallet would
  // add entries.
  expect(prepareRecurringCatchUp(next, '2025-04-01')).toEqual({ wallet: next, recorded: [], posted: 0, pending: 0 });
});

test.each<[string, Partial<RecurringRule>, string[]]>([
  ['daily', { frequency: 'daily', nextDate: '2025-03-30' }, ['2025-03-30 posted', '2025-03-31 posted']],
  ['a reminder', { mode: 'remind_only', nextDate: '2025-03-31' }, ['2025-03-31 pending_confirmation']],
  ['without a mode', { mode: undefined, nextDate: '2025-03-31' }, ['2025-03-31 posted']],
  ['ended', { nextDate: '2025-02-28', endDate: '2025-03-30' }, ['2025-02-28 posted']],
  ['paused', { active: false }, []],
  [
    'at a rate that nobody saved',
    { originalCurrency: 'USD', nextDate: '2025-03-31' },
    ['2025-03-31 pending_confirmation'],
  ],
])('%s: what a schedule records', (_, rule, expected) => {
  // The ended case turns on the month end: after 28 February comes 31 March, one day past the end
  // date of 30 March, so one entry remains.
  expect(brief(materializeRecurringEntries(walletWith(rule), '2025-03-31').transactions)).toEqual(expected);
});

test('a foreign schedule posts by itself while its saved rate holds', () => {
  const origin = makeRateOrigin('USD', 'EUR', '0.5', 'manual', undefined, TEST_TIME);
  const review = {
    confirmed: true,
    from: 'USD',
    to: 'EUR',
    origin,
    scope: 'month',
    startsOn: '2025-01-31',
    reviewEveryDays: 0,
  } as const;
  const saved = saveRatePolicy(testWallet(), review);
  const policy = saved.settings.ratePolicies?.[0];
  const rateUse = { origin, retrieval: 'saved-policy', policyId: policy?.id, policyRevision: 1 } as const;
  const rule = testRule({ originalCurrency: 'USD', exchangeRate: 0.5, rateText: '0.5', rateUse });
  const { transactions } = materializeRecurringEntries({ ...saved, recurringEntries: [rule] }, '2025-02-28');
  // The saved rate covers the month of its start, so January posts. February has no rate that
  // holds, so its entry waits and carries the review flag, which is absent rather than false on
  // the other.
  expect(brief(transactions)).toEqual(['2025-01-31 posted', '2025-02-28 pending_confirmation']);
  expect(transactions.map(({ needsRateReview }) => needsRateReview)).toEqual([undefined, true]);
});

test('what was recorded or deleted before is neither recorded nor projected again', () => {
  // The occurrence key settles 31 January, although the entry itself was moved to 2 February and
  // has an id of its own.
  const first = testEntry({ occurrenceKey: 'rule-a:2025-01-31', recurringEntryId: 'rule-a', date: '2025-02-02' });
  const wallet = walletWith(
    {},
    {
      transactions: [first],
      tombstones: [deletion('entry', 'recurring-rule-a-2025-02-28')],
    },
  );
  expect(brief(recurringProjections(wallet, '2025-01-01', '2025-04-30'))).toEqual([
    '2025-03-31 projected',
    '2025-04-30 projected',
  ]);
  const next = materializeRecurringEntries(wallet, '2025-02-28');
  expect(next.transactions).toEqual(wallet.transactions);
  // Nothing was recorded, but the schedule still moves past both settled dates.
  expect(next.recurringEntries[0]?.nextDate).toBe('2025-03-31');
});

test('projections are entries of their day that nothing stores', () => {
  const wallet = walletWith({ frequency: 'weekly', nextDate: '2025-03-03', type: 'income' });
  const projections = recurringProjections(wallet, '2025-03-04', '2025-03-31');
  // The next date, 3 March, lies a day before the range and is stepped over, while the last day,
  // 31 March, is included.
  expect(projections.map(({ date }) => date)).toEqual(['2025-03-10', '2025-03-17', '2025-03-24', '2025-03-31']);
  expect(projections[0]).toMatchObject({
    id: 'projection-rule-a-2025-03-10',
    occurrenceKey: 'rule-a:2025-03-10',
    action: 'received',
    revision: 0,
    createdAt: '2025-03-10T12:00:00',
  });
  expect(recurringProjections(wallet, '2025-04-01', '2025-03-01')).toEqual([]);
  const deleted = { ...wallet, tombstones: [deletion('recurring_rule', 'rule-a', 1)] };
  expect(recurringProjections(deleted, '2025-03-04', '2025-03-31')).toEqual([]);
});

test('a schedule left alone for centuries is refused as a whole', () => {
  // From 1700 to March 2025 a daily schedule has some 118,800 due dates. The projection asks for
  // three months only, but its steps count from the next date, so it meets its limit as well.
  const wallet = walletWith({ frequency: 'daily', nextDate: '1700-01-01' });
  expect(() => materializeRecurringEntries(wallet, '2025-03-31')).toThrow('Too many scheduled occurrences to update');
  expect(() => recurringProjections(wallet, '2025-01-01', '2025-03-31')).toThrow(ProjectionLimitError);
});
