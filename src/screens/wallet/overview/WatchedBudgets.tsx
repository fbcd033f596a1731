import {
  type ActivityScope,
  buildCategoryActivityFilter,
  type CategoryActivityFilter,
} from '../../../ledger/activity/activity';
import { budgetUrgency, byUrgency } from '../../../ledger/budgets/pace';
import type { BudgetPeriod, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { useToday } from '../../../ui/dates/useToday';
import { Section } from '../../../ui/pages/Section';
import { BudgetRows } from '../../budgets/BudgetRows';
import { useBudgetProgress } from '../../budgets/useBudgetProgress';

interface WatchedBudgetsProps {
  readonly state: Wallet;
  readonly onCategoryFilterChange: (filter: CategoryActivityFilter) => void;
}

const SHOWN = 3;
/** The narrowest scope of the activity that holds a budget's period. */
const SCOPES: Readonly<Record<BudgetPeriod, ActivityScope>> = { weekly: 'week', monthly: 'month', yearly: 'all' };

/** The budgets whose spending runs ahead of the calendar. A press narrows the activity to one of them. */
export function WatchedBudgets({ state, onCategoryFilterChange }: WatchedBudgetsProps) {
  const today = useToday();
  const { rows } = useBudgetProgress(state.budgets, state.transactions, today);
  const urgent = byUrgency(rows, today).filter((row) => budgetUrgency(row, today) > 0);
  if (urgent.length === 0) return null;
  const watch = (id: string) => {
    const budget = state.budgets.find((candidate) => candidate.id === id);
    const selections = budget ? [{ category: budget.category, type: 'expense' as const }] : [];
    const filter = budget && buildCategoryActivityFilter(state, selections, SCOPES[budget.period]);
    if (filter) onCategoryFilterChange(filter);
  };
  return (
    <Section title={tr('Budgets to watch')}>
      <BudgetRows
        state={state}
        rows={urgent.slice(0, SHOWN)}
        today={today}
        hint={text("Shows this budget's spending in Activity")}
        onFocus={watch}
      />
    </Section>
  );
}
