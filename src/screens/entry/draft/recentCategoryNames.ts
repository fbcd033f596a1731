import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { entryAction, entryCategoryType } from '../../../ledger/entryFields';
import type { EntryType, Transaction, Wallet } from '../../../ledger/types';

/** The categories used last for a kind of entry, filled up from the front of the kind's list. */
export function recentCategoryNames(wallet: Wallet, kind: EntryType, limit = 3): string[] {
  const allowed = new Set(sharedCategoryNames(wallet));
  const names = new Set([...namesByLastUse(wallet, kind), ...wallet.categories[kind]]);
  return [...names].filter((name) => allowed.has(name)).slice(0, limit);
}

/** One pass without sorting the entries, because a wallet can have a hundred thousand. */
function namesByLastUse(wallet: Wallet, kind: EntryType): string[] {
  const newest = new Map<string, Transaction>();
  for (const entry of wallet.transactions) {
    const known = newest.get(entry.category);
    if (known && known.createdAt >= entry.createdAt) continue;
    const action = entryAction(entry);
    if (action === 'moved' || action === 'adjusted' || entryCategoryType(entry) !== kind) continue;
    newest.delete(entry.category); // Entries of one moment keep their order, by the place of the one that counts.
    newest.set(entry.category, entry);
  }
  return [...newest.values()]
    .sort((a, b) => (a.createdAt === b.createdAt ? 0 : a.createdAt < b.createdAt ? 1 : -1))
    .map(({ category }) => category);
}
