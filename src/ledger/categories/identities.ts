/**
 * Every pair of category type and name has an id that outlives the name. It is derived from the wallet, the type and
 * the name, so that all devices give a category the same one. Records carry it beside the name.
 */
import { text } from '../../localization/translate';
import { textDigest } from '../../platform/digest';
import { entryCategoryType, nextRevision } from '../entryFields';
import { completeRecords, ListMemory } from '../listMemory';
import { mapRecords } from '../mapRecords';
import { nameIssue, requiredName } from '../names';
import { isCategoryId, remapSplitCategory } from '../splits';
import type {
  ByEntryType,
  CategoryIdentity,
  CategoryNames,
  EntryType,
  Transaction,
  Wallet,
  WalletSettings,
} from '../types';

const MAX_IDENTITIES = 30_000;

/** Two wallets that were to be merged call one category by different names. Tells which, where that is known. */
export class RenamedCategoryError extends Error {
  constructor(
    readonly local: CategoryIdentity | undefined,
    readonly incoming: CategoryIdentity | undefined,
    cause?: unknown,
  ) {
    super('A shared category has different names. Match its name before merging, or import a separate wallet.', {
      cause,
    });
  }
}

/** Wallets whose identities and references are complete. They never change, so they stay so. */
const complete = new WeakSet<Wallet>();
/** Lists of identities that passed their check. */
const validLists = new WeakSet<readonly CategoryIdentity[]>();
const referencedEntries = new ListMemory<Transaction, readonly CategoryIdentity[]>();

/** The id of the category, whether or not the wallet has met it. */
export function categoryReference(wallet: Wallet, type: EntryType, name: string): string {
  const known = wallet.settings.categoryIdentities?.find(
    (identity) => identity.type === type && identity.name === name,
  );
  return known?.id ?? derivedId(wallet, type, name);
}

/**
 * What the system's own category, such as "Fees", is called by now. Once it has another name, the old one belongs to
 * it for good and could not be used for a new entry.
 */
export function currentCategoryName(wallet: Wallet, type: EntryType, name: string): string {
  const id = derivedId(wallet, type, name);
  return wallet.settings.categoryIdentities?.find((identity) => identity.id === id)?.name ?? name;
}

/** Why a new category cannot be called so, where another one was before it got its present name. */
export function formerNameIssue(wallet: Wallet, name: string): string | undefined {
  const isFormer = (['income', 'expense'] as const).some((type) => currentCategoryName(wallet, type, name) !== name);
  return isFormer ? text('Another category used to have this name. Choose a different one.') : undefined;
}

/** The wallet with an identity for every category name in it, and its id on every record that names the category. */
export function ensureCategoryIdentities(wallet: Wallet): Wallet {
  if (complete.has(wallet)) return wallet;
  const identities = new IdentityList(wallet);
  for (const name of wallet.categories.income) identities.resolve('income', name);
  for (const name of wallet.categories.expense) identities.resolve('expense', name);
  const transactions = completeRecords(referencedEntries, wallet.transactions, identities.stored, (entry) =>
    referenceEntry(entry, identities),
  );
  const recurringEntries = mapRecords(wallet.recurringEntries, (rule) => identities.reference(rule, rule.type));
  const budgets = mapRecords(wallet.budgets, (budget) => identities.reference(budget, 'expense'));
  const categoryIdentities = identities.list();
  referencedEntries.keep(transactions, categoryIdentities); // what was added changes no earlier reference
  const unchanged =
    categoryIdentities === wallet.settings.categoryIdentities &&
    transactions === wallet.transactions &&
    recurringEntries === wallet.recurringEntries &&
    budgets === wallet.budgets;
  const result = unchanged
    ? wallet
    : {
        ...wallet,
        settings: { ...wallet.settings, categoryIdentities },
        transactions,
        recurringEntries,
        budgets,
      };
  complete.add(result);
  return result;
}

/** Judges identities that were stored or received. A wallet from before identities existed has none. */
export function assertCategoryIdentities(wallet: Wallet): void {
  const { categoryIdentities } = wallet.settings;
  if (categoryIdentities === undefined) return;
  if (!validIdentities(categoryIdentities)) {
    throw new Error('The saved category list is invalid. No changes were saved.');
  }
  ensureCategoryIdentities(wallet);
}

