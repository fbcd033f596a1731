/** The app's folder in the iCloud Drive of one account, where an object is found by its name. */
export interface ICloudStore {
  account(): Promise<string>;
  /** The newest first. */
  list(account: string, prefix: string): Promise<readonly ICloudObject[]>;
  /** Fails with the code "E_ICLOUD_FULL" when the account has no room. */
  write(account: string, name: string, bytes: Uint8Array, description?: string): Promise<ICloudObject>;
  read(account: string, name: string): Promise<Uint8Array>;
  /** Succeeds also for an object that is gone. */
  remove(account: string, name: string): Promise<void>;
}

export interface ICloudObject {
  readonly name: string;
  /** ISO 8601. */
  readonly modifiedTime?: string;
  /** Bytes, in decimal digits. */
  readonly size?: string;
  readonly description?: string;
}

/** None in this build: it takes an entitlement and a container of whoever publishes the app. */
export const icloudStore = undefined as ICloudStore | undefined;
