import type { GoogleConnection } from '../../ledger/cloudTypes';
import { withLockHeld } from '../../platform/lockHold';
import { androidSignIn, authorizeAndroidGoogle } from './androidGoogle';
import type { CloudRequestOptions } from './storageTypes';

/** Whether there is a way to sign in at all. On iPhones there is none. */
export const offersGoogle = (): boolean => androidSignIn() !== undefined;

/** Lets the person sign in to Google. Call it right in the press of a button, or a browser opens no window. */
export function connectGoogle(options: CloudRequestOptions = {}): Promise<GoogleConnection> {
  return withLockHeld(() => authorizeAndroidGoogle(true, undefined, options));
}
