/** One cycle: looks at what other devices have sent, merges it with what this one holds, and sends the result. */
import { canonicalWallet } from '../../ledger/snapshot/canonical';
import type { VaultSnapshot } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { text } from '../../localization/translate';
import { secureRandomUUID } from '../../platform/crypto';
import { createPacer } from '../../platform/pacer';
import {
  type ReceiptData,
  type ReceiptTag,
  receiptRefsOf,
  receiptTag,
  referenceReceipts,
  withReceiptData,
} from '../../vault/files/receiptObjects';
import type { DataKey, VaultHeader } from '../../vault/keys';
import {
  type SyncUnitKey,
  type SyncValue,
  syncPrints,
  type UnitPrint,
  unitPrint,
  walletUnits,
} from '../../vault/syncUnits';
import type { CloudRequestOptions, CloudStorage } from '../storage/storageTypes';
import type { ResolvedValues, SyncDifference, SyncPath } from './Choices';
import { checkedSnapshot } from './checkedSnapshot';
import { HistoryReader } from './HistoryReader';
import { isBehind } from './isBehind';
import { mergeContents } from './mergeContents';
import { pruneSyncHistory } from './pruneSyncHistory';
import { MAX_DELTA_DEPTH, type SyncFileEntry } from './revision';
import { isHeadKey, SyncContent, snapshotWithChanges, type Units } from './SyncContent';
import { SyncOvertakenError } from './SyncOvertakenError';
import { sharedWallet } from './sharedForm';
import { sameForSync } from './stableValue';
import { syncBasis } from './syncBasis';
import { listSyncHistory, uploadSyncRevision } from './syncFiles';
import { entriesByRevision, SyncAncestry, type SyncEntries, sentContent, syncHeads } from './syncHistory';
import { chosenValues, groupConflicts, reviewChanged, type SyncAnswer, type SyncReview } from './syncReview';
import type { SentRevision, SyncAgreement, SyncPrints, SyncState } from './syncState';

export type SyncResult =
  | { readonly kind: 'unchanged'; readonly checkpoint: string }
  | { readonly kind: 'review'; readonly review: SyncReview }
  | {
      readonly kind: 'complete';
      /** The very snapshot that was given when the cloud has it as it stood. */
      readonly snapshot: VaultSnapshot;
      /** The revision that is now agreed. */
      readonly checkpoint: string;
      readonly lastSyncedAt: string;
      readonly agreed: SyncAgreement;
    };

export interface SyncReceipts {
  /** Sends what the cloud lacks. The data is Base64 text. */
  upload(receipts: ReadonlyMap<ReceiptTag, string>): Promise<unknown>;
  /** Removes what nothing refers to any more. */
  collect(live: ReadonlySet<ReceiptTag>): Promise<unknown>;
}

export interface SyncHints {
  /** Nothing has changed here since the cycle that ended at this checkpoint. */
  readonly localUnchanged?: boolean;
  readonly state?: SyncState | undefined;
  /** What was sent since then without learning what became of it, the oldest first. */
  readonly sent?: readonly SentRevision[];
  /** Stores them with the one that is about to appear. */
  readonly keepSent?: (sent: readonly SentRevision[]) => Promise<void>;
  readonly receipts?: SyncReceipts;
}

export async function synchronize(
  storage: CloudStorage,
  header: VaultHeader,
  dataKey: DataKey,
  snapshot: VaultSnapshot,
  checkpoint: string | undefined,
  answer: SyncAnswer | undefined,
  options: CloudRequestOptions,
  hints: SyncHints = {},
): Promise<SyncResult> {
  const { files } = await listSyncHistory(storage, header.vaultId, dataKey, options);
  const heads = sortedHeads(files);
  const atCheckpoint = !answer && checkpoint !== undefined && heads.length === 1 && heads[0]?.revision === checkpoint;
  if (atCheckpoint && hints.localUnchanged) return { kind: 'unchanged', checkpoint };

  const state = hints.state?.checkpoint === checkpoint ? hints.state : undefined;
  const device = await readDevice(snapshot, state);
  const cycle = new SyncCycle(
    storage,
    header,
    dataKey,
    options,
    { ...hints, state },
    snapshot,
    checkpoint,
    device,
    files,
    heads,
  );
  return cycle.run(answer);
}

