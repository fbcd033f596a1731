import { expect, test } from '@jest/globals';
import { render, screen } from '@testing-library/react-native';
import { type BudgetProgress, queryBudgetProgress } from '../../ledger/budgets/progress';
import { configureFormatting } from '../../localization/formattingStore';
import { BudgetGoal } from './BudgetGoal';

const TODAY = '2025-03-30';

async function progress(id: string, limit: number, spent: number): Promise<BudgetProgress> {
  const budget = { id, category: id, limit, currency: 'EUR', period: 'monthly' } as const;
  const [row] = await queryBudgetProgress([budget], [], TODAY);
  return { ...(row as BudgetProgress), spent };
}

test.each([
  ['what is left', [1000, 400], '€6.00, left of €10.00, 2 days left', { now: 400, max: 1000 }],
  ['what is missing', [1000, 1400], '€4.00 over, of €10.00, 2 days left', { now: 1400, max: 1400 }],
  ['refunds as nothing spent', [1000, -400], '€14.00, left of €10.00, 2 days left', { now: 0, max: 1000 }],
] as const)('the budgets of a month together tell %s', async (_case, [limit, spent], label, value) => {
  configureFormatting('en-IE', 'EUR');
  await render(<BudgetGoal rows={[await progress('a', 0, 0), await progress('b', limit, spent)]} today={TODAY} />);
  expect(screen.getByRole('progressbar', { name: label })).toHaveAccessibilityValue({ min: 0, ...value });
});

test('limits that add up beyond what is exact have no sum', async () => {
  const most = Number.MAX_SAFE_INTEGER;
  await render(<BudgetGoal rows={[await progress('a', most, 0), await progress('b', most, 0)]} today={TODAY} />);
  expect(screen.queryByRole('progressbar')).toBeNull();
});