/** Renames one identity, in its list and on all its records. Its id stays. */
export function renameCategory(wallet: Wallet, id: string, name: string): Wallet {
  const newName = requiredName(name, 'category');
  const current = ensureCategoryIdentities(wallet);
  const identities = current.settings.categoryIdentities ?? [];
  const identity = identities.find((candidate) => candidate.id === id);
  if (!identity) throw new Error('This category is no longer available.');
  const { type, name: oldName } = identity;
  if (identities.some((other) => other.id !== id && other.type === type && other.name === newName)) {
    throw new Error('That category already exists.');
  }

  const updatedAt = new Date().toISOString();
  const names = current.categories[type].map((listed) => (listed === oldName ? newName : listed));
  return {
    ...current,
    categories: { ...current.categories, [type]: names },
    categoryColors: { ...current.categoryColors, [type]: renamedKey(current.categoryColors[type], oldName, newName) },
    transactions: mapRecords(current.transactions, (entry) => remappedEntry(entry, id, newName, id, updatedAt)),
    recurringEntries: mapRecords(current.recurringEntries, (rule) =>
      rule.categoryId === id ? { ...rule, category: newName, revision: nextRevision(rule) } : rule,
    ),
    budgets: mapRecords(current.budgets, (budget) =>
      budget.categoryId === id ? { ...budget, category: newName } : budget,
    ),
    settings: {
      ...current.settings,
      categoryIdentities: identities.map((other) => (other === identity ? { ...other, name: newName } : other)),
      builtInCategories: builtInWithout(current.settings, type, oldName),
      updatedAt,
    },
  };
}

/** Both wallets with complete identities, the incoming one's records pointing at the local one's categories. */
export function prepareCategoryMerge(local: Wallet, incoming: Wallet): { local: Wallet; incoming: Wallet } {
  const completeLocal = ensureCategoryIdentities(local);
  const completeIncoming = ensureCategoryIdentities(incoming);
  const { walletId, categoryIdentities = [] } = completeLocal.settings;
  const localById = new Map(categoryIdentities.map((identity) => [identity.id, identity]));
  for (const identity of completeIncoming.settings.categoryIdentities ?? []) {
    const known = localById.get(identity.id);
    if (known && (known.name !== identity.name || known.type !== identity.type)) {
      throw new RenamedCategoryError(known, identity);
    }
  }
  const unreferenced = {
    ...completeIncoming,
    settings: { ...completeIncoming.settings, walletId, categoryIdentities },
    transactions: completeIncoming.transactions.map((entry) =>
      entry.splits
        ? { ...withoutReference(entry), splits: entry.splits.map(withoutReference) }
        : withoutReference(entry),
    ),
    recurringEntries: completeIncoming.recurringEntries.map(withoutReference),
    budgets: completeIncoming.budgets.map(withoutReference),
  };
  try {
    return { local: completeLocal, incoming: ensureCategoryIdentities(unreferenced) };
  } catch (cause) {
    const taken = cause instanceof TakenIdError ? cause.identity : undefined; // by a category that was renamed here
    throw new RenamedCategoryError(taken && localById.get(taken.id), taken, cause);
  }
}

/** An entry that was moved to another category, or renamed with it, is a new revision. */
export function remappedEntry(
  entry: Transaction,
  fromId: string,
  toName: string,
  toId: string,
  updatedAt: string,
): Transaction {
  const remapped = remapSplitCategory(entry, fromId, toName, toId);
  return remapped === entry ? entry : { ...remapped, revision: nextRevision(entry), updatedAt };
}

/** The built-in names without one: from then on it is shown as typed, no longer translated. */
export function builtInWithout({ builtInCategories }: WalletSettings, type: EntryType, name: string): CategoryNames {
  const { income = [], expense = [] } = (builtInCategories ?? {}) as Partial<CategoryNames>;
  const lists = { income, expense };
  return { ...lists, [type]: lists[type].filter((listed) => listed !== name) };
}

