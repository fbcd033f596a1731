/** Merges two states of the vault against the last one that both come from. */

import { deletionName } from '../../ledger/deletionName';
import { isPosted } from '../../ledger/entryFields';
import type { Budget, RecurringRule, Tombstone, Transaction, Wallet } from '../../ledger/types';
import { createPacer } from '../../platform/pacer';
import { type SyncUnitKey, type SyncValue, walletUnits } from '../../vault/syncUnits';
import { Choices, type ResolvedValues, type SyncDifference, type SyncPath } from './Choices';
import { reunitedCategories } from './mergeCategories';
import { mergeFrames, type WalletFrame } from './mergeFrames';
import { changedSide, isUntouched, mergeDeletion, mergeEntry, sameContent, type Versions } from './mergeRecords';
import { wholeTransfers } from './mergeTransfers';
import { frameKey, lastWalletGone, type SyncContent, unitPlace } from './SyncContent';
import { budgetInPlaceOf } from './singleBudgets';
import { sameForSync } from './stableValue';

export interface MergedContent {
  readonly content: SyncContent;
  /** What only its owner can decide. Until then the content has the local side of it. */
  readonly differences: readonly SyncDifference[];
}

export interface MergeOptions {
  readonly resolved?: ResolvedValues | undefined;
  /** Nothing proves that the other side comes from the base. */
  readonly isAssumed?: boolean;
  /** False when the other side is one of several, which are merged in turn. */
  readonly isOnlyRemote?: boolean;
}

/** All three are told over the same units. Without a base, nothing tells who changed a value. */
export async function mergeContents(
  base: SyncContent | undefined,
  local: SyncContent,
  remote: SyncContent,
  { resolved, isAssumed, isOnlyRemote }: MergeOptions = {},
): Promise<MergedContent> {
  const merge = new ContentMerge(
    base,
    local,
    remote,
    new Choices(base !== undefined, resolved, isAssumed, isOnlyRemote),
  );
  return { content: await merge.run(), differences: merge.choices.differences };
}

class ContentMerge {
  private readonly changes: Map<SyncUnitKey, SyncValue | undefined>;
  private readonly merged: SyncContent;
  private readonly successors = new Map<SyncUnitKey, Budget>();
  private isChanged = false;
  private readonly pace = createPacer();
  private readonly now = new Date().toISOString();

  constructor(
    private readonly base: SyncContent | undefined,
    private readonly local: SyncContent,
    private readonly remote: SyncContent,
    readonly choices: Choices,
  ) {
    this.changes = new Map(local.changes);
    this.merged = local.over(this.changes);
  }

  async run(): Promise<SyncContent> {
    const touched = this.touchedByWallet();
    for (const [walletId, keys] of touched) await this.mergeWallet(walletId, keys);
    for (const [key, budget] of this.successors) this.put(key, budget);
    this.keepOneWallet(touched);
    const profile = this.versions<SyncValue>('p');
    this.put('p', this.choices.choose('profile', profile.base, profile.local, profile.remote));
    await this.fitTogether(touched);
    return this.isChanged ? this.merged : this.local;
  }

  /** Only what differs between the states can need a decision. */
  private touchedByWallet(): Map<string, SyncUnitKey[]> {
    const keys = new Set(
      [this.base, this.local, this.remote].flatMap((content) => [...(content?.changes.keys() ?? [])]),
    );
    const byWallet = new Map<string, SyncUnitKey[]>();
    for (const key of keys) {
      const walletId = unitPlace(key)?.walletId;
      if (walletId === undefined) continue;
      const known = byWallet.get(walletId);
      if (known) known.push(key);
      else byWallet.set(walletId, [key]);
    }
    return byWallet;
  }

  private versions<T>(key: SyncUnitKey): Versions<T> {
    const [base, local, remote] = [this.base, this.local, this.remote].map((content) => content?.get(key));
    return { base, local, remote } as Versions<T>;
  }

  private put(key: SyncUnitKey, value: SyncValue | undefined): void {
    if (value === this.merged.get(key)) return;
    this.changes.set(key, value);
    this.isChanged = true;
  }

  private async mergeWallet(walletId: string, keys: readonly SyncUnitKey[]): Promise<void> {
    const path: SyncPath = `wallet/${walletId}`;
    const { base, local, remote } = this.versions<WalletFrame>(frameKey(walletId));
    const currencyPath: SyncPath = `${path}/currency`;
    const resolvedPath = [path, currencyPath].find((each) => this.choices.isResolved(each));
    if (resolvedPath) this.putWallet(walletId, this.choices.resolvedValue(resolvedPath));
    else if (!local || !remote) this.chooseWallet(path, walletId, keys);
    else if (!sameCurrency(local, remote)) this.chooseWallet(currencyPath, walletId, keys);
    else {
      // Settings have no revisions. Older ones may only be back because the storage shows an earlier state again.
      const past = this.choices.isAssumed && base && wasChangedBefore(remote, base) ? undefined : base;
      if (local !== remote)
        this.put(frameKey(walletId), mergeFrames(this.choices, path, past, local, remote, this.now));
      for (const entity of entitiesOf(keys)) {
        this.mergeEntity(walletId, entity);
        await this.pace();
      }
    }
  }

