import { deletionName } from '../../ledger/deletionName';
import type { Tombstone, VaultProfile, VaultSnapshot, Wallet } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { text } from '../../localization/translate';
import { createPacer } from '../../platform/pacer';
import { type SyncUnitKey, type SyncValue, snapshotFromUnits } from '../../vault/syncUnits';

export type Units = ReadonlyMap<SyncUnitKey, SyncValue>;
/** What each changed unit became. One without a value is gone. */
export type UnitChanges = ReadonlyMap<SyncUnitKey, SyncValue | undefined>;

/**
 * One state of the vault, told by what differs from the units of this device: states have nearly all of a hundred
 * thousand records in common.
 */
export class SyncContent {
  constructor(
    private readonly ground: Units,
    readonly changes: UnitChanges = new Map(),
  ) {}

  get(key: SyncUnitKey): SyncValue | undefined {
    return this.changes.has(key) ? this.changes.get(key) : this.ground.get(key);
  }

  with(changes: UnitChanges): SyncContent {
    return changes.size > 0 ? new SyncContent(this.ground, new Map([...this.changes, ...changes])) : this;
  }

  /** A state that others are still merged into: it changes with the map. */
  over(changes: UnitChanges): SyncContent {
    return new SyncContent(this.ground, changes);
  }

  *units(): Generator<readonly [SyncUnitKey, SyncValue]> {
    for (const [key, value] of this.ground) if (!this.changes.has(key)) yield [key, value];
    for (const [key, value] of this.changes) if (value !== undefined) yield [key, value];
  }

  *unitsOfWallet(walletId: string): Generator<readonly [SyncUnitKey, SyncValue]> {
    const records = `w/${walletId}/`;
    for (const unit of this.units()) if (unit[0].startsWith(records) || unit[0] === frameKey(walletId)) yield unit;
  }

  walletIds(): string[] {
    return [...this.units()].flatMap(([key]) => (isFrameKey(key) ? [key.slice(2)] : []));
  }

  wallet(walletId: string): Wallet | undefined {
    if (!this.get(frameKey(walletId))) return undefined;
    return snapshotFromUnits(new Map([['p', {}], ...this.unitsOfWallet(walletId)]), '').wallet;
  }
}

export const frameKey = (walletId: string): SyncUnitKey => `w/${walletId}`;
export const isFrameKey = (key: SyncUnitKey) => key.startsWith('w/') && !key.includes('/', 2);

type RecordLetter = 'e' | 'r' | 'b' | 'd';

/** What a unit's key names. */
export interface UnitPlace {
  readonly walletId: string;
  /** Absent for the wallet itself. */
  readonly letter?: RecordLetter;
  readonly id: string;
}

/** Nothing for the profile. */
export function unitPlace(key: SyncUnitKey): UnitPlace | undefined {
  if (key === 'p') return undefined;
  const end = key.indexOf('/', 2);
  if (end < 0) return { walletId: key.slice(2), id: '' };
  return { walletId: key.slice(2, end), letter: key[end + 1] as RecordLetter, id: key.slice(end + 3) };
}

/** The snapshot after some units have changed. Wallets, lists and records without a change stay the same. */
export async function snapshotWithChanges(snapshot: VaultSnapshot, changes: UnitChanges): Promise<VaultSnapshot> {
  if (changes.size === 0) return snapshot;
  const byWallet = new Map<string, Map<SyncUnitKey, SyncValue | undefined>>();
  const pace = createPacer();
  for (const [key, value] of changes) {
    await pace();
    const walletId = unitPlace(key)?.walletId;
    if (walletId === undefined) continue;
    byWallet.set(walletId, (byWallet.get(walletId) ?? new Map()).set(key, value));
  }
  const wallets: Wallet[] = [];
  for (const wallet of snapshotWallets(snapshot)) {
    const own = byWallet.get(wallet.settings.walletId);
    byWallet.delete(wallet.settings.walletId);
    const changed = own ? await changedWallet(wallet, own, pace) : wallet;
    if (changed) wallets.push(changed);
  }
  for (const [walletId, units] of byWallet) {
    const added = new SyncContent(new Map(), units).wallet(walletId);
    if (added) wallets.push(added);
  }
  const wallet = findWallet(wallets, snapshot.wallet.settings.walletId) ?? wallets[0];
  if (!wallet) throw lastWalletGone();
  const profile = (changes.get('p') as VaultProfile | undefined) ?? snapshot.profile;
  return { ...snapshot, profile, wallets, wallet, activeWalletId: wallet.settings.walletId };
}

export function lastWalletGone(): Error {
  return new Error(text('Sync cannot remove your last wallet. Review the cloud copies.'));
}

async function changedWallet(
  wallet: Wallet,
  changes: UnitChanges,
  pace: () => Promise<void>,
): Promise<Wallet | undefined> {
  const { transactions, recurringEntries, budgets, tombstones, ...ownFrame } = wallet;
  const key = frameKey(wallet.settings.walletId);
  if (changes.has(key) && !changes.get(key)) return undefined;
  const frame = (changes.get(key) as typeof ownFrame | undefined) ?? ownFrame;
  const byLetter = { e: new Map(), r: new Map(), b: new Map(), d: new Map<string, Tombstone | undefined>() };
  for (const [unit, value] of changes) {
    await pace();
    const { letter, id } = unitPlace(unit) as UnitPlace;
    if (letter) (byLetter[letter] as Map<string, unknown>).set(id, value);
  }
  return {
    ...frame,
    transactions: changedList(transactions, byLetter.e, ({ id }) => id),
    recurringEntries: changedList(recurringEntries, byLetter.r, ({ id }) => id),
    budgets: changedList(budgets, byLetter.b, ({ id }) => id),
    tombstones: changedList(tombstones, byLetter.d, deletionName),
  };
}

/** Changed records keep their places, new ones follow: what is known about the rest of the list stays known. */
function changedList<T>(
  list: readonly T[],
  changes: Map<string, T | undefined>,
  nameOf: (record: T) => string,
): readonly T[] {
  if (changes.size === 0) return list;
  const changed: T[] = [];
  for (const record of list) {
    const name = nameOf(record);
    const kept = changes.has(name) ? changes.get(name) : record;
    changes.delete(name);
    if (kept !== undefined) changed.push(kept);
  }
  for (const record of changes.values()) if (record !== undefined) changed.push(record);
  return changed;
}
