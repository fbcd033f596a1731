/** What the category screen can do: add, edit, rename, remove and merge. */

import { nextRevision } from '../entryFields';
import { assertWalletCapacity } from '../limits';
import { mapRecords } from '../mapRecords';
import { requiredName } from '../names';
import type { CategoryIdentity, CategoryNames, EntryType, Wallet } from '../types';
import {
  getCategoryColor,
  getDistinctCategoryColor,
  isColorDistinctFrom,
  normalizeHexColor,
  withEntry,
} from './colors';
import { builtInWithout, ensureCategoryIdentities, remappedEntry, renameCategory } from './identities';
import { mergedBudgets } from './mergedBudgets';
import { categoryUsage, sharedCategoryNames, sharedCategoryUsage } from './sharedCategories';

type EditAction =
  | { readonly kind: 'add'; readonly name: string; readonly color: string }
  | { readonly kind: 'edit'; readonly id: string; readonly name: string; readonly color: string };

type IdentityAction =
  | { readonly kind: 'rename'; readonly id: string; readonly name: string }
  | { readonly kind: 'remove'; readonly id: string }
  | { readonly kind: 'merge'; readonly id: string; readonly targetId: string };

/**
 * `shared` acts on the name in both lists. `basis` is the wallet as the screen saw it: the record itself, which is
 * compared at once, or its JSON text.
 */
export type CategoryAction = (EditAction | (IdentityAction & { readonly shared?: boolean })) & {
  readonly basis: Wallet | string;
};

export function applyCategoryAction(wallet: Wallet, action: CategoryAction): Wallet {
  const isUnchanged = action.basis === wallet || action.basis === JSON.stringify(wallet);
  if (!isUnchanged) throw new Error('The wallet changed. Review the category again.');
  const complete = ensureCategoryIdentities(wallet);
  switch (action.kind) {
    case 'add':
    case 'edit':
      return applyEditAction(complete, action);
    case 'rename':
    case 'remove':
    case 'merge':
      return action.shared ? applySharedAction(complete, action) : applySingleCategoryAction(complete, action);
  }
}

/** The name ends up in both lists with one colour that can be told from all others. */
function applyEditAction(wallet: Wallet, action: EditAction): Wallet {
  const name = requiredName(action.name, 'category');
  const color = normalizeHexColor(action.color);
  if (!color) throw new Error('Choose a category color.');
  const edited = action.kind === 'edit' ? findIdentity(wallet, action.id) : undefined;
  if (sharedCategoryNames(wallet).some((listed) => listed === name && listed !== edited?.name)) {
    throw new Error('That category already exists.');
  }

  const renamed =
    edited && edited.name !== name
      ? identitiesNamed(wallet, edited.name).reduce((current, { id }) => renameCategory(current, id, name), wallet)
      : wallet;
  const keepsColor = edited && getCategoryColor(wallet, edited.type, edited.name) === color;
  const others = sharedCategoryNames(renamed).filter((listed) => listed !== name);
  const otherColors = others.map((listed) => getCategoryColor(renamed, 'expense', listed));
  const proposed = !edited && color === getDistinctCategoryColor(wallet, 'expense');
  if (!keepsColor && !proposed && !isColorDistinctFrom(color, otherColors)) {
    throw new Error('Choose a color that is easier to tell apart.');
  }
  const settings = { ...renamed.settings, updatedAt: new Date().toISOString() };
  return registerName({ ...renamed, settings }, name, color);
}

/** Acts on every identity that carries the name, each with its own type. */
function applySharedAction(wallet: Wallet, action: IdentityAction): Wallet {
  const source = findIdentity(wallet, action.id);
  const group = identitiesNamed(wallet, source.name);
  switch (action.kind) {
    case 'rename':
      return group.reduce((current, { id }) => applySingleCategoryAction(current, { ...action, id }), wallet);
    case 'remove':
      if (isUsed(sharedCategoryUsage(wallet, source.name))) throw inUse();
      return group.reduce((current, { id }) => applySingleCategoryAction(current, { ...action, id }), wallet);
    case 'merge': {
      const target = identitiesOf(wallet).find(({ id }) => id === action.targetId);
      if (!target || target.name === source.name) throw new Error('Choose a different category.');
      const { income = [], expense = [] } = wallet.settings.builtInCategories ?? {};
      const builtIn = income.includes(target.name) || expense.includes(target.name);
      const color = getCategoryColor(wallet, target.type, target.name);
      return group.reduce(
        (current, { id, type }) => {
          const sameType = identitiesNamed(current, target.name).find((identity) => identity.type === type);
          return applySingleCategoryAction(current, { kind: 'merge', id, targetId: sameType?.id ?? '' });
        },
        registerName(wallet, target.name, color, builtIn),
      );
    }
  }
}

