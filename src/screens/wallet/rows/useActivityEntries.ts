import {
  type ActivityScope,
  buildCategoryActivityFilter,
  type CategoryActivityFilter,
  transactionCategoryType,
} from '../../../ledger/activity';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { Transaction, Wallet } from '../../../ledger/types';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { usePresentationRevision } from '../../../ui/display/usePresentationRevision';
import { useLatest } from '../../../ui/layout/useLatest';

interface ActivityEntries {
  /** Narrows the activity to an entry's category. The same for all time, or every row would draw again. */
  readonly openCategory: (entry: Transaction) => void;
  readonly category: (entry: Transaction) => { readonly categoryName: string; readonly categoryColor: string };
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
  const category = (entry: Transaction) => {
    const type = transactionCategoryType(entry);
    return {
      categoryName: categoryLabel(state, type, entry.category),
      categoryColor: getCategoryColor(state, type, entry.category),
    };
  };
  return { openCategory, category, presentation };
}
