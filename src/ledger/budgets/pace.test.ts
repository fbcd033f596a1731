import { expect, test } from 'vitest';
import type { Budget, BudgetPeriod, DateKey } from '../types';
import { affordablePerTick, budgetUrgency, elapsedTicks, evenPace, filledTicks, ticksLeft } from './pace';
import { type BudgetProgress, queryBudgetProgress } from './progress';

const MOST = Number.MAX_SAFE_INTEGER;

async function progress(
  allowance: number,
  spent: number,
  period: BudgetPeriod = 'monthly',
  today: DateKey = '2025-01-16',
) {
  const budget: Budget = { id: 'a', category: 'Groceries', limit: 0, currency: 'EUR', period };
  const [row] = await queryBudgetProgress([budget], [], today);
  const amounts = { allowance, spent, remaining: allowance - spent, overspent: spent > allowance };
  return { ...(row as BudgetProgress), ...amounts };
}

test.each([
  ['40 % spent in half of a month', 10_000, 4000, 0.4 - 16 / 31],
  ['more than all spent', 10_000, 12_000, 2.2 - 16 / 31],
  ['nothing to spend, nothing spent', 0, 0, -1],
  ['overspent before, a refund since', -5000, -100, -1],
  ['overspent before, and more since', -5000, 1, 2],
])('urgency of %s', async (_case, allowance, spent, urgency) => {
  expect(budgetUrgency(await progress(allowance, spent), '2025-01-16')).toBeCloseTo(urgency, 10);
});

test.each([
  ['a month, halfway', 'monthly', '2025-01-16', 16, 16],
  ['its last day', 'monthly', '2025-01-31', 31, 1],
  ['a year, in its long last week', 'yearly', '2025-12-31', 52, 1],
  ['a week, on its first day', 'weekly', '2025-01-13', 1, 7],
] as const)('the ticks of %s, gone and left', async (_case, period, today, gone, left) => {
  const row = await progress(10_000, 0, period, today);
  expect([elapsedTicks(row, today), ticksLeft(row, today)]).toEqual([gone, left]);
  expect(ticksLeft(row, '2026-03-01')).toBe(0);
});

test('what is left is shared out over the days, rounded down, and never more than there is', () => {
  expect(affordablePerTick({ allowance: 2000, spent: 1000, remaining: 1000 }, 3)).toBe(333);
  expect(affordablePerTick({ allowance: MOST, spent: 0, remaining: MOST }, 2)).toBe((MOST - 1) / 2);
  expect(affordablePerTick({ allowance: -5000, spent: -6000, remaining: 1000 }, 3)).toBe(0);
});

test('even pace is exact, ends at the allowance and asks for nothing where there is none', () => {
  expect([0, 1, 2].map((tick) => evenPace(1000, tick, 3))).toEqual([333, 667, 1000]);
  expect(evenPace(MOST, 30, 31)).toBe(MOST);
  expect(evenPace(-5000, 15, 31)).toBe(0);
});

test('spending fills ticks in parts, all of them when there was nothing to spend, and none after refunds', () => {
  const filled = (allowance: number, spent: number) => filledTicks({ allowance, spent }, 31);
  expect([filled(10_000, 4000), filled(10_000, 20_000), filled(0, 1), filled(0, 0), filled(100, -5)]).toEqual([
    12.4, 31, 31, 0, 0,
  ]);
});
