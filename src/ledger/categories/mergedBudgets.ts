import { expenseContribution } from '../balances';
import { dateKey } from '../dates';
import { budgetPeriodStart, mergeBudgetLimits, updateBudgetRollover } from '../rollover';
import { categoryAllocations } from '../splits';
import type { Budget, CategoryIdentity, DateKey, Transaction, Wallet } from '../types';

/**
 * The wallet's budgets after one category has gone into another. Those of one period become one with both limits, the
 * others stay or move. A balance that was carried forward starts anew where the category without a budget had spent
 * money before: nothing was ever set aside for that.
 */
export function mergedBudgets(
  { budgets, transactions }: Wallet,
  source: CategoryIdentity,
  target: CategoryIdentity,
  today: DateKey = dateKey(new Date()),
): Budget[] {
  const merged = budgets.filter((budget) => budget.categoryId !== source.id);
  for (const budget of budgets) {
    if (budget.categoryId !== source.id) continue;
    const index = merged.findIndex(({ categoryId, period }) => categoryId === target.id && period === budget.period);
    const met = merged[index];
    if (met) merged[index] = mergeBudgetLimits(met, budget);
    else merged.push({ ...budget, category: target.name, categoryId: target.id });
  }
  return merged.map((budget) => {
    if (budget.categoryId !== target.id || !budget.rollover) return budget;
    const hadBudget = ({ id }: CategoryIdentity) =>
      budgets.some(({ categoryId, period }) => categoryId === id && period === budget.period);
    const newcomer = [source, target].find((category) => !hadBudget(category));
    const spent =
      newcomer && spentBetween(transactions, newcomer, budget.rollover.since, budgetPeriodStart(budget.period, today));
    return spent ? updateBudgetRollover(budget, undefined, { enabled: true }, today) : budget;
  });
}

/** From the first day until before the other. */
function spentBetween(
  transactions: readonly Transaction[],
  { id }: CategoryIdentity,
  from: DateKey,
  end: DateKey,
): bigint {
  let spent = 0n;
  for (const entry of transactions) {
    const contribution = entry.date >= from && entry.date < end ? expenseContribution(entry) : 0;
    if (contribution === 0) continue;
    for (const { categoryId, amount } of categoryAllocations(entry)) {
      if (categoryId === id) spent += BigInt(contribution < 0 ? -amount : amount);
    }
  }
  return spent;
}
