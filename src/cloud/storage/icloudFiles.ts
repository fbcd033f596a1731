/** Objects in iCloud Drive. Their names, without the ending, serve as ids. */
import { MAX_BACKUP_BYTES } from '../../ledger/limits';
import { text } from '../../localization/translate';
import { type ICloudObject, type ICloudStore, icloudStore } from '../../platform/icloudStore';
import { cloudFileTooLarge } from './cloudErrors';
import { assertBackupName, assertReceiptName, assertSyncName } from './objectNames';
import type { CloudFile, CloudRequestOptions } from './storageTypes';

type ICloudFile = Pick<CloudFile, 'name' | 'size'>;

export const supportsICloud = icloudStore !== undefined;

/** Gives the device's iCloud account. */
export async function connectICloud(): Promise<string> {
  return requiredStore().account();
}

export const listICloudFiles = (account: string, prefix: string, options: CloudRequestOptions = {}) =>
  cancellable(options, async () => (await requiredStore().list(account, prefix)).map(withId));

export const uploadICloudFile = (
  account: string,
  name: string,
  bytes: Uint8Array,
  description?: string,
  options: CloudRequestOptions = {},
) =>
  cancellable(options, async () => {
    if (bytes.length > MAX_BACKUP_BYTES) throw cloudFileTooLarge();
    return withId(await requiredStore().write(account, name, bytes, description));
  });

export const downloadICloudFile = (account: string, { name, size }: ICloudFile, options: CloudRequestOptions = {}) =>
  cancellable(options, async () => {
    if (Number(size) > MAX_BACKUP_BYTES) throw cloudFileTooLarge();
    return requiredStore().read(account, name);
  });

export const deleteICloudBackup = removing(assertBackupName);
export const deleteICloudSyncRevision = removing(assertSyncName);
export const deleteICloudReceipt = removing(assertReceiptName);

function removing(assertName: (name: string) => void) {
  return (account: string, { name }: ICloudFile, options: CloudRequestOptions = {}) =>
    cancellable(options, async () => {
      assertName(name);
      await requiredStore().remove(account, name);
    });
}

function requiredStore(): ICloudStore {
  if (!icloudStore) throw new Error(text('Direct iCloud requires an Apple build with iCloud enabled.'));
  return icloudStore;
}

function withId(object: ICloudObject): CloudFile {
  return { ...object, id: object.name.replace(/\.quonda$/, '') };
}

/** The store can't be interrupted. What it did after a cancellation counts for nothing. */
async function cancellable<T>({ signal }: CloudRequestOptions, work: () => Promise<T>): Promise<T> {
  if (signal?.aborted) throw new Error(text('Cloud operation cancelled.'));
  const result = await work();
  if (signal?.aborted) {
    throw new Error(text('Cloud operation cancelled. Check versions before retrying an upload.'));
  }
  return result;
}
