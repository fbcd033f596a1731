import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../testing/records';
import type { DateKey, EntryType } from '../types';
import { getBalanceTrend } from './balanceTrend';

const wallet = testWallet();
const on = (date: DateKey, amount: number, type: EntryType = 'expense') => testEntry({ date, amount, type });

test('the trend follows the recorded balance from its lowest point', () => {
  const transactions = [on('2025-01-03', 30, 'income'), on('2025-01-02', 200), on('2025-01-01', 50, 'income')];
  const pending = { ...on('2025-01-01', 999), status: 'pending_confirmation' } as const;
  const trend = getBalanceTrend({ ...wallet, openingBalance: 100, transactions: [...transactions, pending] });
  expect(trend.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [1, 150],
    [2, 200],
    [3, 0],
    [4, 30],
  ]);
  expect(getBalanceTrend(wallet)).toEqual([
    { x: 0, y: 0 },
    { x: 1, y: 0 },
  ]);
});

test('a long trend keeps its ends, its peaks and its lows', () => {
  const trendOf = (count: number) => {
    const amount = (index: number) => (index === 1000 ? 5_000_000 : 1 + (index % 7));
    const entries = Array.from({ length: count }, (_, index) =>
      on('2025-01-01', amount(index), index % 2 ? 'income' : 'expense'),
    );
    return getBalanceTrend({ ...wallet, transactions: entries });
  };
  expect(
    trendOf(256)
      .slice(0, 4)
      .map(({ x }) => x),
  ).toEqual([0, 1, 3, 4]);
  const trend = trendOf(20_000);
  expect(trend.length).toBeLessThanOrEqual(255);
  expect(trend.at(-1)?.x).toBe(20_001);
  expect(trend.some(({ y }) => y === 0)).toBe(true);
  expect(Math.max(...trend.map(({ y }) => y))).toBeGreaterThan(4_900_000);
});