  private mergeEntity(walletId: string, { letter, id }: Entity): void {
    const key: SyncUnitKey = `w/${walletId}/${letter}/${id}`;
    switch (letter) {
      case 'e': {
        const versions = this.asScheduled(walletId, id, this.versions<Transaction>(key));
        this.putEntry(key, versions, { walletId, entityType: 'entry', entityId: id });
        break;
      }
      case 'r':
        this.putEntry(key, this.versions<RecurringRule>(key), { walletId, entityType: 'recurring_rule', entityId: id });
        break;
      case 'b':
        this.mergeBudget(walletId, id);
        break;
      case 'd':
        this.put(key, mergeDeletion(this.versions<Tombstone>(key)));
        break;
    }
  }

  private mergeBudget(walletId: string, id: string): void {
    const key: SyncUnitKey = `w/${walletId}/b/${id}`;
    const path: SyncPath = `wallet/${walletId}/budget/${id}`;
    const { base, local, remote } = this.versions<Budget>(key);
    const held = local && remote ? undefined : (local ?? remote);
    const isEdited = held && base && !sameContent(held, base);
    const successor = isEdited && budgetInPlaceOf(held, local ? this.remote : this.local, walletId);
    if (successor) {
      // Nobody has removed it: it gave way to another device's, which takes over what was changed since.
      this.successors.set(`w/${walletId}/b/${successor.id}`, { ...held, id: successor.id });
      this.put(key, undefined);
    } else {
      const isAdded = held && !this.choices.hasBase && !this.choices.isResolved(path);
      this.put(key, isAdded ? held : this.choices.choose(path, base, local, remote, sameContent));
    }
  }

  private putEntry<T extends Transaction | RecurringRule>(
    key: SyncUnitKey,
    versions: Versions<T>,
    named: Pick<Tombstone, 'walletId' | 'entityType' | 'entityId'>,
  ): void {
    const { walletId, entityType, entityId } = named;
    const path: SyncPath = `wallet/${walletId}/${entityType === 'entry' ? 'entry' : 'schedule'}/${entityId}`;
    const deletionKey: SyncUnitKey = `w/${walletId}/d/${deletionName(named)}`;
    const merged = mergeEntry(this.choices, path, versions, this.versions<Tombstone>(deletionKey));
    this.put(key, merged.record);
    this.put(deletionKey, merged.deletion);
  }

  /**
   * Before a device hears that a schedule was ended or changed elsewhere, it records what has fallen due meanwhile. What
   * nobody has touched of that stands as the side has it that changed the schedule, which goes on from there, unless only
   * the other side has counted it. What only the remote side has stays in any case: its owner may have counted on it for
   * months.
   */
  private asScheduled(walletId: string, id: string, versions: Versions<Transaction>): Versions<Transaction> {
    const { base, local, remote } = versions;
    // Whoever deleted an entry, or took that back with a backup, has meant it.
    const wasDeleted = Object.values(this.versions(`w/${walletId}/d/entry:${id}`)).some(Boolean);
    if (base || !local || !isUntouched(local) || wasDeleted) return versions;
    const schedule = this.versions<RecurringRule>(`w/${walletId}/r/${local.recurringEntryId}`);
    const changed = changedSide(this.choices, `wallet/${walletId}/schedule/${local.recurringEntryId}`, schedule);
    if (remote) {
      if (!isUntouched(remote) || sameContent(local, remote)) return versions;
      const isCountedHere = this.isCounted(this.local, walletId, local);
      const isCountedThere = this.isCounted(this.remote, walletId, remote);
      const stands = isCountedHere === isCountedThere ? changed === 'local' : isCountedHere;
      return stands ? { base, local, remote: local } : versions;
    }
    const hasRested = !changed && (schedule.remote?.nextDate ?? '') > local.date; // it was paused then
    const givesWay = (changed === 'remote' || hasRested) && !this.isCounted(this.local, walletId, local);
    return givesWay ? { base, local: remote, remote } : versions;
  }