const sortedHeads = (files: readonly SyncFileEntry[]) =>
  syncHeads(files).sort((a, b) => (a.revision < b.revision ? -1 : 1));

/** This device's own content, and how it differs from the state that was agreed. */
interface Device {
  /** With references in place of its receipts. */
  readonly snapshot: VaultSnapshot;
  readonly receipts: ReceiptData;
  readonly units: Units;
  readonly prints: SyncPrints;
  readonly content: SyncContent;
  readonly agreed: SyncContent;
}

async function readDevice(given: VaultSnapshot, state: SyncState | undefined): Promise<Device> {
  const { snapshot: referenced, data } = await referenceReceipts(given);
  const wallets = snapshotWallets(referenced).map((wallet) => sharedWallet(canonicalWallet(wallet)));
  const wallet = findWallet(wallets, given.wallet.settings.walletId) ?? referenced.wallet;
  const snapshot = { ...referenced, wallets, wallet };
  const units = new Map<SyncUnitKey, SyncValue>([['p', snapshot.profile]]);
  const pace = createPacer();
  for (const each of wallets) {
    for (const [key, value] of walletUnits(each)) {
      units.set(key, value);
      await pace();
    }
  }
  const prints = await syncPrints(units);
  const content = new SyncContent(units);
  return { snapshot, receipts: data, units, prints, content, agreed: content.with(await agreedValues(prints, state)) };
}

/** What the agreed state had where this device has something else by now. */
async function agreedValues(
  prints: SyncPrints,
  state: SyncState | undefined,
): Promise<ReadonlyMap<SyncUnitKey, SyncValue | undefined>> {
  if (!state) return new Map();
  const changed: SyncUnitKey[] = [];
  for (const [key, print] of prints) if (state.prints.get(key) !== print) changed.push(key);
  for (const key of state.prints.keys()) if (!prints.has(key)) changed.push(key);
  const stored = changed.filter((key) => state.prints.has(key));
  const values = stored.length > 0 ? await state.values(stored) : new Map<SyncUnitKey, SyncValue>();
  return new Map(changed.map((key) => [key, values.get(key)]));
}

interface Head {
  readonly entry: SyncFileEntry;
  readonly content: SyncContent;
  /** The last state that it and this device both come from. Absent where it comes from all that this device has. */
  readonly base: SyncContent | undefined;
  readonly isKnown: boolean;
}

class SyncCycle {
  private readonly entries: SyncEntries;
  private ancestry: SyncAncestry;
  private readonly reader: HistoryReader;
  private readonly sent: ReadonlyMap<string, SentRevision>;
  private readonly begunAt = Date.now();

  constructor(
    private readonly storage: CloudStorage,
    private readonly header: VaultHeader,
    private readonly dataKey: DataKey,
    private readonly options: CloudRequestOptions,
    private readonly hints: SyncHints,
    private readonly given: VaultSnapshot,
    private readonly checkpoint: string | undefined,
    private readonly device: Device,
    files: readonly SyncFileEntry[],
    private readonly headEntries: readonly SyncFileEntry[],
  ) {
    const { sent = [], state } = hints;
    this.entries = entriesByRevision(files);
    this.sent = new Map(sent.map((revision) => [sentContent(revision.revision), revision]));
    this.ancestry = this.readAncestry();
    // Without an agreed state, the others are told by what differs from this device.
    const known = state
      ? { revision: state.checkpoint, prints: state.prints }
      : { revision: undefined, prints: device.prints };
    this.reader = new HistoryReader(storage, header, dataKey, this.entries, known, options);
  }

