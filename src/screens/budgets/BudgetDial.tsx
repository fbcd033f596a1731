import type { BudgetProgress } from '../../ledger/budgets/progress';
import { getCategoryColor } from '../../ledger/categories/colors';
import type { DateKey, Wallet } from '../../ledger/types';
import { Dial } from './Dial';

interface BudgetDialProps {
  readonly state: Wallet;
  readonly row: BudgetProgress;
  readonly today: DateKey;
}

/** Stands at the start of a budget's row. */
export function BudgetDial({ state, row, today }: BudgetDialProps) {
  return <Dial row={row} color={getCategoryColor(state, 'expense', row.budget.category)} today={today} radius={18} />;
}
