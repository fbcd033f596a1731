import { expect, test } from 'vitest';
import { nextRecurringDate } from '../dates';
import { recurringMoneyAtDate } from '../occurrences';
import { testEntry, testRule, testWallet } from '../testing/records';
import type { DateKey, RecurringFrequency, RecurringRule, Tombstone, Transaction } from '../types';
import {
  changeRecurringAmount,
  editFollowingOccurrences,
  mergeRecurringRules,
  replaceRecurringRules,
  scheduleRecurringPrice,
  setRecurringActive,
  startRepeat,
  updateRecurringDates,
} from './schedules';

test('the entry that starts a schedule is its first occurrence', () => {
  const { rule, transaction } = startRepeat(testEntry({ date: '2025-01-06', memo: 'Gym' }), 'weekly');
  expect(rule).toMatchObject({ startDate: '2025-01-06', nextDate: '2025-01-13', mode: 'remind_only', memo: 'Gym' });
  expect(transaction).toMatchObject({ recurringEntryId: rule.id, occurrenceKey: `${rule.id}:2025-01-06` });
  expect('interval' in rule).toBe(false);
  for (const action of ['moved', 'refunded', 'adjusted'] as const) {
    expect(() => startRepeat(testEntry({ action }), 'weekly')).toThrow(
      'Repeats are available for expenses and income.',
    );
  }
});

test('resuming skips what fell due during the pause, except today', () => {
  const paused = testRule({ startDate: '2024-10-31', active: false });
  expect(setRecurringActive(paused, true, '2025-03-10')).toMatchObject({ nextDate: '2025-03-31', revision: 2 });
  expect(setRecurringActive(paused, true, '2025-03-31').nextDate).toBe('2025-03-31');
  expect(setRecurringActive(paused, false)).toBe(paused);
});

test('typed dates are set, emptied or refused', () => {
  const rule = testRule({ trialEndsOn: '2025-02-01' });
  const changed = updateRecurringDates(rule, { endDate: ' 2025-01-31 ', trialEndsOn: ' ' });
  expect(changed).toEqual({ ...testRule(), endDate: '2025-01-31', revision: 2 });
  expect(() => updateRecurringDates(rule, { cancelBy: '2025-02-30' })).toThrow('Use a valid date as YYYY-MM-DD');
  expect(() => updateRecurringDates(rule, { endDate: '2025-01-30' })).toThrow('The last charge cannot be before');
});

test('a price holds from its day on, at the rate in force', () => {
  const foreign = { originalCurrency: 'USD', exchangeRate: 0.5, rateText: '0.5' } as const;
  const rule = testRule({ ...foreign, amount: 500, originalAmount: 1000, nextDate: '2025-02-28' });
  const raised = scheduleRecurringPrice(rule, '12.01', '2025-04-01');
  expect(raised.revision).toBe(2);
  expect(recurringMoneyAtDate(raised, '2025-03-31')).toMatchObject({ amount: 500, originalAmount: 1000 });
  expect(recurringMoneyAtDate(raised, '2025-04-01')).toMatchObject({ amount: 601, originalAmount: 1201, ...foreign });

  const again = scheduleRecurringPrice(raised, '13', '2025-04-01');
  expect(again.priceChanges?.map(({ originalAmount }) => originalAmount)).toEqual([1300]);
  expect(scheduleRecurringPrice(rule, '10.00', '2020-01-01')).toBe(rule);
  expect(() => scheduleRecurringPrice(rule, '11', '2025-02-27')).toThrow('Choose a price start date within');
  expect(() => scheduleRecurringPrice(rule, '0.00', '2025-03-01')).toThrow('Enter an amount greater than zero.');
  expect(changeRecurringAmount(rule, '20')).toMatchObject({ amount: 1000, originalAmount: 2000, revision: 2 });
});

