import {
  type ActivityScope,
  buildCategoryActivityFilter,
  type CategoryActivityFilter,
  transactionCategoryType,
} from '../../ledger/activity/activity';
import type { Transaction, Wallet } from '../../ledger/types';
import { usePresentationRevision } from '../../ui/display/usePresentationRevision';
import { useLatest } from '../../ui/layout/useLatest';
import { entryCategory } from './entryCategory';

interface ActivityEntries {
  /** Narrows the activity to an entry's category. The same for all time, or every row would draw again. */
  readonly openCategory: (entry: Transaction) => void;
  readonly category: (entry: Transaction) => ReturnType<typeof entryCategory>;
  readonly presentation: number;
}

/** What every entry of a list shows and does beside its own record. */
export function useActivityEntries(
  state: Wallet,
  period: ActivityScope,
  onCategoryFilterChange: (filter: CategoryActivityFilter) => void,
): ActivityEntries {
  const presentation = usePresentationRevision();
  const latest = useLatest({ state, period, onCategoryFilterChange });
  const openCategory = (entry: Transaction) => {
    const current = latest.current;
    const selection = { type: transactionCategoryType(entry), category: entry.category };
    const filter = buildCategoryActivityFilter(current.state, [selection], current.period);
    if (filter) current.onCategoryFilterChange(filter);
  };
  const category = (entry: Transaction) => entryCategory(state, entry);
  return { openCategory, category, presentation };
}
