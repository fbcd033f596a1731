import { text } from '../../localization/translate';

export type CloudFailure = 'cancelled' | 'network' | 'timeout' | 'authorization' | 'provider' | 'size';

/** A request to the cloud that came to nothing. Its message is what the person reads; callers look at `kind` alone. */
export class CloudRequestError extends Error {
  override readonly name = 'CloudRequestError';

  constructor(
    readonly kind: CloudFailure,
    message: string,
    options?: ErrorOptions,
  ) {
    super(message, options);
  }
}

export type FullPlace = 'device' | 'google' | 'icloud';

const FULL: Readonly<Record<FullPlace, string>> = {
  device: text('This device is out of storage. Your wallet is safe; free up space to keep syncing.'),
  google: text(
    'Google Drive storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.',
  ),
  icloud: text(
    'iCloud storage is full. Your wallet stays on this device; free up space to keep syncing and backing up.',
  ),
};

export class StorageFullError extends Error {
  override readonly name = 'StorageFullError';

  constructor(
    readonly place: FullPlace,
    options?: ErrorOptions,
  ) {
    super(FULL[place], options);
  }
}

export function cloudCancelled(): CloudRequestError {
  return new CloudRequestError('cancelled', text('Cloud operation cancelled.'));
}

export function cloudFileTooLarge(): CloudRequestError {
  return new CloudRequestError('size', text('The cloud file exceeds the supported size.'));
}
