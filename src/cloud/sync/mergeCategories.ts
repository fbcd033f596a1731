/**
 * Records name their category by its id, and two devices may have renamed, merged or removed it. After a merge the ids
 * decide.
 */
import { listCategories } from '../../ledger/categories/registration';
import { entryCategoryType } from '../../ledger/entryFields';
import { categoryAllocations, remapSplitCategory } from '../../ledger/splits';
import type { Budget, CategoryIdentity, EntryType, RecurringRule, Transaction, Wallet } from '../../ledger/types';
import { createPacer } from '../../platform/pacer';
import type { SyncUnitKey, SyncValue } from '../../vault/syncUnits';
import type { WalletFrame } from './mergeFrames';
import { frameKey, type SyncContent, type UnitChanges, unitPlace } from './SyncContent';

/** What brings the records of a wallet and its list of categories together again. */
export async function reunitedCategories(
  merged: SyncContent,
  walletId: string,
  sources: readonly SyncContent[],
): Promise<UnitChanges> {
  const key = frameKey(walletId);
  const frame = merged.get(key) as WalletFrame | undefined;
  if (!frame) return new Map();
  const frames = sources.flatMap((source) => (source.get(key) as WalletFrame | undefined) ?? []);
  const list = new CategoryList(frame.settings.categoryIdentities ?? [], frames);
  // A renamed or joined category can be that of any record, also of one that no device has touched.
  const renamed = frames.some(({ settings }) => settings.categoryIdentities !== frame.settings.categoryIdentities);
  const changes = new Map<SyncUnitKey, SyncValue>();
  const pace = createPacer();
  for (const [unit, value] of renamed ? merged.units() : merged.changes) {
    await pace();
    const { walletId: inWallet, letter } = unitPlace(unit) ?? {};
    if (!value || inWallet !== walletId || !letter || letter === 'd') continue;
    const placed =
      letter === 'e' ? list.placeEntry(value as Transaction) : list.placePlan(value as RecurringRule | Budget);
    if (placed !== value) changes.set(unit, placed);
  }
  const reunited = list.reunite(frame);
  return reunited === frame ? changes : changes.set(key, reunited);
}

const nameKey = ({ type, name }: Pick<CategoryIdentity, 'type' | 'name'>) => `${type}:${name}`;

class CategoryList {
  private readonly byId = new Map<string, CategoryIdentity>();
  private readonly byName = new Map<string, CategoryIdentity>();
  private readonly used = new Set<string>();

  constructor(
    private readonly identities: readonly CategoryIdentity[],
    private readonly frames: readonly WalletFrame[],
  ) {
    // Of two ids with one name the same one stays on every device.
    for (const identity of [...identities].sort((a, b) => (a.id < b.id ? -1 : 1))) {
      const namesake = this.byName.get(nameKey(identity));
      this.byId.set(identity.id, namesake ?? identity);
      if (!namesake) this.byName.set(nameKey(identity), identity);
    }
  }

  placeEntry(entry: Transaction): Transaction {
    const type = entryCategoryType(entry);
    let placed = entry;
    for (const { category, categoryId } of categoryAllocations(entry)) {
      const identity = this.find(type, category, categoryId);
      if (entry.action !== 'moved') this.used.add(nameKey(identity));
      if (categoryId !== undefined && (identity.id !== categoryId || identity.name !== category)) {
        placed = remapSplitCategory(placed, categoryId, identity.name, identity.id);
      }
    }
    return placed;
  }

  placePlan<T extends RecurringRule | Budget>(plan: T): T {
    const identity = this.find('type' in plan ? plan.type : 'expense', plan.category, plan.categoryId);
    this.used.add(nameKey(identity));
    if (identity.id === plan.categoryId && identity.name === plan.category) return plan;
    return { ...plan, category: identity.name, categoryId: identity.id };
  }

  /** A category that one side has removed returns with the record that the other side put into it. */
  private find(type: EntryType, name: string, id: string | undefined): CategoryIdentity {
    const known = id === undefined ? undefined : this.byId.get(id);
    if (known) return known;
    const lost = this.frames
      .flatMap(({ settings }) => settings.categoryIdentities ?? [])
      .find((each) => each.id === id);
    const returning = lost ?? { id: id ?? '', type, name };
    const identity = this.byName.get(nameKey(returning)) ?? returning;
    this.byId.set(returning.id, identity);
    this.byName.set(nameKey(identity), identity);
    return identity;
  }

  /** The very same frame when nothing about it is out of place. */
  reunite(frame: WalletFrame): WalletFrame {
    const identities = [...this.byName.values()];
    const names = (type: EntryType, listed: readonly string[] = []) =>
      listed.filter((name) => this.byName.has(nameKey({ type, name })));
    const { categories, settings } = frame;
    const kept = { income: names('income', categories.income), expense: names('expense', categories.expense) };
    // Lists are merged by name: one that another category took over can be gone. "Transfer" never stood in any.
    const wasListed = ({ type, name }: CategoryIdentity) =>
      this.frames.some((each) => each.categories[type].includes(name));
    const missing = identities.filter(
      (each) => !kept[each.type].includes(each.name) && (this.used.has(nameKey(each)) || wasListed(each)),
    );
    const unchanged =
      identities.length === this.identities.length &&
      this.identities.every((identity) => this.byId.get(identity.id) === identity) &&
      missing.length === 0 &&
      kept.income.length === categories.income.length &&
      kept.expense.length === categories.expense.length &&
      builtInAreListed(frame);
    if (unchanged) return frame;
    const listed = listCategories({ ...frame, categories: kept } as WalletFrame as Wallet, missing);
    const builtIn = (type: EntryType) =>
      (settings.builtInCategories?.[type] ?? []).filter((name) => listed.categories[type].includes(name));
    return {
      ...listed,
      settings: {
        ...settings,
        categoryIdentities: identities,
        builtInCategories: { income: builtIn('income'), expense: builtIn('expense') },
      },
    };
  }
}

function builtInAreListed({ categories, settings }: WalletFrame): boolean {
  const { income = [], expense = [] } = settings.builtInCategories ?? {};
  return (
    income.every((name) => categories.income.includes(name)) &&
    expense.every((name) => categories.expense.includes(name))
  );
}
