import type { CloudProvider } from '../../ledger/cloudTypes';

/** An object in the person's cloud storage. */
export interface CloudFile {
  readonly id: string;
  readonly name: string;
  /** ISO 8601, by the clock of the storage. */
  readonly modifiedTime?: string;
  /** Bytes, in decimal digits. */
  readonly size?: string;
  /** A short text beside the object, which a listing tells without a download. */
  readonly description?: string;
}

export interface CloudRequestOptions {
  readonly signal?: AbortSignal | undefined;
  readonly timeoutMs?: number | undefined;
}

export interface TokenOptions extends CloudRequestOptions {
  /** The provider no longer takes it, however long it should have been good for. */
  readonly refusedToken?: string;
}

/** The folder that a provider keeps for Quonda alone, whichever provider it is. */
export interface CloudStorage {
  readonly provider: CloudProvider;
  readonly account: string;
  /** The newest first. The prefix is a rough filter: every caller looks at the names itself. */
  list(prefix: string, options: CloudRequestOptions): Promise<readonly CloudFile[]>;
  upload(
    name: string,
    bytes: Uint8Array,
    description: string | undefined,
    options: CloudRequestOptions,
  ): Promise<CloudFile>;
  download(file: Pick<CloudFile, 'id' | 'name' | 'size'>, options: CloudRequestOptions): Promise<Uint8Array>;
  /** Refuses the newest backup of a vault. */
  removeBackup(file: CloudFile, options: CloudRequestOptions): Promise<void>;
  removeSyncRevision(file: Pick<CloudFile, 'id' | 'name'>, options: CloudRequestOptions): Promise<void>;
  removeReceipt(file: CloudFile, options: CloudRequestOptions): Promise<void>;
}
