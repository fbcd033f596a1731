import type { ReceiptRef, VaultSnapshot } from '../../ledger/types';
import { secureRandomUUID } from '../../platform/crypto';
import { createPacer, giveTurn } from '../../platform/pacer';
import { type ReceiptTag, receiptRefsOf, receiptTag } from '../../vault/files/receiptObjects';
import { type SyncDelta, type SyncUnitKey, type SyncValue, unitPrint } from '../../vault/syncUnits';
import { uploadReceipts } from '../storage/receipts';
import type { CloudHead } from './CloudStates';
import type { CloudAccess } from './cloudAccess';
import type { DeviceContent } from './readDevice';
import { MAX_DELTA_DEPTH, type SyncRevision } from './revision';
import type { SyncContent } from './SyncContent';
import { uploadSyncRevision } from './syncFiles';
import type { SentRevision } from './syncState';

interface Sending {
  readonly snapshot: VaultSnapshot;
  readonly content: SyncContent;
  /** What it is built on. */
  readonly heads: readonly CloudHead[];
  /** Runs before the revision appears. It may still refuse. */
  readonly beforeItAppears: (sent: SentRevision) => Promise<void>;
}

/** Sends a state of the vault as a new revision, its receipts first, and answers with its id. */
export async function sendRevision(
  access: CloudAccess,
  device: DeviceContent,
  { snapshot, content, heads, beforeItAppears }: Sending,
): Promise<string> {
  const { storage, header, dataKey, options } = access;
  await sendReceipts(access, device, receiptRefsOf(snapshot).keys());
  const { revision, depth } = await builtOn(heads, content, device);
  await giveTurn(); // it can hold the whole vault
  await uploadSyncRevision(storage, header, dataKey, revision, depth, {
    ...options,
    beforeItAppears: () => beforeItAppears(wayBack(revision.id, content, device)),
  });
  // Until the revision appeared, another device may have cleaned up what only it refers to.
  const sent = revision.set.flatMap(([, value]) => receiptsOf(value).map(({ sha256 }) => sha256));
  await sendReceipts(access, device, sent);
  return revision.id;
}

const receiptsOf = (value: SyncValue) => (value as { readonly receipts?: readonly ReceiptRef[] }).receipts ?? [];

/** Sends those that this device holds and the cloud lacks. */
export async function sendReceipts(
  { storage, header, dataKey, options }: CloudAccess,
  device: DeviceContent,
  sha256s: Iterable<string>,
): Promise<void> {
  const held = new Map<ReceiptTag, string>();
  for (const sha256 of sha256s) {
    const data = device.receipts.get(sha256);
    if (data !== undefined) held.set(receiptTag(dataKey, header.vaultId, sha256), data);
  }
  await uploadReceipts(storage, header, dataKey, held, options);
}

/** A delta, as long as it and the way to the last full revision stay short. */
async function builtOn(
  heads: readonly CloudHead[],
  content: SyncContent,
  device: DeviceContent,
): Promise<{ readonly revision: SyncRevision; readonly depth: number }> {
  const common = { id: secureRandomUUID(), parents: heads.map(({ entry }) => entry.revision) };
  const [first] = heads;
  const depth = (first?.entry.depth ?? 0) + 1;
  if (first && depth <= MAX_DELTA_DEPTH) {
    const delta = await differencesFrom(heads, content);
    const isShort = 2 * (delta.set.length + delta.remove.length) <= device.prints.size;
    if (isShort) return { revision: { ...common, kind: 'delta', base: first.entry.revision, ...delta }, depth };
  }
  return { revision: { ...common, kind: 'full', set: [...content.units()], remove: [] }, depth: 0 };
}

/** What differs from any of the heads. */
async function differencesFrom(heads: readonly CloudHead[], content: SyncContent): Promise<SyncDelta> {
  const keys = new Set([content, ...heads.map((head) => head.content)].flatMap(({ changes }) => [...changes.keys()]));
  const set: [SyncUnitKey, SyncValue][] = [];
  const remove: SyncUnitKey[] = [];
  const pace = createPacer();
  for (const key of [...keys].sort()) {
    await pace();
    const value = content.get(key);
    if (heads.every((head) => hasSamePrint(head.content.get(key), value))) continue;
    if (value) set.push([key, value]);
    else remove.push(key);
  }
  return { set, remove };
}

function hasSamePrint(first: SyncValue | undefined, second: SyncValue | undefined): boolean {
  return first === second || (first !== undefined && second !== undefined && unitPrint(first) === unitPrint(second));
}

/** What leads from the revision back to what this device had itself. */
function wayBack(revision: string, content: SyncContent, device: DeviceContent): SentRevision {
  const own = [...content.changes.keys()].map((key) => [key, device.content.get(key)] as const);
  return {
    revision,
    set: own.filter((unit): unit is [SyncUnitKey, SyncValue] => unit[1] !== undefined),
    remove: own.flatMap(([key, value]) => (value === undefined ? [key] : [])),
  };
}