  private readAncestry(options?: { readonly mayAssume: boolean }): SyncAncestry {
    const sent = (this.hints.sent ?? []).map(({ revision }) => revision);
    return new SyncAncestry(this.entries, this.checkpoint, sent, options);
  }

  async run(answer: SyncAnswer | undefined): Promise<SyncResult> {
    const { device } = this;
    const headIds = this.headEntries.map(({ revision }) => revision);
    const basis = answer && (await syncBasis(this.given));
    if (answer && (answer.plan.basis !== basis || answer.plan.heads.join() !== headIds.join())) throw reviewChanged();

    if (this.ancestry.assumesCheckpoint && (await this.isSetBack())) {
      this.ancestry = this.readAncestry({ mayAssume: false });
    }
    const heads = await this.readHeads();
    let merged = await this.merge(heads);
    const conflicts = await groupConflicts(merged.differences, device.content);
    if (answer) {
      merged = await this.merge(heads, chosenValues(answer, conflicts));
      if (merged.differences.length > 0) {
        throw new Error(text('The sync choices introduced another conflict. Refresh the review.'));
      }
    } else if (conflicts.length > 0) {
      return { kind: 'review', review: { basis: await syncBasis(this.given), heads: headIds, conflicts } };
    }
    return this.settle(merged.content, heads);
  }

  /** Adopts what is there when this device adds nothing to it, and sends the merged content otherwise. */
  private async settle(content: SyncContent, heads: readonly Head[]): Promise<SyncResult> {
    const [head] = heads;
    if (head && heads.length === 1 && holdsTheSame(content, head.content)) {
      const { revision } = head.entry;
      if (revision === this.checkpoint && this.hints.state) return { kind: 'unchanged', checkpoint: revision };
      const adopted = content === this.device.content ? content : head.content;
      return this.finish(await this.snapshotOf(adopted), head.content, revision);
    }
    const snapshot = await this.snapshotOf(content);
    return this.finish(snapshot, content, await this.publish(snapshot, content, heads));
  }

  // --- What other devices have sent

  /** The storage shows an earlier state as its latest: it was restored, lags behind, or somebody tampers with it. */
  private async isSetBack(): Promise<boolean> {
    for (const { revision } of this.headEntries) {
      if (isBehind(await this.contentOf(revision), this.device.agreed)) return true;
    }
    return false;
  }

  private async readHeads(): Promise<Head[]> {
    const heads: Head[] = [];
    let past = this.ancestry.local;
    for (const entry of this.headEntries) {
      const headPast = this.ancestry.pastOf([entry.revision]);
      const isKnown = past.has(entry.revision);
      const base = isKnown ? undefined : await this.commonContent(past, headPast);
      heads.push({ entry, isKnown, base, content: await this.contentOf(entry.revision) });
      past = new Set([...past, ...headPast]);
    }
    return heads;
  }

  private async contentOf(revision: string): Promise<SyncContent> {
    const { agreed } = this.device;
    const sent = this.sent.get(revision);
    if (!sent) return agreed.with(await this.reader.changesOf(revision));
    const back = new Map<SyncUnitKey, SyncValue | undefined>(sent.set);
    for (const key of sent.remove) back.set(key, undefined);
    return (await this.contentOf(sent.revision)).with(back);
  }

  private readonly isReadable = (revision: string): boolean =>
    this.entries.has(this.sent.get(revision)?.revision ?? revision) ||
    (revision === this.checkpoint && this.hints.state !== undefined);

  /** The latest state that both come from. Where there are several, it is what becomes of them together. */
  private async commonContent(
    first: ReadonlySet<string>,
    second: ReadonlySet<string>,
  ): Promise<SyncContent | undefined> {
    let common: SyncContent | undefined;
    let past: ReadonlySet<string> = new Set();
    for (const revision of this.ancestry.newestCommon(first, second, this.isReadable)) {
      const content = await this.contentOf(revision);
      const contentPast = this.ancestry.pastOf([revision]);
      common = common ? await mergedPast(await this.commonContent(past, contentPast), common, content) : content;
      past = new Set([...past, ...contentPast]);
    }
    return common;
  }

