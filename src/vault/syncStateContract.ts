import type { DataKey, VaultHeader } from './keys';

/**
 * What synchronisation last agreed on with the cloud, kept with the vault: a record of its own and, for each unit, its
 * path, its print and its value. All of it is opaque text here.
 */
export interface SyncStateRows {
  /** Nothing when there is no record, or when it cannot be read: synchronisation then starts afresh. */
  loadSyncStateRows(
    dataKey: DataKey,
    header: VaultHeader,
  ): Promise<{ readonly meta: string; readonly prints: readonly [path: string, print: string][] } | undefined>;
  /** Paths that are not stored are missing from the result. */
  loadSyncStateValues(
    dataKey: DataKey,
    header: VaultHeader,
    paths: readonly string[],
  ): Promise<[path: string, value: string][]>;
  saveSyncStateRows(dataKey: DataKey, header: VaultHeader, change: SyncStateChange): Promise<void>;
}

export interface SyncStateChange {
  readonly meta: string;
  /** Drops every stored unit first. */
  readonly replace: boolean;
  readonly set: readonly (readonly [path: string, print: string, value: string])[];
  /** Removed before `set` is stored. */
  readonly remove: readonly string[];
}
