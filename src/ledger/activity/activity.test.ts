import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../testing/records';
import type { DateKey, EntryType } from '../types';
import {
  type ActivityOrder,
  addDays,
  buildCategoryActivityFilter,
  matchesActivityNoteFilter,
  matchesCategoryActivityFilter,
  roundedPercentages,
  transactionGroups,
  transactionsInScope,
} from './activity';

const wallet = testWallet();
const on = (date: DateKey, amount = 100, type: EntryType = 'expense') =>
  testEntry({ id: `${date} ${amount}`, date, amount, type });

test.each([
  [[], []],
  [
    [0, 0],
    [0, 0],
  ],
  [
    [1, 1, 1],
    [34, 33, 33],
  ],
  [
    [1, 2],
    [33, 67],
  ],
])('%j in whole percent: %j', (values, percentages) => {
  expect(roundedPercentages(values)).toEqual(percentages);
});

test.each([
  ['today', ['2025-01-05']],
  ['week', ['2024-12-30', '2025-01-01', '2025-01-05']],
  ['last-week', ['2024-12-23', '2024-12-29']],
  ['month', ['2025-01-01', '2025-01-05', '2025-01-06']],
] as const)('%s, on a Sunday, is %j', (scope, dates) => {
  const entries = (['2024-12-23', '2024-12-29', '2024-12-30', '2025-01-01', '2025-01-05', '2025-01-06'] as const).map(
    (date) => on(date),
  );
  const shown = transactionsInScope(entries, scope, new Date(2025, 0, 5, 23, 30));
  expect(shown.map(({ date }) => date)).toEqual(dates);
});

test('a filter shows its categories on both sides', () => {
  const chosen = ['Groceries', 'Groceries', 'Bills', 'Salary'].map(
    (category) => ({ category, type: 'expense' }) as const,
  );
  const single = buildCategoryActivityFilter(wallet, chosen.slice(0, 2), 'month');
  expect(single).toMatchObject({ label: 'Groceries', color: '#C05BCB' });
  expect(single?.selections.map(({ type }) => type)).toEqual(['expense', 'income']);
  expect(buildCategoryActivityFilter(wallet, chosen, 'all')?.label).toBe('3 categories');
  expect(buildCategoryActivityFilter(wallet, [], 'all')).toBeUndefined();
  const refund = testEntry({ category: 'Groceries', type: 'income', action: 'refunded' });
  expect(single && matchesCategoryActivityFilter(refund, single)).toBe(true);
});

test.each<[ActivityOrder, readonly (readonly [string, number])[]]>([
  [
    'newest',
    [
      ['2025-02', 1],
      ['2025-01', 2],
    ],
  ],
  [
    'oldest',
    [
      ['2025-01', 2],
      ['2025-02', 1],
    ],
  ],
  [
    'amount-high',
    [
      ['2025-01', 2],
      ['2025-02', 1],
    ],
  ],
  [
    'amount-low',
    [
      ['2025-01', 2],
      ['2025-02', 1],
    ],
  ],
])('%s first, each month once: %j', (order, months) => {
  const entries = [on('2025-01-01', 300), on('2025-02-01', 200), on('2025-01-02', 100)];
  expect(transactionGroups(entries, order).map(({ key, transactions }) => [key, transactions.length])).toEqual(months);
});

test('a note shows something', () => {
  const notes = ['all', 'with-note', 'without-note'] as const;
  expect(notes.map((filter) => matchesActivityNoteFilter({ memo: ' ' }, filter))).toEqual([true, false, true]);
});

test('a day later is the same time of day, also when the clocks change', () => {
  const noon = new Date(2025, 2, 29, 12);
  expect(addDays(noon, 1)).toEqual(new Date(2025, 2, 30, 12));
  expect(noon).toEqual(new Date(2025, 2, 29, 12));
});
