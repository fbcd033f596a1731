import { useEffect, useState } from 'react';
import { awaitedProgress, type BudgetProgress, queryBudgetProgress } from '../../ledger/budgets/progress';
import type { Budget, DateKey, Transaction } from '../../ledger/types';

interface Answer {
  readonly budgets: readonly Budget[];
  readonly entries: readonly Transaction[];
  readonly today: DateKey;
  readonly rows: readonly BudgetProgress[];
  readonly failed: boolean;
}

export interface BudgetReport extends Pick<Answer, 'rows' | 'failed'> {
  readonly calculating: boolean;
}

const NO_ROWS: readonly BudgetProgress[] = [];

/**
 * Works out where budgets stand, anew whenever one of the lists is another one. So give it the wallet's own lists: one
 * that is filtered on every draw would never be done. Meanwhile each budget keeps its place: with what was known of the
 * day, or else with empty ticks.
 */
export function useBudgetProgress(
  budgets: readonly Budget[],
  entries: readonly Transaction[],
  today: DateKey,
): BudgetReport {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    const tell = (outcome: Pick<Answer, 'rows' | 'failed'>) => {
      if (!signal.aborted) setAnswer({ budgets, entries, today, ...outcome });
    };
    queryBudgetProgress(budgets, entries, today, signal).then(
      (rows) => tell({ rows, failed: false }),
      () => tell({ rows: NO_ROWS, failed: true }),
    );
    return () => controller.abort();
  }, [budgets, entries, today]);
  const known = answer?.today === today ? answer : undefined;
  const calculating = known?.budgets !== budgets || known.entries !== entries;
  const failed = known?.failed ?? false;
  const earlier = new Map(known?.rows.map((row) => [row.budget.id, row]));
  return {
    rows:
      calculating && !failed
        ? budgets.map((budget) => earlier.get(budget.id) ?? awaitedProgress(budget, today))
        : (known?.rows ?? NO_ROWS),
    failed,
    calculating,
  };
}
