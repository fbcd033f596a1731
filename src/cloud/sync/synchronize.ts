/** One cycle: looks at what other devices have sent, merges it with what this one holds, and sends the result. */
import { revisionOf } from '../../ledger/entryFields';
import type { VaultSnapshot } from '../../ledger/types';
import { text } from '../../localization/translate';
import { createPacer, giveTurn } from '../../platform/pacer';
import { receiptRefsOf, receiptTag, withReceiptData } from '../../vault/files/receiptObjects';
import type { DataKey, VaultHeader } from '../../vault/keys';
import { type SyncUnitKey, type SyncValue, type UnitPrint, unitPrint } from '../../vault/syncUnits';
import { collectReceipts } from '../storage/collectReceipts';
import type { CloudRequestOptions, CloudStorage } from '../storage/storageTypes';
import { type CloudHead, CloudStates } from './CloudStates';
import { checkedSnapshot } from './checkedSnapshot';
import type { CloudAccess } from './cloudAccess';
import { pruneSyncHistory } from './pruneSyncHistory';
import { type DeviceContent, readDevice } from './readDevice';
import { type SyncFileEntry, stillArriving } from './revision';
import { isFrameKey, type SyncContent, snapshotWithChanges } from './SyncContent';
import { SyncOvertakenError } from './SyncOvertakenError';
import { sendReceipts, sendRevision } from './sendRevision';
import { sameForSync } from './stableValue';
import { syncBasis } from './syncBasis';
import { listSyncHistory } from './syncFiles';
import { syncHeads } from './syncHistory';
import { chosenValues, groupConflicts, reviewChanged, type SyncAnswer, type SyncReview } from './syncReview';
import type { SentRevision, SyncAgreement, SyncState } from './syncState';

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

export interface SyncHints {
  /** Nothing has changed here since the cycle that ended at this checkpoint. */
  readonly localUnchanged?: boolean;
  readonly state?: SyncState | undefined;
  /** What was sent since then without learning what became of it, the oldest first. */
  readonly sent?: readonly SentRevision[];
  /** Stores them with the one that is about to appear. */
  readonly keepSent?: (sent: readonly SentRevision[]) => Promise<void>;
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
  const heads = syncHeads(files).sort((a, b) => (a.revision < b.revision ? -1 : 1));
  const atCheckpoint = !answer && checkpoint !== undefined && heads.length === 1 && heads[0]?.revision === checkpoint;
  if (atCheckpoint && hints.localUnchanged) return { kind: 'unchanged', checkpoint };
  if (checkpoint !== undefined && isOutdated(files, checkpoint, hints.state)) throw stillArriving();

  const state = hints.state?.checkpoint === checkpoint ? hints.state : undefined;
  const device = await readDevice(snapshot, state);
  const access = { storage, header, dataKey, options };
  const states = new CloudStates(access, { checkpoint, state, sent: hints.sent ?? [] }, device, files);
  return new SyncCycle(access, { ...hints, state }, snapshot, device, states, heads).run(answer);
}

/**
 * A listing can lag behind. Against one from before the checkpoint, this device's own past would look like news. Once it
 * stays like that, the storage was really set back.
 */
function isOutdated(files: readonly SyncFileEntry[], checkpoint: string, state: SyncState | undefined): boolean {
  const { appearedAt = '', agreedAt = 0 } = state?.checkpoint === checkpoint ? state : {};
  if (files.length === 0 || Date.now() - agreedAt > LONGEST_LAG_MS) return false;
  return files.every(({ revision, modifiedTime = '' }) => revision !== checkpoint && modifiedTime < appearedAt);
}

const LONGEST_LAG_MS = 600_000;

class SyncCycle {
  private readonly begunAt = Date.now();

  constructor(
    private readonly access: CloudAccess,
    private readonly hints: SyncHints,
    private readonly given: VaultSnapshot,
    private readonly device: DeviceContent,
    private readonly states: CloudStates,
    private readonly headEntries: readonly SyncFileEntry[],
  ) {}

  async run(answer: SyncAnswer | undefined): Promise<SyncResult> {
    const headIds = this.headEntries.map(({ revision }) => revision);
    if (answer) await this.assertSameReview(answer.plan, headIds);
    const heads = await this.states.readHeads(this.headEntries);
    let merged = await this.states.merge(heads);
    const conflicts = await groupConflicts(merged.differences, this.device.content);
    if (answer) {
      merged = await this.states.merge(heads, chosenValues(answer, conflicts));
      if (merged.differences.length > 0) {
        throw new Error(text('The sync choices introduced another conflict. Refresh the review.'));
      }
    } else if (conflicts.length > 0) {
      return { kind: 'review', review: { basis: await syncBasis(this.given), heads: headIds, conflicts } };
    }
    return this.settle(merged.content, heads);
  }

  private async assertSameReview(plan: SyncReview, headIds: readonly string[]): Promise<void> {
    if (plan.heads.join() !== headIds.join() || plan.basis !== (await syncBasis(this.given))) throw reviewChanged();
  }

