import { deletionName } from '../../ledger/deletionName';
import { difference } from '../../ledger/listMemory';
import type { Tombstone, Wallet } from '../../ledger/types';
import { exactJson } from '../canonicalJson';

export const WEB_RECORD_PREFIX = 'quonda.vault.record.v2:';

const idOf = (record: object) => (record as { readonly id: string }).id;

/** The lists of a wallet that are stored record by record, each with its letter in the keys and its records' names. */
const KINDS = {
  transactions: ['e', idOf],
  recurringEntries: ['r', idOf],
  budgets: ['b', idOf],
  tombstones: ['d', (record: object) => deletionName(record as Tombstone)],
} as const;

export type RecordList = keyof typeof KINDS;
export const RECORD_LISTS = Object.keys(KINDS) as readonly RecordList[];

/** What the keys of a list's records begin with. */
export function keyPrefix({ settings }: Wallet, list: RecordList): string {
  return `${WEB_RECORD_PREFIX}${settings.walletId}/${KINDS[list][0]}/`;
}

/** The keys of a list's records, in its order. */
export function keysOf(wallet: Wallet, list: RecordList): readonly string[] | undefined {
  const prefix = keyPrefix(wallet, list);
  const nameOf = KINDS[list][1];
  return wallet[list]?.map((record) => prefix + nameOf(record));
}

/** Every list of the vault, by what the keys of its records begin with. */
export type Lists = ReadonlyMap<
  string,
  { readonly records: readonly object[]; readonly nameOf: (record: object) => string }
>;

export function listsOf(wallets: readonly Wallet[]): Lists {
  const lists = new Map();
  for (const wallet of wallets) {
    for (const list of RECORD_LISTS) {
      const prefix = keyPrefix(wallet, list);
      if (lists.has(prefix)) throw repeatedId();
      lists.set(prefix, { records: wallet[list] ?? [], nameOf: KINDS[list][1] });
    }
  }
  return lists;
}

const repeatedId = () => new Error('The vault has two records with the same id. No changes were saved.');

/** What a store of the previous lists lacks or holds in another version, and the keys of what is gone. */
export function changesBetween(previous: Lists, lists: Lists) {
  const changed = new Map<string, object>();
  const removed: string[] = [];
  for (const [prefix, { records, nameOf }] of lists) {
    const change = difference(previous.get(prefix)?.records ?? [], records);
    assertDistinct(records, change.added, nameOf);
    const earlier = new Map(change.removed.map((record) => [nameOf(record), record]));
    for (const record of change.added) {
      const name = nameOf(record);
      if (!isSame(earlier.get(name), record)) changed.set(prefix + name, record);
      earlier.delete(name);
    }
    for (const name of earlier.keys()) removed.push(prefix + name);
  }
  for (const [prefix, { records, nameOf }] of previous) {
    if (!lists.has(prefix)) for (const record of records) removed.push(prefix + nameOf(record));
  }
  return { changed, removed };
}

function isSame(earlier: object | undefined, record: object): boolean {
  if (earlier === record) return true;
  return earlier !== undefined && sameMarks(earlier, record) && exactJson(earlier) === exactJson(record);
}

/** Most changes show in these two, which saves writing out both records. */
function sameMarks(earlier: Marked, record: Marked): boolean {
  return earlier.revision === record.revision && earlier.updatedAt === record.updatedAt;
}

interface Marked {
  readonly revision?: number;
  readonly updatedAt?: string;
}

/** Looks for the added records alone: the others have stood together before. */
function assertDistinct(records: readonly object[], added: readonly object[], nameOf: (record: object) => string) {
  if (added.length === 0) return;
  const names = new Set(added.map(nameOf));
  const found = records.filter((record) => names.has(nameOf(record)));
  if (found.length > names.size) throw repeatedId();
}