function applySingleCategoryAction(wallet: Wallet, action: IdentityAction): Wallet {
  const current = ensureCategoryIdentities(wallet);
  const source = findIdentity(current, action.id);
  switch (action.kind) {
    case 'rename':
      return renameCategory(current, source.id, action.name);
    case 'remove':
      if (isUsed(categoryUsage(current, source.id))) throw inUse();
      return withoutCategory(current, source, new Date().toISOString());
    case 'merge': {
      const target = identitiesOf(current).find(({ id }) => id === action.targetId);
      if (!target || target.id === source.id || target.type !== source.type) {
        throw new Error('Choose a different category of the same type.');
      }
      const updatedAt = new Date().toISOString();
      return withoutCategory(movedRecords(current, source, target, updatedAt), source, updatedAt);
    }
  }
}

function movedRecords(wallet: Wallet, source: CategoryIdentity, target: CategoryIdentity, updatedAt: string): Wallet {
  const reference = { category: target.name, categoryId: target.id };
  return {
    ...wallet,
    budgets: mergedBudgets(wallet, source, target),
    transactions: mapRecords(wallet.transactions, (entry) =>
      remappedEntry(entry, source.id, target.name, target.id, updatedAt),
    ),
    recurringEntries: mapRecords(wallet.recurringEntries, (rule) =>
      rule.categoryId === source.id ? { ...rule, ...reference, revision: nextRevision(rule) } : rule,
    ),
  };
}

function withoutCategory(wallet: Wallet, { id, type, name }: CategoryIdentity, updatedAt: string): Wallet {
  const colors = Object.entries(wallet.categoryColors[type]).filter(([colored]) => colored !== name);
  return {
    ...wallet,
    categories: { ...wallet.categories, [type]: wallet.categories[type].filter((listed) => listed !== name) },
    categoryColors: { ...wallet.categoryColors, [type]: Object.fromEntries(colors) },
    settings: {
      ...wallet.settings,
      categoryIdentities: identitiesOf(wallet).filter((identity) => identity.id !== id),
      builtInCategories: builtInWithout(wallet.settings, type, name),
      updatedAt,
    },
  };
}

/** Enters the name in both lists, with one colour. */
function registerName(wallet: Wallet, name: string, color: string, builtIn = false): Wallet {
  const listed = (names: readonly string[] = []) => (names.includes(name) ? names : [...names, name]);
  const both = (lists: Partial<CategoryNames> = {}) => ({
    income: listed(lists.income),
    expense: listed(lists.expense),
  });
  const colored = (type: EntryType) => withEntry(wallet.categoryColors[type], name, color);
  const settings = builtIn
    ? { ...wallet.settings, builtInCategories: both(wallet.settings.builtInCategories) }
    : wallet.settings;
  const registered = ensureCategoryIdentities({
    ...wallet,
    settings,
    categories: both(wallet.categories),
    categoryColors: { income: colored('income'), expense: colored('expense') },
  });
  assertWalletCapacity([registered]);
  return registered;
}

function findIdentity(wallet: Wallet, id: string): CategoryIdentity {
  const identity = identitiesOf(wallet).find((candidate) => candidate.id === id);
  if (!identity) throw new Error('This category is no longer available.');
  return identity;
}

const identitiesOf = (wallet: Wallet) => wallet.settings.categoryIdentities ?? [];
const identitiesNamed = (wallet: Wallet, name: string) =>
  identitiesOf(wallet).filter((identity) => identity.name === name);
const isUsed = (usage: ReturnType<typeof categoryUsage>) => usage.entries + usage.schedules + usage.budgets > 0;

function inUse(): Error {
  return new Error('This category is in use. Merge it into another category to preserve its records.');
}
