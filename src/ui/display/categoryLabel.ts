import { sharedCategoryNames } from '../../ledger/categories/sharedCategories';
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

/**
 * Whether another category is called so already, by its own name or by the translated one that people know it by. A
 * category may keep its name, though a change of language has given another one the same.
 */
export function isCategoryNameTaken(wallet: Wallet, name: string, ownName?: string): boolean {
  const isCalled = (other: string) => other === name || categoryLabel(wallet, 'expense', other) === name;
  return name !== ownName && sharedCategoryNames(wallet).some((other) => other !== ownName && isCalled(other));
}
