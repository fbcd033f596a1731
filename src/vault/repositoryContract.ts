import type { VaultSnapshot } from '../ledger/types';
import type { DataKey, VaultHeader } from './keys';

/** The only way to the stored vault: an encrypted database on phones, sealed records in the browser. */
export interface VaultRepository {
  /** Fetches the file that `load`, `save` and `replace` need, before a browser can lose its server. */
  prepare(): Promise<unknown>;
  /** Reads what can be read before the key is known, for the `load` that follows. Callers may repeat it. */
  readAhead(): Promise<void>;
  /** Opens the vault for an unlock. Nothing when none is stored. An unlock that fails later must `close` it again. */
  load(dataKey: DataKey, header: VaultHeader): Promise<VaultSnapshot | undefined>;
  /** All or nothing. Writes only what changed, and nothing at all once the vault has been closed. */
  save(dataKey: DataKey, header: VaultHeader, snapshot: VaultSnapshot): Promise<void>;
  /**
   * Stores another vault in place of the present one, which is kept for a rollback until the replacement is final.
   * Where a vault is at stake, `markReplacement` comes first.
   */
  replace(dataKey: DataKey, header: VaultHeader, snapshot: VaultSnapshot): Promise<void>;
  /** Removes what the last replacement kept. */
  finalizeReplacement(): Promise<void>;
  /** Brings back the vault that an unfinished replacement put aside, if it had come that far. */
  rollbackReplacement(): Promise<void>;
  close(): Promise<void>;
  delete(): Promise<void>;
  /** Fails when storage cannot be read: "no" would have the vault's header removed. */
  exists(): Promise<boolean>;
}
