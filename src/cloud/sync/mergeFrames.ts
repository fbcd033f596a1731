/** Merges a wallet's settings and categories, which stand apart from its records. */
import { currentCategoryName } from '../../ledger/categories/identities';
import type {
  ByEntryType,
  CachedRate,
  CategoryColors,
  CategoryIdentity,
  CategoryNames,
  EntryType,
  Wallet,
  WalletSettings,
} from '../../ledger/types';
import type { Choices, SyncPath } from './Choices';
import type { Versions } from './mergeRecords';
import { firstInOrder, SYNC_VOLATILE_KEYS, sameForSync } from './stableValue';

/** A wallet without its records. */
export type WalletFrame = Omit<Wallet, 'transactions' | 'recurringEntries' | 'budgets' | 'tombstones'>;

const TYPES = ['income', 'expense'] as const satisfies EntryType[];

export function mergeFrames(
  choices: Choices,
  path: SyncPath,
  base: WalletFrame | undefined,
  local: WalletFrame,
  remote: WalletFrame,
  now: string,
): WalletFrame {
  const members = <Value>(read: (frame: WalletFrame) => Map<string, Value>, prefer?: (a: Value, b: Value) => Value) =>
    mergeMembers(choices.hasBase, { base: base && read(base), local: read(local), remote: read(remote) }, prefer);
  const lists = (read: (frame: WalletFrame) => Partial<CategoryNames> | undefined): CategoryNames =>
    byType((type) => [...members((frame) => new Map((read(frame)?.[type] ?? []).map((name) => [name, name]))).keys()]);

  const identities = members(
    ({ settings }) => new Map((settings.categoryIdentities ?? []).map((each) => [each.id, each])),
    (here, there) => laterName(here, local, there, remote),
  );
  const cachedRates = members(({ settings }) => new Map(Object.entries(settings.cachedRates ?? {})), laterRate);
  const categoryColors: CategoryColors = byType((type) =>
    Object.fromEntries(members((frame) => new Map(Object.entries(frame.categoryColors[type])))),
  );
  const merged: WalletFrame = {
    ...Object.fromEntries(members((frame) => new Map(Object.entries(laterMembers(frame))))),
    openingBalance:
      choices.choose(
        `${path}/openingBalance` as SyncPath,
        base?.openingBalance,
        local.openingBalance,
        remote.openingBalance,
      ) ?? 0,
    categories: lists((frame) => frame.categories),
    categoryColors,
    settings: {
      ...mergeSettings(choices, path, base?.settings, local.settings, remote.settings),
      categoryIdentities: [...identities.values()],
      builtInCategories: lists(({ settings }) => settings.builtInCategories),
      cachedRates: Object.fromEntries(cachedRates),
    },
  };
  // The same record, where nothing is new, keeps a wallet from being sent and stored again.
  const unchanged = [remote, local].find((frame) => sameForSync(frame, merged));
  return unchanged ?? { ...merged, settings: { ...merged.settings, updatedAt: now } };
}

/** What a later version keeps on a wallet, and another device may have brought. */
function laterMembers({ openingBalance, categories, categoryColors, settings, ...later }: WalletFrame): object {
  return later;
}

const MERGED_BY_MEMBER: ReadonlySet<string> = new Set<keyof WalletSettings>([
  'categoryIdentities',
  'builtInCategories',
  'cachedRates',
]);

function mergeSettings(
  choices: Choices,
  path: SyncPath,
  base: WalletSettings | undefined,
  local: WalletSettings,
  remote: WalletSettings,
): WalletSettings {
  const settings: Record<string, unknown> = { ...local };
  for (const key of new Set([...Object.keys(local), ...Object.keys(remote)])) {
    if (SYNC_VOLATILE_KEYS.has(key) || MERGED_BY_MEMBER.has(key)) continue;
    const [before, here, there] = [base, local, remote].map((each) => each?.[key as keyof WalletSettings]);
    const chosen = choices.choose(`${path}/settings/${key}` as SyncPath, before, here, there);
    if (chosen === undefined) delete settings[key];
    else settings[key] = chosen;
  }
  return settings as unknown as WalletSettings;
}

/**
 * Lists and maps in which each member stands for itself. What one side added or changed counts, and what it removed is
 * gone unless the other side has changed it. Maps, because a category can be called "__proto__".
 */
function mergeMembers<Value>(
  hasBase: boolean,
  { base, local, remote }: Versions<ReadonlyMap<string, Value>>,
  prefer: (first: Value, second: Value) => Value = firstInOrder,
): Map<string, Value> {
  const [before, here, there] = [base, local, remote].map((members) => [...(members ?? [])]);
  if (hasBase && sameForSync(there, before)) return new Map(here);
  if (hasBase && sameForSync(here, before)) return new Map(there);
  const merged = new Map<string, Value>();
  // In the order of the other side: a device that adds nothing ends up with just what is there.
  for (const key of new Set([...(remote?.keys() ?? []), ...(local?.keys() ?? [])])) {
    const [before, here, there] = [base, local, remote].map((members) => members?.get(key));
    const kept =
      hasBase && sameForSync(here, before)
        ? there
        : hasBase && sameForSync(there, before)
          ? here
          : here === undefined
            ? there
            : there === undefined
              ? here
              : prefer(here, there);
    if (kept !== undefined) merged.set(key, kept);
  }
  return merged;
}

/**
 * A device that joins with an old backup must not take a category's new name back everywhere. No time tells which name is
 * the later one, but ids do: they follow from the first name. After a second renaming, only the category of the other type
 * has an id from the name in between, so both types are asked.
 */
function laterName(here: CategoryIdentity, local: WalletFrame, there: CategoryIdentity, remote: WalletFrame) {
  if (here.name === there.name) return firstInOrder(here, there);
  const hasReplaced = (name: string, earlier: string, frame: WalletFrame) =>
    TYPES.some((type) => currentCategoryName(frame as Wallet, type, earlier) === name);
  const isLaterHere = hasReplaced(here.name, there.name, local);
  const isLaterThere = hasReplaced(there.name, here.name, remote);
  if (isLaterHere === isLaterThere) return firstInOrder(here, there);
  return isLaterHere ? here : there;
}

const laterRate = (first: CachedRate, second: CachedRate) => (first.timestamp > second.timestamp ? first : second);

function byType<Value>(of: (type: EntryType) => Value): ByEntryType<Value> {
  const [income, expense] = TYPES.map(of) as [Value, Value];
  return { income, expense };
}
