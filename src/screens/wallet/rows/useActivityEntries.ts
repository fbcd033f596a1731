import { transactionCategoryType } from '../../../ledger/activity';
import { getCategoryColor } from '../../../ledger/categories/colors';
import type { Transaction, Wallet } from '../../../ledger/types';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { usePresentationRevision } from '../../../ui/display/usePresentationRevision';

interface ActivityEntries {
  readonly category: (entry: Transaction) => { readonly categoryName: string; readonly categoryColor: string };
  readonly presentation: number;
}

/** What every entry of a list shows beside its own record. */
export function useActivityEntries(state: Wallet): ActivityEntries {
  const presentation = usePresentationRevision();
  const category = (entry: Transaction) => {
    const type = transactionCategoryType(entry);
    return {
      categoryName: categoryLabel(state, type, entry.category),
      categoryColor: getCategoryColor(state, type, entry.category),
    };
  };
  return { category, presentation };
}