  /** Adopts what is there when this device adds nothing to it, and sends the merged content otherwise. */
  private async settle(content: SyncContent, heads: readonly CloudHead[]): Promise<SyncResult> {
    const [head] = heads;
    if (head && heads.length === 1 && holdsTheSame(content, head.content)) {
      const { revision } = head.entry;
      const isOwn = content === this.device.content;
      if (isOwn && revision === this.hints.state?.checkpoint) return { kind: 'unchanged', checkpoint: revision };
      const snapshot = await this.snapshotOf(isOwn ? content : head.content);
      // A storage that was emptied lost the receipts, too, and whoever came back first may only have known their names.
      if (!this.states.hasCheckpoint) await sendReceipts(this.access, this.device, receiptRefsOf(snapshot).keys());
      return this.finish(snapshot, head.content, revision);
    }
    const snapshot = await this.snapshotOf(content);
    const beforeItAppears = (sent: SentRevision) => this.keepSent(sent);
    const revision = await sendRevision(this.access, this.device, { snapshot, content, heads, beforeItAppears });
    return this.finish(snapshot, content, revision);
  }

  private async snapshotOf(content: SyncContent): Promise<VaultSnapshot> {
    const { snapshot } = this.device;
    if (content === this.device.content) return snapshot;
    return checkedSnapshot(await snapshotWithChanges(snapshot, content.changes), snapshot);
  }

  private async keepSent(revision: SentRevision): Promise<void> {
    // A device that slept meanwhile would build on what others have removed since.
    if (Date.now() - this.begunAt > LONGEST_CYCLE_MS) throw overtaken();
    const { sent = [], keepSent } = this.hints;
    await keepSent?.([...sent, revision].slice(-MAX_SENT));
  }

  private async finish(snapshot: VaultSnapshot, agreed: SyncContent, checkpoint: string): Promise<SyncResult> {
    const { storage, header, dataKey, options } = this.access;
    const { files, orphans } = await listSyncHistory(storage, header.vaultId, dataKey, options);
    const [head, ...others] = syncHeads(files);
    if (head?.revision !== checkpoint || others.length > 0) throw overtaken();
    const removed = await pruneSyncHistory(storage, header.vaultId, files, options, undefined, orphans);
    if (removed > 0) await this.collectReceipts(snapshot);
    const { device, given } = this;
    return {
      kind: 'complete',
      snapshot: snapshot === device.snapshot ? given : await withReceiptData(snapshot, device.receipts),
      checkpoint,
      lastSyncedAt: new Date().toISOString(),
      agreed: await this.agreement(agreed, head),
    };
  }

  /** Also keeps the receipts of what has just changed or gone: a deletion can still be undone. */
  private async collectReceipts(snapshot: VaultSnapshot): Promise<void> {
    const { storage, header, dataKey, options } = this.access;
    const { agreed, snapshot: own } = this.device;
    const earlier = await snapshotWithChanges(own, agreed.changes);
    const live = [snapshot, own, earlier].flatMap((each) => [...receiptRefsOf(each).keys()]);
    const tags = new Set(live.map((sha256) => receiptTag(dataKey, header.vaultId, sha256)));
    try {
      await collectReceipts(storage, header.vaultId, tags, options);
    } catch (error) {
      if (options.signal?.aborted) throw error; // otherwise a later cycle cleans up
    }
  }

  private async agreement(content: SyncContent, head: SyncFileEntry): Promise<SyncAgreement> {
    const before = this.hints.state?.prints;
    const set: [SyncUnitKey, UnitPrint, SyncValue][] = [];
    const remove: SyncUnitKey[] = [];
    const pace = createPacer();
    await giveTurn(); // after the last large part was sent
    const changed = new Set([...content.changes.keys(), ...this.device.agreed.changes.keys()]);
    const units = before ? [...changed].map((key) => [key, content.get(key)] as const) : content.units();
    for (const [key, value] of units) {
      await pace();
      const print = value && unitPrint(value);
      if (print === before?.get(key)) continue;
      if (value && print) set.push([key, print, value]);
      else remove.push(key);
    }
    const { revision: checkpoint, modifiedTime } = head;
    return { checkpoint, replace: !before, set, remove, ...(modifiedTime && { appearedAt: modifiedTime }) };
  }
}

const LONGEST_CYCLE_MS = 6 * 3_600_000;
/** Answers that got lost on the way, one cycle after another. */
const MAX_SENT = 8;

function overtaken(): Error {
  return new SyncOvertakenError(text('Another device changed the cloud copy during sync. Sync again to reconcile it.'));
}

/** The revision of a record decides against deletions, so it counts. That of a wallet only says that something changed. */
function holdsTheSame(first: SyncContent, second: SyncContent): boolean {
  for (const key of new Set([...first.changes.keys(), ...second.changes.keys()])) {
    const [here, there] = [first.get(key), second.get(key)];
    if (here === there) continue;
    if (!sameForSync(here, there)) return false;
    if (!isFrameKey(key) && revisionOf(here) !== revisionOf(there)) return false;
  }
  return true;
}
