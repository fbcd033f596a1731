import { useEffect, useState } from 'react';
import { type BudgetProgress, queryBudgetProgress } from '../../ledger/budgets/progress';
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
 * that is filtered on every draw would never be done. What was known of the day stays meanwhile, or the page would jump
 * at every new entry.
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
  return {
    rows: known?.rows ?? NO_ROWS,
    failed: known?.failed ?? false,
    calculating: known?.budgets !== budgets || known.entries !== entries,
  };
}
