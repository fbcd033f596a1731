/** What this device and the cloud last agreed on, kept with the vault. */
import { isRecord } from '../../ledger/recordFields';
import { createPacer } from '../../platform/pacer';
import type { DataKey, VaultHeader } from '../../vault/keys';
import { loadSyncStateRows, loadSyncStateValues, saveSyncStateRows } from '../../vault/syncState';
import type { SyncDelta, SyncUnitKey, SyncValue, UnitPrint } from '../../vault/syncUnits';
import { readVaultNote, removeVaultNote, writeVaultNote } from '../../vault/vaultNotes';

export type SyncPrints = ReadonlyMap<SyncUnitKey, UnitPrint>;
type SyncValues = (keys: readonly SyncUnitKey[]) => Promise<ReadonlyMap<SyncUnitKey, SyncValue>>;

export interface SyncState {
  /** The revision that holds it. */
  readonly checkpoint: string;
  readonly prints: SyncPrints;
  readonly values: SyncValues;
  /** Known until the app ends: when the revision appeared, by the clock of the storage, and when it was agreed, in ms. */
  readonly appearedAt?: string;
  readonly agreedAt?: number;
}

/** How the agreed state changes once a cycle is complete. */
export interface SyncAgreement {
  readonly checkpoint: string;
  /** There was no state before, so `set` holds all of it. */
  readonly replace: boolean;
  readonly set: readonly (readonly [key: SyncUnitKey, print: UnitPrint, value: SyncValue])[];
  readonly remove: readonly SyncUnitKey[];
  /** By the clock of the storage. */
  readonly appearedAt?: string;
}

/**
 * A revision that was sent without an answer to it, and what leads from it back to what this device had itself. It must
 * not meet its own changes as those of another device.
 */
export interface SentRevision extends SyncDelta {
  readonly revision: string;
}

const VERSION = 2;

export function nextSyncState(
  previous: SyncState | undefined,
  { checkpoint, replace, set, remove, appearedAt }: SyncAgreement,
  values: SyncValues,
): SyncState {
  const prints = new Map(replace ? [] : previous?.prints);
  for (const key of remove) prints.delete(key);
  for (const [key, print] of set) prints.set(key, print);
  return { checkpoint, prints, values, ...(appearedAt && { appearedAt, agreedAt: Date.now() }) };
}

/** Nothing when none is stored or it cannot be read: synchronisation then compares everything. */
export async function loadSyncState(dataKey: DataKey, header: VaultHeader): Promise<SyncState | undefined> {
  const rows = await loadSyncStateRows(dataKey, header);
  const meta = parsed(rows?.meta);
  if (!rows || !isRecord(meta) || meta.version !== VERSION || meta.vaultId !== header.vaultId) return undefined;
  if (typeof meta.checkpoint !== 'string') return undefined;
  const prints = new Map(rows.prints as [SyncUnitKey, UnitPrint][]);
  return { checkpoint: meta.checkpoint, prints, values: syncStateValues(dataKey, header) };
}

export async function saveSyncState(dataKey: DataKey, header: VaultHeader, agreed: SyncAgreement): Promise<void> {
  const { checkpoint, replace, remove } = agreed;
  const meta = JSON.stringify({ version: VERSION, vaultId: header.vaultId, checkpoint });
  const pace = createPacer();
  const set: [string, string, string][] = [];
  for (const [key, print, value] of agreed.set) {
    set.push([key, print, JSON.stringify(value)]);
    await pace();
  }
  await saveSyncStateRows(dataKey, header, { meta, replace, set, remove });
}

export function syncStateValues(dataKey: DataKey, header: VaultHeader): SyncValues {
  return async (keys) => {
    const stored = await loadSyncStateValues(dataKey, header, keys);
    return new Map(stored.map(([key, value]) => [key as SyncUnitKey, JSON.parse(value) as SyncValue]));
  };
}

/** Where a device keeps all this. */
export interface SyncStore {
  loadState(): Promise<SyncState | undefined>;
  saveState(agreed: SyncAgreement): Promise<void>;
  readonly values: SyncValues;
  /** The oldest first. They only count for the checkpoint that they were sent from. */
  loadSent(checkpoint: string | undefined): Promise<readonly SentRevision[]>;
  saveSent(checkpoint: string | undefined, revisions: readonly SentRevision[]): Promise<void>;
}

/** Beside the vault, as secret as it is. */
export function vaultSyncStore(dataKey: DataKey, header: VaultHeader): SyncStore {
  return {
    loadState: () => loadSyncState(dataKey, header),
    saveState: async (agreed) => {
      await saveSyncState(dataKey, header, agreed);
      await removeVaultNote(dataKey, header, 'sync-sent');
    },
    values: syncStateValues(dataKey, header),
    loadSent: async (checkpoint) => {
      const sent = parsed(await readVaultNote(dataKey, header, 'sync-sent')) as SentNote | undefined;
      return sent && sent.checkpoint === checkpoint ? sent.revisions : [];
    },
    saveSent: (checkpoint, revisions) =>
      writeVaultNote(dataKey, header, 'sync-sent', JSON.stringify({ checkpoint, revisions } satisfies SentNote)),
  };
}

interface SentNote {
  readonly checkpoint: string | undefined;
  readonly revisions: readonly SentRevision[];
}

function parsed(json: string | undefined): unknown {
  try {
    return json === undefined ? undefined : JSON.parse(json);
  } catch {
    return undefined;
  }
}
