import type { DataKey, VaultHeader } from '../../vault/keys';
import type { CloudRequestOptions, CloudStorage } from '../storage/storageTypes';

/** Where a cycle works, and with which key. */
export interface CloudAccess {
  readonly storage: CloudStorage;
  readonly header: VaultHeader;
  readonly dataKey: DataKey;
  readonly options: CloudRequestOptions;
}
