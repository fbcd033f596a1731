import { goalAllocated } from '../../../ledger/savingsGoals';
import type { SavingsGoal } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';

export function goalStatus(goal: SavingsGoal): string {
  if (goal.archived) return tr('Archived');
  return goalAllocated(goal) >= goal.targetMinor ? tr('Goal reached') : tr('Active');
}

/** Such as "€1,200.00 of €2,000.00". */
export function allocatedOfTarget(goal: SavingsGoal): string {
  const amounts = { allocated: formatCurrency(goalAllocated(goal)), target: formatCurrency(goal.targetMinor) };
  return tr('{allocated} of {target}', undefined, amounts);
}
