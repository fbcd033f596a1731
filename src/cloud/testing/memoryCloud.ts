import type { CloudProvider } from '../../ledger/cloudTypes';
import { assertBackupRemovable } from '../storage/backupFiles';
import { CloudRequestError, cloudCancelled } from '../storage/cloudErrors';
import type { CloudFile, CloudRequestOptions, CloudStorage } from '../storage/storageTypes';

export interface CloudRequest {
  readonly kind: 'list' | 'upload' | 'download' | 'remove';
  /** The object's name, or the prefix of a listing. */
  readonly name: string;
  readonly bytes: number;
}

export type CloudObject = CloudFile & { readonly bytes: Uint8Array };

/** The cloud folder of one account, for several devices, with whatever can go wrong on the way to it. */
export class MemoryCloud {
  readonly objects = new Map<string, CloudObject>();
  /** Every request that has reached the folder. */
  readonly log: CloudRequest[] = [];
  now: () => number = Date.now;
  private created = 0;

  /**
   * The folder as one device sees it. `beforeRequest` can hold a request back or refuse it, `afterRequest` can lose the
   * answer of one that was carried out.
   */
  storage({
    provider = 'google',
    account = 'drive:1',
    beforeRequest,
    afterRequest,
  }: {
    readonly provider?: CloudProvider;
    readonly account?: string;
    readonly beforeRequest?: (request: CloudRequest) => unknown;
    readonly afterRequest?: (request: CloudRequest) => unknown;
  } = {}): CloudStorage {
    const send = async <Answer>(request: CloudRequest, { signal }: CloudRequestOptions, answer: () => Answer) => {
      if (signal?.aborted) throw cloudCancelled();
      await beforeRequest?.(request);
      if (signal?.aborted) throw cloudCancelled();
      this.log.push(request);
      const answered = answer();
      await afterRequest?.(request);
      if (signal?.aborted) throw cloudCancelled();
      return answered;
    };
    const remove = (file: Pick<CloudFile, 'id' | 'name'>, options: CloudRequestOptions) =>
      send({ kind: 'remove', name: file.name, bytes: 0 }, options, () => {
        this.objects.delete(file.id);
      });
    const storage: CloudStorage = {
      provider,
      account,
      list: (prefix, options) => send({ kind: 'list', name: prefix, bytes: 0 }, options, () => this.listed(prefix)),
      upload: (name, bytes, description, options) =>
        send({ kind: 'upload', name, bytes: bytes.length }, options, () => this.add(name, bytes, description)),
      download: (file, options) =>
        send({ kind: 'download', name: file.name, bytes: 0 }, options, () => {
          const found = this.objects.get(file.id);
          if (!found) throw new CloudRequestError('missing', 'It is gone.');
          return found.bytes.slice();
        }),
      removeBackup: async (file, options) => {
        await assertBackupRemovable(storage, file, options);
        await remove(file, options);
      },
      removeSyncRevision: remove,
      removeReceipt: remove,
    };
    return storage;
  }

  add(name: string, bytes: Uint8Array, description?: string): CloudFile {
    this.created += 1;
    const file: CloudFile = {
      id: `object-${this.created}`,
      name,
      modifiedTime: new Date(this.now()).toISOString(),
      size: String(bytes.length),
      ...(description !== undefined && { description }),
    };
    this.objects.set(file.id, { ...file, bytes });
    return file;
  }

  private listed(prefix: string): readonly CloudFile[] {
    const found = [...this.objects.values()].filter(({ name }) => name.startsWith(prefix)).reverse();
    const time = ({ modifiedTime = '' }: CloudFile) => modifiedTime;
    return found
      .map(({ bytes: _, ...file }) => file)
      .sort((a, b) => (time(a) < time(b) ? 1 : time(a) > time(b) ? -1 : 0));
  }
}