  private async merge(heads: readonly Head[], resolved?: ResolvedValues) {
    let { content } = this.device;
    const differences: SyncDifference[] = [];
    for (const head of heads) {
      if (head.isKnown) continue;
      const merged = await mergeContents(head.base, content, head.content, {
        resolved,
        isAssumed: this.ancestry.assumesCheckpoint,
      });
      content = merged.content;
      differences.push(...merged.differences);
    }
    return { content, differences };
  }

  private async snapshotOf(content: SyncContent): Promise<VaultSnapshot> {
    const { snapshot } = this.device;
    if (content === this.device.content) return snapshot;
    return checkedSnapshot(await snapshotWithChanges(snapshot, content.changes), snapshot);
  }

  // --- Sending

  private async publish(snapshot: VaultSnapshot, content: SyncContent, heads: readonly Head[]): Promise<string> {
    const { storage, header, dataKey, options, hints, device } = this;
    await this.uploadReceipts(snapshot);
    const id = secureRandomUUID();
    const parents = heads.map(({ entry }) => entry.revision);
    const { set, remove } = await this.differencesFrom(heads, content);
    const [first] = heads;
    const depth = (first?.entry.depth ?? 0) + 1;
    const isDelta = first && depth <= MAX_DELTA_DEPTH && 2 * (set.length + remove.length) <= device.units.size;
    const revision = isDelta
      ? ({ id, parents, kind: 'delta', base: first.entry.revision, set, remove } as const)
      : ({ id, parents, kind: 'full', set: [...content.units()], remove: [] } as const);
    const beforeItAppears = async () => {
      // A device that slept meanwhile would build on what others have removed since.
      if (Date.now() - this.begunAt > LONGEST_CYCLE_MS) throw historyMovedOn();
      await hints.keepSent?.([...(hints.sent ?? []), this.wayBack(id, content)].slice(-MAX_SENT));
    };
    await uploadSyncRevision(storage, header, dataKey, revision, isDelta ? depth : 0, { ...options, beforeItAppears });
    return id;
  }

  /** What leads from the revision back to what this device had itself. */
  private wayBack(revision: string, content: SyncContent): SentRevision {
    const own = [...content.changes.keys()].map((key) => [key, this.device.content.get(key)] as const);
    return {
      revision,
      set: own.filter((unit): unit is [SyncUnitKey, SyncValue] => unit[1] !== undefined),
      remove: own.flatMap(([key, value]) => (value === undefined ? [key] : [])),
    };
  }

  /** What differs from any of the heads. */
  private async differencesFrom(heads: readonly Head[], content: SyncContent) {
    const keys = new Set([content, ...heads.map((head) => head.content)].flatMap(({ changes }) => [...changes.keys()]));
    const set: [SyncUnitKey, SyncValue][] = [];
    const remove: SyncUnitKey[] = [];
    const pace = createPacer();
    for (const key of [...keys].sort()) {
      await pace();
      const value = content.get(key);
      const print = printOf(value);
      if (heads.every((head) => printOf(head.content.get(key)) === print)) continue;
      if (value) set.push([key, value]);
      else remove.push(key);
    }
    return { set, remove };
  }

  private async uploadReceipts(snapshot: VaultSnapshot): Promise<void> {
    const receipts = new Map<ReceiptTag, string>();
    for (const sha256 of receiptRefsOf(snapshot).keys()) {
      const data = this.device.receipts.get(sha256);
      if (data !== undefined) receipts.set(this.tagOf(sha256), data);
    }
    if (receipts.size > 0) await this.hints.receipts?.upload(receipts);
  }

  private readonly tagOf = (sha256: string) => receiptTag(this.dataKey, this.header.vaultId, sha256);