test('an edit reaches the later entries that still wait, and the schedule from that day on', () => {
  const of = (id: string, date: Transaction['date'], status: Transaction['status']) =>
    testEntry({ id, date, status, recurringEntryId: 'rule-a', memo: 'old' });
  const before = of('b', '2025-05-01', 'pending_confirmation');
  const after = testEntry({ ...before, title: 'Gym plus', amount: 1500, originalAmount: 1500, memo: undefined });
  const rule = scheduleRecurringPrice(scheduleRecurringPrice(testRule(), '13', '2025-04-01'), '14', '2025-06-01');
  const others = [
    of('a', '2025-04-01', 'pending_confirmation'),
    of('c', '2025-06-01', 'posted'),
    of('d', '2025-06-15', 'pending_confirmation'),
  ] as const;
  const wallet = testWallet({}, { transactions: [after, ...others], recurringEntries: [rule] });
  const changed = editFollowingOccurrences(wallet, before, after, 'remind_only');
  expect(changed.transactions.slice(0, 3)).toEqual(wallet.transactions.slice(0, 3));
  expect(changed.transactions[3]).toMatchObject({ title: 'Gym plus', amount: 1500, revision: 2, date: '2025-06-15' });
  expect(changed.transactions[3]).not.toHaveProperty('memo');
  expect(changed.recurringEntries[0]).toMatchObject({ title: 'Gym plus', mode: 'remind_only', revision: 4 });
  expect(changed.recurringEntries[0]?.priceChanges?.map((price) => [price.effectiveDate, price.amount])).toEqual([
    ['2025-04-01', 1300],
    ['2025-05-01', 1500],
  ]);
  expect(() => editFollowingOccurrences(wallet, before, testEntry({ action: 'adjusted' }))).toThrow(
    'Recurring changes support expenses or income.',
  );
});

test.each<[readonly RecurringFrequency[], DateKey, DateKey]>([
  [['monthly', 'yearly'], '2025-06-30', '2026-06-30'],
  [['monthly', 'yearly', 'monthly'], '2025-06-30', '2025-07-31'],
  [['weekly', 'monthly'], '2025-06-30', '2025-07-30'],
  [['weekly', 'yearly', 'monthly'], '2028-02-29', '2028-03-29'],
  [['daily', 'monthly'], '2025-02-01', '2025-03-01'],
])(
  '%j: what is due on %s goes on to %s, and can be ended since its start',
  ([first, ...later], nextDate, following) => {
    let wallet = testWallet({}, { recurringEntries: [testRule({ frequency: first as RecurringFrequency, nextDate })] });
    for (const frequency of later) {
      wallet = replaceRecurringRules(
        wallet,
        wallet.recurringEntries.map((rule) => ({ ...rule, frequency })),
      );
    }
    const [rule] = wallet.recurringEntries as [RecurringRule];
    expect(nextRecurringDate(nextDate, rule.frequency, rule.startDate)).toBe(following);
    expect(updateRecurringDates(rule, { endDate: '2025-01-31' })).toMatchObject({ nextDate, endDate: '2025-01-31' });
  },
);

test('a removed schedule leaves a tombstone that outranks its copies', () => {
  const wallet = testWallet({}, { recurringEntries: [testRule({ revision: 4 }), testRule({ id: 'rule-b' })] });
  const deletedAt = '2025-06-01T10:00:00.000Z';
  const replaced = replaceRecurringRules(wallet, [testRule({ id: 'rule-b' })], deletedAt);
  expect(replaced.tombstones).toEqual<Tombstone[]>([
    {
      entityType: 'recurring_rule',
      entityId: 'rule-a',
      revision: 5,
      walletId: 'wallet-a',
      deviceId: 'local',
      deletedAt,
    },
  ]);
  const newer = testRule({ id: 'rule-b', revision: 2 });
  expect(
    mergeRecurringRules(replaced.recurringEntries, [...wallet.recurringEntries, newer], replaced.tombstones),
  ).toEqual([newer]);
});