/** A wallet's identities while it is being completed: looked up by type and name, added to at the end. */
class IdentityList {
  readonly stored: readonly CategoryIdentity[];
  private readonly added: CategoryIdentity[] = [];
  private readonly idsByName: ByEntryType<Map<string, string>> = { income: new Map(), expense: new Map() };
  private readonly ids = new Set<string>();

  constructor(private readonly wallet: Wallet) {
    this.stored = wallet.settings.categoryIdentities ?? [];
    for (const identity of this.stored) this.remember(identity);
    const names = this.idsByName.income.size + this.idsByName.expense.size;
    if (this.ids.size < this.stored.length || names < this.stored.length) throw new Error(CONFLICT);
  }

  /** The stored list itself when nothing was added. */
  list(): readonly CategoryIdentity[] {
    return this.added.length > 0 ? [...this.stored, ...this.added] : this.stored;
  }

  resolve(type: EntryType, name: string): string {
    return this.idsByName[type].get(name) ?? this.add(type, name);
  }

  /** The record with its category's id. An id of another category is refused, never repaired. */
  reference<T extends { readonly category: string; readonly categoryId?: string }>(record: T, type: EntryType): T {
    const categoryId = this.resolve(type, record.category);
    if (record.categoryId === categoryId) return record;
    if (record.categoryId !== undefined) {
      throw new Error('This entry refers to a different category. No changes were saved.');
    }
    return { ...record, categoryId };
  }

  private add(type: EntryType, name: string): string {
    const issue = nameIssue(name, 'category');
    if (issue) throw new Error(issue);
    const id = this.freeId(type, name);
    this.added.push({ id, type, name });
    this.remember({ id, type, name });
    return id;
  }

  /**
   * A renamed category keeps its id, and with it the old name: no new category can have that. Where the name already
   * stands for the other kind of entry, though, it is no new one, and its id here follows from the one that it has there.
   */
  private freeId(type: EntryType, name: string): string {
    const id = derivedId(this.wallet, type, name);
    if (!this.ids.has(id)) return id;
    const known = this.stored.find((identity) => identity.name === name);
    const following = known && derivedId(this.wallet, type, known.id);
    if (!following || this.ids.has(following)) throw new TakenIdError({ id, type, name });
    return following;
  }

  private remember({ id, type, name }: CategoryIdentity): void {
    this.ids.add(id);
    this.idsByName[type].set(name, id);
  }
}

function referenceEntry(entry: Transaction, identities: IdentityList): Transaction {
  const type = entryCategoryType(entry);
  const referenced = identities.reference(entry, type);
  if (!entry.splits) return referenced;
  const splits = mapRecords(entry.splits, (share) => identities.reference(share, type));
  return splits === entry.splits ? referenced : { ...referenced, splits };
}

function derivedId(wallet: Wallet, type: EntryType, name: string): string {
  return `cat-${textDigest(JSON.stringify([wallet.settings.walletId, type, name]))}`;
}

function validIdentities(value: unknown): boolean {
  if (!Array.isArray(value) || value.length > MAX_IDENTITIES) return false;
  if (!validLists.has(value) && !value.every(validIdentity)) return false;
  validLists.add(value);
  return true;
}

function validIdentity(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return false;
  const { id, type, name } = value as CategoryIdentity;
  return isCategoryId(id) && (type === 'income' || type === 'expense') && nameIssue(name, 'category') === undefined;
}

function renamedKey(colors: Readonly<Record<string, string>>, oldName: string, newName: string) {
  const renamed = new Map(Object.entries(colors));
  const color = renamed.get(oldName);
  renamed.delete(oldName);
  if (color) {
    renamed.delete(newName);
    renamed.set(newName, color);
  }
  return Object.fromEntries(renamed);
}

function withoutReference<T extends { readonly categoryId?: string }>({ categoryId: _, ...record }: T): T {
  return record as unknown as T;
}

const CONFLICT = 'Some category names or references conflict. No changes were saved.';

/** A new category would get the id of one that has been renamed since. */
class TakenIdError extends Error {
  constructor(readonly identity: CategoryIdentity) {
    super(CONFLICT);
  }
}
