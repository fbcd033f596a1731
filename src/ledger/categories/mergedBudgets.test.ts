import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../testing/records';
import type { Budget, CategoryIdentity, DateKey } from '../types';
import { mergedBudgets } from './mergedBudgets';

const TODAY = '2025-03-15';

/** A monthly budget whose balance is carried forward since January. */
const carried = (category: string): Budget => ({
  id: category,
  category,
  limit: 10_000,
  currency: 'EUR',
  period: 'monthly',
  rollover: { since: '2025-01-01', limits: [{ start: '2025-01-01', limit: 10_000 }] },
});

/** The start of the rollover after Groceries have gone into Eating out. */
function rolloverStart(budgeted: readonly string[], spentOn: string, date: DateKey) {
  const entry = testEntry({ category: spentOn, date });
  const wallet = testWallet({}, { transactions: [entry], budgets: budgeted.map(carried) });
  const identity = (name: string) =>
    wallet.settings.categoryIdentities?.find(
      (each) => each.name === name && each.type === 'expense',
    ) as CategoryIdentity;
  const [budget, ...others] = mergedBudgets(wallet, identity('Groceries'), identity('Eating out'), TODAY);
  expect(others).toEqual([]);
  return budget?.rollover?.since;
}

test.each([
  [
    'spending that no budget knew of ends what was carried forward',
    ['Eating out'],
    'Groceries',
    '2025-02-10',
    '2025-03-01',
  ],
  ['also where the budget moves', ['Groceries'], 'Eating out', '2025-02-10', '2025-03-01'],
  ['spending of this month does not', ['Eating out'], 'Groceries', '2025-03-10', '2025-01-01'],
  ['nor that from before the budget', ['Eating out'], 'Groceries', '2024-12-31', '2025-01-01'],
  [
    'nor what the other category had a budget for',
    ['Eating out', 'Groceries'],
    'Groceries',
    '2025-02-10',
    '2025-01-01',
  ],
] as const)('%s', (_, budgeted, spentOn, date, since) => {
  expect(rolloverStart(budgeted, spentOn, date)).toBe(since);
});
