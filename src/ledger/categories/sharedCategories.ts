/** People see one list of categories. Behind it stand two, for income and for expenses, and a name may be in both. */
import { categoryAllocations } from '../splits';
import type { CategoryIdentity, Wallet } from '../types';
import { ensureCategoryIdentities } from './identities';

/** How many records a category holds. An entry counts once, however many of its shares do. */
export interface CategoryUsage {
  readonly entries: number;
  readonly schedules: number;
  readonly budgets: number;
}

export function sharedCategoryNames({ categories }: Wallet): string[] {
  return [...new Set([...categories.expense, ...categories.income])];
}

/** One identity for each name, that of the expenses where there are two. */
export function sharedCategoryItems(wallet: Wallet): CategoryIdentity[] {
  const identities = ensureCategoryIdentities(wallet).settings.categoryIdentities ?? [];
  const byName = new Map<string, CategoryIdentity>();
  for (const identity of identities) {
    if (identity.type === 'expense' || !byName.has(identity.name)) byName.set(identity.name, identity);
  }
  return sharedCategoryNames(wallet).map((name) => byName.get(name) as CategoryIdentity);
}

export function categoryUsage(wallet: Wallet, id: string): CategoryUsage {
  return usageOf(wallet, new Set([id]));
}

export function sharedCategoryUsage(wallet: Wallet, name: string): CategoryUsage {
  const identities = wallet.settings.categoryIdentities ?? [];
  return usageOf(wallet, new Set(identities.flatMap((identity) => (identity.name === name ? [identity.id] : []))));
}

function usageOf(wallet: Wallet, ids: ReadonlySet<string>): CategoryUsage {
  const holds = ({ categoryId }: { readonly categoryId?: string }) => categoryId !== undefined && ids.has(categoryId);
  return {
    entries: wallet.transactions.filter((entry) => categoryAllocations(entry).some(holds)).length,
    schedules: wallet.recurringEntries.filter(holds).length,
    budgets: wallet.budgets.filter(holds).length,
  };
}
