/*
 * Fits deleted transactions and recurring rules to the wallet's present category list before they
 * return. The categories they name are collected first, then looked up one by one: a match
 * rewrites the records' id and name, while a miss is gathered and added to the wallet at the end.
 * Nothing is changed in place.
 */
import { entryCategoryType } from '../entryFields';
import { categoryAllocations, remapSplitCategory } from '../splits';
import type { CategoryIdentity, EntryType, RecurringRule, Transaction, Wallet } from '../types';
import { listCategories } from './registration';

interface ReturningRecords {
  readonly transactions: readonly Transaction[];
  readonly rules: readonly RecurringRule[];
}

/**
 * Prepares deleted records for their return to a wallet whose categories may have changed meanwhile: the records take
 * the present names, and the wallet gets back the categories that it has lost.
 */
export function reuniteWithCategories(
  wallet: Wallet,
  { transactions, rules }: ReturningRecords,
): ReturningRecords & { readonly wallet: Wallet } {
  const { categoryIdentities = [] } = wallet.settings;
  const lost: CategoryIdentity[] = [];
  let returning: ReturningRecords = { transactions, rules };
  for (const category of categoriesOf(transactions, rules)) {
    // The id goes first, so a category renamed meanwhile is still recognised. Type and name then
    // catch one made anew: records of expense "Food" with id "x" move to the present expense
    // "Food" with id "y".
    const present =
      categoryIdentities.find(({ id }) => id === category.id) ??
      categoryIdentities.find(({ type, name }) => type === category.type && name === category.name);
    if (present) returning = moved(returning, category.id, present);
    else lost.push(category);
  }
  const settings = { ...wallet.settings, categoryIdentities: [...categoryIdentities, ...lost] };
  // With nothing lost, the wallet goes back as the same object.
  return { wallet: lost.length > 0 ? listCategories({ ...wallet, settings }, lost) : wallet, ...returning };
}

function categoriesOf(entries: readonly Transaction[], rules: readonly RecurringRule[]): Iterable<CategoryIdentity> {
  const categories = new Map<string, CategoryIdentity>();
  const add = (type: EntryType, { categoryId: id, category: name }: Pick<Transaction, 'category' | 'categoryId'>) => {
    // Keyed by id, so a category shared by many records is looked up once; if their names differ,
    // the last one read wins.
    if (id !== undefined) categories.set(id, { id, type, name });
  };
  for (const entry of entries) for (const share of categoryAllocations(entry)) add(entryCategoryType(entry), share);
  for (const rule of rules) add(rule.type, rule);
  return categories.values();
}

function moved({ transactions, rules }: ReturningRecords, fromId: string, to: CategoryIdentity): ReturningRecords {
  return {
    transactions: transactions.map((entry) => remapSplitCategory(entry, fromId, to.name, to.id)),
    rules: rules.map((rule) => (rule.categoryId === fromId ? { ...rule, category: to.name, categoryId: to.id } : rule)),
  };
}
