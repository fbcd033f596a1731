const MESSAGES = {
  device: 'This device is out of storage. Your wallet is safe; free up space to keep syncing.',
  google:
    'Google Drive storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.',
  icloud: 'iCloud storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.',
};

/** There is no room left at `place`. */
export class StorageFullError extends Error {
  override readonly name = 'StorageFullError';

  constructor(readonly place: keyof typeof MESSAGES) {
    super(MESSAGES[place]);
  }
}

/** What the browser, the database and the file system say when a device is full. */
const DEVICE_FULL = /QuotaExceededError|SQLITE_FULL|database or disk is full|ENOSPC|not enough space/i;

/** The error as a `StorageFullError` when it tells of full storage, else nothing. */
export function storageFull(error: unknown): StorageFullError | undefined {
  if (error instanceof StorageFullError) return error;
  const { name = '', code = '', message = '' } = (error ?? {}) as { name?: string; code?: unknown; message?: string };
  if (code === 'E_ICLOUD_FULL') return new StorageFullError('icloud');
  const full = code === 'E_DEVICE_FULL' || DEVICE_FULL.test(`${name} ${code} ${message}`);
  return full ? new StorageFullError('device') : undefined;
}
