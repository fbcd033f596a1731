/** What the planning pages can do. */
import { applyDebtAction, type DebtAction } from '../../ledger/debts';
import { replaceRecurringRules } from '../../ledger/recurring/schedules';
import { sameValue } from '../../ledger/sameValue';
import { applyGoalAction, type GoalAction } from '../../ledger/savingsGoals';
import type { Budget, RecurringRule } from '../../ledger/types';
import { changeWallet } from '../commits';
import type { Root } from '../root';

export function changeDebts(root: Root, action: DebtAction): Promise<void> {
  return changeWallet(root, (wallet) => applyDebtAction(wallet, action));
}

export function changeGoals(root: Root, action: GoalAction): Promise<void> {
  return changeWallet(root, (wallet) => applyGoalAction(wallet, action));
}

/** Replaces all budgets, unless they are no longer what the page has shown. */
export function updateBudgets(root: Root, budgets: readonly Budget[], shown: readonly Budget[]): Promise<void> {
  return changeWallet(root, (wallet) => {
    if (!sameValue(wallet.budgets, shown)) throw new Error('The budgets changed. Review them and try again.');
    return { ...wallet, budgets };
  });
}

/** Replaces all schedules, unless they are no longer what the page has shown. */
export function updateRecurring(
  root: Root,
  rules: readonly RecurringRule[],
  shown: readonly RecurringRule[],
): Promise<void> {
  return changeWallet(root, (wallet) => {
    if (!sameValue(wallet.recurringEntries, shown)) {
      throw new Error('The schedules changed. Review them and try again.');
    }
    return replaceRecurringRules(wallet, rules);
  });
}
