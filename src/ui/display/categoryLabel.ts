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

/**
 * Whether another category than this one has the name already, in the wallet or on the page. There the app's own have
 * other names, and two alike could not be told apart.
 */
export function isCategoryTaken(wallet: Wallet, name: string, renamed?: string): boolean {
  const others = sharedCategoryNames(wallet).filter((other) => other !== renamed);
  return others.some((other) => [other, categoryLabel(wallet, 'expense', other)].includes(name));
}

/** The name to show where no wallet is at hand that knows whose it is. */
export function defaultCategoryLabel(name: string): string {
  const isOurs = [...SYSTEM_CATEGORIES, ...DEFAULT_INCOME_CATEGORIES, ...DEFAULT_EXPENSE_CATEGORIES].includes(name);
  return isOurs ? tr(name) : name;
}
