import { text } from '../../localization/translate';

/** `missing`: the cloud no longer has the file. */
export type CloudFailure = 'cancelled' | 'network' | 'timeout' | 'authorization' | 'missing' | 'provider' | 'size';

/**
 * A request to the cloud that came to nothing. Its message is what the person reads; callers look at `kind` alone. Full
 * storage is a `StorageFullError` of the platform.
 */
export class CloudRequestError extends Error {
  override readonly name = 'CloudRequestError';
  /** The service was overloaded or out of order, and may answer the same request a little later. */
  readonly isPassing: boolean;

  constructor(
    readonly kind: CloudFailure,
    message: string,
    { isPassing = false, ...options }: ErrorOptions & { readonly isPassing?: boolean } = {},
  ) {
    super(message, options);
    this.isPassing = isPassing;
  }
}

/** The account lets nobody in any more, until its owner signs in anew. */
export function isRefusedAccount(error: unknown): error is CloudRequestError {
  return error instanceof CloudRequestError && error.kind === 'authorization';
}

export function cloudCancelled(): CloudRequestError {
  return new CloudRequestError('cancelled', text('Cloud operation cancelled.'));
}

export function cloudFileTooLarge(): CloudRequestError {
  return new CloudRequestError('size', text('The cloud file exceeds the supported size.'));
}