  // --- After it

  private async finish(snapshot: VaultSnapshot, agreed: SyncContent, checkpoint: string): Promise<SyncResult> {
    const { storage, header, dataKey, options, device } = this;
    const { files, orphans } = await listSyncHistory(storage, header.vaultId, dataKey, options);
    const heads = syncHeads(files);
    if (heads.length !== 1 || heads[0]?.revision !== checkpoint) {
      throw historyMovedOn();
    }
    const removed = await pruneSyncHistory(storage, header.vaultId, files, options, undefined, orphans);
    if (removed > 0) await this.collectReceipts(snapshot);
    return {
      kind: 'complete',
      snapshot: snapshot === device.snapshot ? this.given : await withReceiptData(snapshot, device.receipts),
      checkpoint,
      lastSyncedAt: new Date().toISOString(),
      agreed: await this.agreement(agreed, checkpoint),
    };
  }

  /** Also keeps the receipts of what has just changed or gone: a deletion can still be undone. */
  private async collectReceipts(snapshot: VaultSnapshot): Promise<void> {
    const { agreed, snapshot: own } = this.device;
    const earlier = await snapshotWithChanges(own, agreed.changes);
    const refs = [snapshot, own, earlier].flatMap((each) => [...receiptRefsOf(each).keys()]);
    try {
      await this.hints.receipts?.collect(new Set(refs.map(this.tagOf)));
    } catch (error) {
      if (this.options.signal?.aborted) throw error;
    }
  }

  private async agreement(content: SyncContent, checkpoint: string): Promise<SyncAgreement> {
    const { prints: before } = this.hints.state ?? {};
    const set: [SyncUnitKey, UnitPrint, SyncValue][] = [];
    const remove: SyncUnitKey[] = [];
    const pace = createPacer();
    const keys = before ? new Set([...content.changes.keys(), ...this.device.agreed.changes.keys()]) : undefined;
    for (const [key, value] of keys ? [...keys].map((key) => [key, content.get(key)] as const) : content.units()) {
      await pace();
      const print = printOf(value);
      if (print === before?.get(key)) continue;
      if (value && print) set.push([key, print, value]);
      else remove.push(key);
    }
    return { checkpoint, replace: before === undefined, set, remove };
  }
}

const LONGEST_CYCLE_MS = 6 * 3_600_000;

function historyMovedOn(): Error {
  return new SyncOvertakenError(text('Another device changed the cloud copy during sync. Sync again to reconcile it.'));
}

/** Answers that got lost on the way, one cycle after another. */
const MAX_SENT = 8;

const printOf = (value: SyncValue | undefined) => value && unitPrint(value);

/** The revision of a record decides against deletions, so it counts. That of a wallet only says that something changed. */
function holdsTheSame(first: SyncContent, second: SyncContent): boolean {
  const revisionOf = (value: SyncValue | undefined) =>
    (value as { readonly revision?: number } | undefined)?.revision ?? 1;
  for (const key of new Set([...first.changes.keys(), ...second.changes.keys()])) {
    const [here, there] = [first.get(key), second.get(key)];
    if (here === there) continue;
    if (!sameForSync(here, there)) return false;
    if (!isHeadKey(key) && revisionOf(here) !== revisionOf(there)) return false;
  }
  return true;
}

/** What two earlier states have in common. Where they contradict each other it says nothing, so a later choice counts. */
async function mergedPast(
  base: SyncContent | undefined,
  first: SyncContent,
  second: SyncContent,
): Promise<SyncContent> {
  const { content, differences } = await mergeContents(base, first, second);
  const values = differences.filter(({ path }) => path.split('/').length > 2 && !path.endsWith('/currency'));
  if (values.length === 0) return content;
  const nothing = new Map<SyncPath, undefined>(values.map(({ path }) => [path, undefined]));
  return (await mergeContents(base, first, second, { resolved: nothing })).content;
}
