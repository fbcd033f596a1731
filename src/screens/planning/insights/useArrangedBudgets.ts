import { useContext, useState } from 'react';
import { byUrgency } from '../../../ledger/budgets/pace';
import type { BudgetProgress } from '../../../ledger/budgets/progress';
import type { DateKey } from '../../../ledger/types';
import { TabShownContext } from '../../../ui/layout/screenArea';
import type { BudgetReport } from '../../budgets/useBudgetProgress';

interface ArrangedBudgets {
  readonly arranged: readonly BudgetProgress[];
  /** The place of the budget that the dial shows. */
  readonly page: number;
  readonly onPage: (page: number) => void;
}

/**
 * The most urgent budgets first, in an order that stays while the tab is looked at: nothing changes places under a
 * finger. New budgets come last, and the next visit arranges all of them anew.
 */
export function useArrangedBudgets({ rows, calculating }: BudgetReport, today: DateKey): ArrangedBudgets {
  const tabShown = useContext(TabShownContext);
  const [visited, setVisited] = useState(false);
  const [order, setOrder] = useState<readonly string[]>([]);
  const [page, setPage] = useState(0);
  const urgent = byUrgency(rows, today);
  if (!tabShown && visited) setVisited(false);
  if (tabShown && !visited && !calculating && rows.length > 0) {
    setVisited(true);
    setOrder(urgent.map(({ budget }) => budget.id));
    setPage(0);
  }
  const place = new Map(order.map((id, index) => [id, index]));
  const placeOf = ({ budget }: BudgetProgress) => place.get(budget.id) ?? order.length;
  return {
    arranged: [...urgent].sort((a, b) => placeOf(a) - placeOf(b)),
    page: Math.max(0, Math.min(page, rows.length - 1)),
    onPage: setPage,
  };
}
