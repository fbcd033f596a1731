import { beforeAll, expect, test } from 'vitest';
import { type BudgetProgress, queryBudgetProgress } from '../../ledger/budgets/progress';
import { testWallet } from '../../ledger/testing/records';
import type { Budget, BudgetPeriod } from '../../ledger/types';
import { configureFormatting } from '../../localization/formattingStore';
import { allowanceWords, budgetLabel, paceLine } from './budgetTexts';

beforeAll(() => configureFormatting('en-IE', 'EUR'));

const TODAY = '2025-03-04';
const budgetOf = (period: BudgetPeriod, category = 'Groceries'): Budget => ({
  id: `${period} ${category}`,
  category,
  limit: 0,
  currency: 'EUR',
  period,
});

async function progress(allowance: number, spent: number, period: BudgetPeriod = 'monthly'): Promise<BudgetProgress> {
  const [row] = await queryBudgetProgress([budgetOf(period)], [], TODAY);
  return { ...(row as BudgetProgress), allowance, spent, remaining: allowance - spent };
}

test.each([
  [30_000, 2000, 'monthly', '€10.00 a day for 28 days', '€280.00', 'left of €300.00'],
  [30_000, 2000, 'yearly', '€6.36 a week for 44 weeks', '€280.00', 'left of €300.00'],
  [30_000, 29_977, 'monthly', '28 days left', '€0.23', 'left of €300.00'],
  [30_000, 35_000, 'weekly', '6 days left', '€50.00 over', 'of €300.00'],
  [-5000, 0, 'monthly', '28 days left', '—', 'No positive allowance this period'],
  [-5000, -8000, 'monthly', '28 days left', '—', 'No positive allowance this period'],
] as const)('%i cents of which %i are spent, %s', async (allowance, spent, period, pace, amount, note) => {
  const row = await progress(allowance, spent, period);
  expect([paceLine(row, TODAY), allowanceWords(row)]).toEqual([pace, expect.objectContaining({ amount, note })]);
});

test('two budgets of one category are told apart by their periods', () => {
  const budgets = [budgetOf('monthly'), budgetOf('yearly'), budgetOf('monthly', 'Bills')];
  const state = testWallet({}, { budgets });
  expect(budgets.map((budget) => budgetLabel(state, { budget }))).toEqual([
    'Groceries, monthly',
    'Groceries, yearly',
    'Bills',
  ]);
});
