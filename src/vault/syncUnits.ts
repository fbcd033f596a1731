import { deletionName } from '../ledger/deletionName';
import { sortedBy } from '../ledger/entryOrder';
import type { VaultProfile, VaultSnapshot, Wallet } from '../ledger/types';
import { snapshotWallets } from '../ledger/wallets';
import { textDigest } from '../platform/digest';
import { createPacer } from '../platform/pacer';
import { exactJson } from './canonicalJson';

/**
 * Names one unit of synchronisation: "p" the profile, "w/WALLET" a wallet without its records, and
 * "w/WALLET/LETTER/ID" one record.
 */
export type SyncUnitKey = 'p' | `w/${string}`;
export type SyncValue = object;
/** 32 hex digits that are the same for equal units, whatever the order of their members. */
export type UnitPrint = string;

/** What changed between two states. */
export interface SyncDelta {
  readonly set: readonly (readonly [key: SyncUnitKey, value: SyncValue])[];
  readonly remove: readonly SyncUnitKey[];
}

const UNIT_KEY = /^(p|w\/[^/]{1,128}(\/[erbd]\/.{1,300})?)$/s;
const FRAME_KEY = /^w\/[^/]+$/;
const RECORD_KEY = /^(w\/[^/]+)\/([erbd])\/.+$/s;

type RecordLists = Pick<Wallet, 'transactions' | 'recurringEntries' | 'budgets' | 'tombstones'>;
const LISTS = { e: 'transactions', r: 'recurringEntries', b: 'budgets', d: 'tombstones' } as const;

/** Records never change in place, so each has one print. A cycle after a small change prints next to nothing. */
const knownPrints = new WeakMap<SyncValue, UnitPrint>();

export function unitPrint(value: SyncValue): UnitPrint {
  const print = knownPrints.get(value) ?? textDigest(exactJson(value)).slice(0, 32);
  knownPrints.set(value, print);
  return print;
}

/** Printing a large vault gives the interface its turns. */
export async function syncPrints(
  units: Iterable<readonly [SyncUnitKey, SyncValue]>,
): Promise<Map<SyncUnitKey, UnitPrint>> {
  const prints = new Map<SyncUnitKey, UnitPrint>();
  const pace = createPacer();
  for (const [key, value] of units) {
    prints.set(key, unitPrint(value));
    await pace();
  }
  return prints;
}

/** Cuts a snapshot, which is already in the form that devices share, into its units. */
export function syncUnits(snapshot: VaultSnapshot): Map<SyncUnitKey, SyncValue> {
  const units = new Map<SyncUnitKey, SyncValue>([['p', snapshot.profile]]);
  for (const wallet of snapshotWallets(snapshot)) for (const [key, value] of walletUnits(wallet)) units.set(key, value);
  return units;
}

export function* walletUnits(wallet: Wallet): Generator<readonly [SyncUnitKey, SyncValue]> {
  const { transactions = [], recurringEntries = [], budgets = [], tombstones = [], ...frame } = wallet;
  const frameKey: SyncUnitKey = `w/${wallet.settings.walletId}`;
  yield [frameKey, frame];
  for (const entry of transactions) yield [`${frameKey}/e/${entry.id}`, entry];
  for (const rule of recurringEntries) yield [`${frameKey}/r/${rule.id}`, rule];
  for (const budget of budgets) yield [`${frameKey}/b/${budget.id}`, budget];
  for (const deletion of tombstones) yield [`${frameKey}/d/${deletionName(deletion)}`, deletion];
}

/** Puts a snapshot together again. The order of the units makes no difference. */
export function snapshotFromUnits(units: ReadonlyMap<SyncUnitKey, SyncValue>, savedAt: string): VaultSnapshot {
  const frames = new Map<string, RecordLists>();
  for (const [key, frame] of units) if (FRAME_KEY.test(key)) frames.set(key, { ...frame, ...emptyLists() });
  for (const [key, record] of units) {
    const [, frameKey, letter] = RECORD_KEY.exec(key) ?? [];
    if (frameKey === undefined) continue;
    const wallet = frames.get(frameKey);
    if (!wallet) throw damagedHistory();
    (wallet[LISTS[letter as keyof typeof LISTS]] as SyncValue[]).push(record);
  }
  const wallets = sortedBy([...frames.values()].map(sortRecords), (wallet) => wallet.settings.walletId);
  const profile = units.get('p') as VaultProfile | undefined;
  const [wallet] = wallets;
  if (!profile || !wallet) throw damagedHistory();
  return { profile, wallets, wallet, activeWalletId: wallet.settings.walletId, savedAt };
}

const emptyLists = (): RecordLists => ({ transactions: [], recurringEntries: [], budgets: [], tombstones: [] });

function sortRecords(lists: RecordLists): Wallet {
  return {
    ...(lists as Wallet),
    transactions: sortedBy(lists.transactions, (entry) => entry.id),
    recurringEntries: sortedBy(lists.recurringEntries, (rule) => rule.id),
    budgets: sortedBy(lists.budgets, (budget) => budget.id),
    tombstones: sortedBy(lists.tombstones, deletionName),
  };
}

export function assertSyncDelta(delta: unknown): asserts delta is SyncDelta {
  const { set, remove } = (delta ?? {}) as { readonly set?: unknown; readonly remove?: unknown };
  const valid = Array.isArray(set) && set.every(isUnit) && Array.isArray(remove) && remove.every(isUnitKey);
  if (!valid) throw damagedHistory();
}

const isUnitKey = (key: unknown) => typeof key === 'string' && UNIT_KEY.test(key);
const isUnit = (unit: unknown) =>
  Array.isArray(unit) && unit.length === 2 && isUnitKey(unit[0]) && typeof unit[1] === 'object' && unit[1] !== null;

const damagedHistory = () => new Error('The cloud sync history is incomplete or damaged.');
