import { transactionCategoryType } from '../../ledger/activity/activity';
import { getCategoryColor } from '../../ledger/categories/colors';
import type { Transaction, Wallet } from '../../ledger/types';
import { categoryLabel } from '../../ui/display/categoryLabel';

/** How a row names and colours the category of its entry. */
export function entryCategory(wallet: Wallet, entry: Transaction) {
  const type = transactionCategoryType(entry);
  return {
    categoryName: categoryLabel(wallet, type, entry.category),
    categoryColor: getCategoryColor(wallet, type, entry.category),
  };
}
