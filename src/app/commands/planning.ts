/** What the planning pages can do. */
import { applyDebtAction, type DebtAction } from '../../ledger/debts';
import { applyGoalAction, type GoalAction } from '../../ledger/savingsGoals';
import { changeWallet } from '../commits';
import type { Root } from '../root';

export function changeDebts(root: Root, action: DebtAction): Promise<void> {
  return changeWallet(root, (wallet) => applyDebtAction(wallet, action));
}

export function changeGoals(root: Root, action: GoalAction): Promise<void> {
  return changeWallet(root, (wallet) => applyGoalAction(wallet, action));
}
