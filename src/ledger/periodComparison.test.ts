import { expect, test } from 'vitest';
import { comparePeriods, type DateRange, defaultComparisonPeriods, wholeMonthPeriods } from './periodComparison';
import { testEntry } from './testing/records';
import type { Transaction } from './types';

const february: DateRange = { from: '2026-02-01', to: '2026-02-28' };
const march: DateRange = { from: '2026-03-01', to: '2026-03-31' };
const today = '2026-03-20';

const purchase = (date: Transaction['date'], amount: number, category = 'Groceries') =>
  testEntry({ date, amount, category });
const refund = { type: 'income', action: 'refunded' } as const;
const share = (category: string, amount: number) => ({ category, amount, originalAmount: amount });

const compare = (entries: readonly Transaction[], current = march, previous = february) =>
  comparePeriods(entries, current, previous, today);

test('refunds lower spending, splits count in each category, and what only moves money counts nowhere', async () => {
  const result = await compare([
    purchase('2026-03-02', 10_000),
    testEntry({ date: '2026-03-03', amount: 3000, category: 'Groceries', ...refund }),
    { ...purchase('2026-03-04', 100), splits: [share('Groceries', 60), share('Home', 40)] },
    testEntry({ date: '2026-03-05', amount: 200_000, category: 'Salary', type: 'income' }),
    testEntry({ date: '2026-02-03', amount: 500, category: 'Shoes', ...refund }),
    testEntry({ date: '2026-03-06', amount: 7000, action: 'moved' }),
    testEntry({ date: '2026-03-06', amount: 7000, action: 'adjusted' }),
    testEntry({ date: '2026-03-06', amount: 7000, status: 'pending_confirmation' }),
    purchase(today, 1),
    purchase('2026-03-21', 7000),
  ]);
  expect(result).toEqual({
    current: { income: 200_000, spending: 7101, net: 192_899, count: 5 },
    previous: { income: 0, spending: -500, net: 500, count: 1 },
    change: { income: 200_000, spending: 7601, net: 192_399 },
    categories: [
      { category: 'Groceries', current: 7061, previous: 0, change: 7061 },
      { category: 'Home', current: 40, previous: 0, change: 40 },
      { category: 'Shoes', current: 0, previous: -500, change: 500 },
    ],
  });
});

test('an entry inside two overlapping ranges counts in both', async () => {
  const result = await compare([purchase('2026-02-10', 100)], february, february);
  expect([result.current.spending, result.previous.spending]).toEqual([100, 100]);
});

test('what cannot be compared is refused as a whole', async () => {
  const backwards = { from: '2026-03-02', to: '2026-03-01' } as const;
  await expect(compare([], backwards)).rejects.toThrow('Choose a valid date range.');
  await expect(compare([], march, { from: '2026-02-01', to: '2026-02-30' })).rejects.toThrow(
    'Choose a valid date range.',
  );
  await expect(compare([purchase('2020-01-01', -1)])).rejects.toThrow('Invalid money amount.');
  const largest = purchase('2026-03-01', Number.MAX_SAFE_INTEGER);
  await expect(compare([largest, largest])).rejects.toThrow('The amount is outside the supported range.');
  await expect(comparePeriods([largest], march, february, today, AbortSignal.abort())).rejects.toThrow(
    'Period comparison cancelled.',
  );
});

test.each([
  ['2026-03-15T09:00', '2026-03-01 2026-03-15, 2026-02-01 2026-02-15'],
  ['2026-03-31T23:59', '2026-03-01 2026-03-31, 2026-02-01 2026-02-28'],
  ['2024-03-31T00:01', '2024-03-01 2024-03-31, 2024-02-01 2024-02-29'],
  ['2026-01-01T12:00', '2026-01-01 2026-01-01, 2025-12-01 2025-12-01'],
])('on %s the month so far stands against as much of the month before', (now, expected) => {
  expect(shown(defaultComparisonPeriods(new Date(now)))).toBe(expected);
});

test('a whole month stands against the whole month before', () => {
  expect(shown(wholeMonthPeriods('2026-03'))).toBe('2026-03-01 2026-03-31, 2026-02-01 2026-02-28');
  expect(shown(wholeMonthPeriods('2025-01'))).toBe('2025-01-01 2025-01-31, 2024-12-01 2024-12-31');
});

function shown({ current, previous }: ReturnType<typeof wholeMonthPeriods>): string {
  return [current, previous].map(({ from, to }) => `${from} ${to}`).join(', ');
}
