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

/** Google denies the account this, perhaps for good: a company or school can bar its own from apps such as this one. */
export class DeniedAccountError extends CloudRequestError {}

/** The token is no longer good, and another one may be. */
export function isRefusedToken(error: unknown): error is CloudRequestError {
  return error instanceof CloudRequestError && error.kind === 'authorization';
}

/** The account lets nobody in: until its owner signs in anew, or for good. */
export function isRefusedAccount(error: unknown): error is CloudRequestError {
  return isRefusedToken(error) || error instanceof DeniedAccountError;
}

export function cloudCancelled(): CloudRequestError {
  return new CloudRequestError('cancelled', text('Cloud operation cancelled.'));
}

export function cloudFileTooLarge(): CloudRequestError {
  return new CloudRequestError('size', text('The cloud file exceeds the supported size.'));
}
