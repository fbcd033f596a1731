import { CORRECTION_CATEGORY, TRANSFER_CATEGORY } from '../../ledger/entries/prepare';
import type { EntryType, Wallet } from '../../ledger/types';
import { DEFAULT_EXPENSE_CATEGORIES, DEFAULT_INCOME_CATEGORIES } from '../../ledger/wallet/create';
import { tr } from '../../localization/translate';

const SYSTEM_CATEGORIES: readonly string[] = [TRANSFER_CATEGORY, CORRECTION_CATEGORY];

/** The name to show for a category: the app's own names are translated, the user's stay as typed. */
export function categoryLabel({ settings, categories }: Wallet, _type: EntryType, name: string): string {
  const { income, expense } = settings.builtInCategories;
  if (income.includes(name) || expense.includes(name)) return tr(name);
  // Corrections enter their category in the lists by themselves.
  const isTyped =
    name !== CORRECTION_CATEGORY && (categories.income.includes(name) || categories.expense.includes(name));
  return !isTyped && SYSTEM_CATEGORIES.includes(name) ? tr(name) : name;
}

/** The same where no wallet is at hand that knows whose name it is. */
export function defaultCategoryLabel(name: string): string {
  const isOurs = [...SYSTEM_CATEGORIES, ...DEFAULT_INCOME_CATEGORIES, ...DEFAULT_EXPENSE_CATEGORIES].includes(name);
  return isOurs ? tr(name) : name;
}
