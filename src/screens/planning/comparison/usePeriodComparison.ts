/*
 * Runs the comparison of two periods in an effect and hands back its outcome only while it belongs
 * to the arguments of the current render. Entries and periods are compared by identity, so a
 * caller has to keep passing the same objects; a new periods object on each render would start the
 * work again each time.
 */
import { useEffect, useState } from 'react';
import { type ComparisonPeriods, comparePeriods, type PeriodComparison } from '../../../ledger/periodComparison';
import type { Transaction } from '../../../ledger/types';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';

interface Answer {
  readonly entries: readonly Transaction[];
  readonly periods: ComparisonPeriods;
  readonly result?: PeriodComparison;
  /** English source text. */
  readonly error?: string;
}

/** Compares anew whenever the entries or the periods change. Until then it has neither a result nor an error. */
export function usePeriodComparison(
  entries: readonly Transaction[],
  periods: ComparisonPeriods,
): Pick<Answer, 'result' | 'error'> {
  const [answer, setAnswer] = useState<Answer>();
  useEffect(() => {
    const controller = new AbortController();
    const { signal } = controller;
    const finish = (outcome: Pick<Answer, 'result' | 'error'>) => {
      // An aborted run can still settle, and its outcome must not replace that of a later run.
      if (!signal.aborted) setAnswer({ entries, periods, ...outcome });
    };
    comparePeriods(entries, periods.current, periods.previous, undefined, signal).then(
      (result) => finish({ result }),
      (reason: unknown) => finish({ error: errorMessage(reason, text('Could not compare these periods.')) }),
    );
    return () => controller.abort();
  }, [entries, periods]);
  // A render with new arguments comes before the effect, while the old answer is still in state;
  // this check hides it at once.
  return answer?.entries === entries && answer.periods === periods ? answer : {};
}
