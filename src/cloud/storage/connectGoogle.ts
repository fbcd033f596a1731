import type { GoogleConnection } from '../../ledger/cloudTypes';
import { withLockHeld } from '../../platform/lockHold';
import { authorizeAndroidGoogle } from './androidGoogle';
import type { CloudRequestOptions } from './storageTypes';

/** Lets the person sign in to Google. Call it right in the press of a button, or a browser opens no window. */
export function connectGoogle(options: CloudRequestOptions = {}): Promise<GoogleConnection> {
  return withLockHeld(() => authorizeAndroidGoogle(true, undefined, options));
}