  /** Its owner has counted it since, which leaves no trace on the entry: towards a debt, or in a corrected balance. */
  private isCounted(content: SyncContent, walletId: string, entry: Transaction): boolean {
    if (!isPosted(entry)) return false;
    const { debts = [] } = (content.get(frameKey(walletId)) as WalletFrame | undefined)?.settings ?? {};
    if (debts.some((debt) => [debt.originEntryId, ...debt.repaymentEntryIds].includes(entry.id))) return true;
    for (const [, unit] of content.unitsOfWallet(walletId)) {
      const { action, date, updatedAt } = unit as Transaction;
      if (action === 'adjusted' && date >= entry.date && updatedAt >= entry.createdAt) return true;
    }
    return false;
  }

  /** A wallet that one side lacks, or counts in another currency, is taken from one side as a whole. */
  private chooseWallet(path: SyncPath, walletId: string, keys: readonly SyncUnitKey[]): void {
    const same = (first: SyncContent, second: SyncContent | undefined) =>
      second !== undefined && keys.every((key) => sameForSync(first.get(key), second.get(key)));
    if (same(this.local, this.remote)) return;
    const isAdded = !this.base && !this.local.get(frameKey(walletId));
    // A wallet goes without a record of it, so a missing one may never have been there.
    const mayBeUnknown = this.choices.isAssumed && !this.remote.get(frameKey(walletId));
    if (isAdded || (same(this.local, this.base) && !mayBeUnknown)) {
      for (const key of keys) this.put(key, this.remote.get(key));
    } else if (this.base ? !same(this.remote, this.base) : this.remote.get(frameKey(walletId))) {
      this.leaveWalletOpen(path, walletId);
    }
  }

  private leaveWalletOpen(path: SyncPath, walletId: string): void {
    const [base, local, remote] = [this.base, this.local, this.remote].map((content) => content?.wallet(walletId));
    this.choices.leaveOpen(path, base, local, remote);
  }

  private putWallet(walletId: string, wallet: Wallet | undefined): void {
    const units = new Map(wallet && walletUnits(wallet));
    for (const [key] of [...this.merged.unitsOfWallet(walletId)]) if (!units.has(key)) this.put(key, undefined);
    for (const [key, value] of units) this.put(key, value);
  }

  /** Each device may have removed the wallets that the other one kept. */
  private keepOneWallet(touched: ReadonlyMap<string, unknown>): void {
    const isGone = (walletId: string) => this.local.get(frameKey(walletId)) && !this.merged.get(frameKey(walletId));
    if (![...touched.keys()].some(isGone) || this.merged.walletIds().length > 0) return;
    const removed = [...touched.keys()].filter((id) => this.local.get(frameKey(id)) || this.remote.get(frameKey(id)));
    const open = removed.filter((id) => !this.choices.isResolved(`wallet/${id}`));
    if (open.length === 0) throw lastWalletGone();
    for (const id of open) {
      this.leaveWalletOpen(`wallet/${id}`, id);
      this.putWallet(id, this.local.wallet(id) ?? this.remote.wallet(id));
    }
  }

  /** Records were merged one by one. Some of them depend on others. */
  private async fitTogether(touched: ReadonlyMap<string, readonly SyncUnitKey[]>): Promise<void> {
    const sources = [this.remote, this.local, ...(this.base ? [this.base] : [])];
    const walletIds = new Set(touched.keys());
    for (const [key, entry] of await wholeTransfers(this.merged, [...touched.values()].flat(), sources, this.now)) {
      this.put(key, entry);
      walletIds.add(unitPlace(key)?.walletId as string);
    }
    for (const walletId of walletIds) {
      for (const [key, value] of await reunitedCategories(this.merged, walletId, sources)) this.put(key, value);
    }
  }
}

interface Entity {
  readonly letter: 'e' | 'r' | 'b' | 'd';
  readonly id: string;
}

/** What the keys are about: an entry or schedule and the record of its deletion are one thing. */
function* entitiesOf(keys: readonly SyncUnitKey[]): Generator<Entity> {
  const met = new Set<string>();
  for (const key of keys) {
    const entity = entityOf(key);
    const name = entity && `${entity.letter}/${entity.id}`;
    if (!name || met.has(name)) continue;
    met.add(name);
    yield entity;
  }
}

export function entityOf(key: SyncUnitKey): Entity | undefined {
  const { letter, id = '' } = unitPlace(key) ?? {};
  if (letter === 'd' && id.startsWith('entry:')) return { letter: 'e', id: id.slice('entry:'.length) };
  if (letter === 'd' && id.startsWith('recurring_rule:'))
    return { letter: 'r', id: id.slice('recurring_rule:'.length) };
  return letter && { letter, id };
}

const wasChangedBefore = (frame: WalletFrame, other: WalletFrame) =>
  frame.settings.updatedAt < other.settings.updatedAt;

function sameCurrency(local: WalletFrame, remote: WalletFrame): boolean {
  const currency = ({ settings }: WalletFrame) => [settings.baseCurrency, settings.currencyPrecision];
  return local === remote || sameForSync(currency(local), currency(remote));
}
