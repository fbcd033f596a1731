/*
 * Gets a Google connection from the phone's own sign-in. The entry point checks that the build
 * supports it and makes a request id; the second function asks the module for a token, has Google
 * confirm whose it is, and builds the connection. Cancellation is checked around the slow steps
 * and passed on to the phone, and the module's error codes become the errors that the rest of the
 * cloud code understands.
 */
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { secureRandomUUID } from '../../platform/crypto';
import { googleClientIds } from '../../platform/googleClientIds';
import { findGoogleModule } from '../../platform/googleModule';
import type { GoogleFailure, GoogleModule } from '../../platform/googleModuleContract';
import { CloudRequestError, cloudCancelled, isRefusedToken } from './cloudErrors';
import { googleConnectionFromAccessToken, reconnectGoogle } from './googleConnection';
import { ACCOUNT_CHANGED, GOOGLE_FAILED, GOOGLE_UNAVAILABLE } from './googleMessages';
import { INTERRUPTED } from './requestCloud';
import type { TokenOptions } from './storageTypes';

/** Android's own sign-in, where whoever publishes the app has registered it with Google. */
export function androidSignIn(): GoogleModule | undefined {
  return googleClientIds.androidClientId ? findGoogleModule() : undefined;
}

/** Signs in with an account of the phone. Without `interactive` it renews a connection and shows nothing. */
export async function authorizeAndroidGoogle(
  interactive: boolean,
  existing?: GoogleConnection,
  options: TokenOptions = {},
): Promise<GoogleConnection> {
  if (options.signal?.aborted) throw cloudCancelled();
  const google = androidSignIn();
  if (!google) throw new Error(GOOGLE_UNAVAILABLE);
  // A silent renewal needs a connection to renew; without one, only signing in anew helps.
  if (!interactive && !existing) throw reconnectGoogle();
  const { androidClientId } = googleClientIds;
  return androidGoogleConnection(google, secureRandomUUID(), androidClientId, interactive, existing, options);
}

export async function androidGoogleConnection(
  google: GoogleModule,
  requestId: string,
  clientId: string,
  interactive: boolean,
  existing: GoogleConnection | undefined,
  options: TokenOptions,
): Promise<GoogleConnection> {
  const { signal, refusedToken } = options;
  const assertActive = () => {
    if (signal?.aborted) throw cloudCancelled();
  };
  const authorize = async (mayShow: boolean) => {
    assertActive();
    const accessToken = await google.authorize(requestId, null, mayShow).catch(failReadably);
    // The phone may still deliver a token after an abort, and it must not be used then.
    assertActive();
    return accessToken;
  };
  const clearToken = (accessToken: string) => google.clearToken(requestId, accessToken).catch(failReadably);
  // A failed cancellation is ignored, since the caller already gets its own cancelled error.
  const cancel = () => void google.cancel(requestId).catch(() => undefined);
  signal?.addEventListener('abort', cancel, { once: true });
  try {
    if (refusedToken) await clearToken(refusedToken); // or the phone would give it again
    const accessToken = await authorize(interactive);
    // Returns the same object, not a copy: `GoogleAuthorization` compares by identity and skips
    // the save.
    if (existing?.accessToken === accessToken) return existing;
    const confirmed = await googleConnectionFromAccessToken(accessToken, clientId, options).catch(async (error) => {
      // Only a refused token earns a second try, and only one: it is cleared, a new one is fetched
      // without showing anything, and a further refusal goes to the caller.
      if (!isRefusedToken(error)) throw error;
      assertActive();
      await clearToken(accessToken);
      return googleConnectionFromAccessToken(await authorize(false), clientId, options);
    });
    assertActive();
    // The phone may answer with another account's token, which must not slip into a connection
    // made for the first.
    if (existing && existing.subject !== confirmed.subject) throw new Error(ACCOUNT_CHANGED);
    const { expiresAt: _, ...connection } = confirmed; // the phone keeps it to itself
    // A renewal keeps the day of the first connection.
    return { ...connection, authorization: 'android', connectedAt: existing?.connectedAt ?? connection.connectedAt };
  } finally {
    // Otherwise a later abort of the same signal would cancel a request that is already over.
    signal?.removeEventListener('abort', cancel);
  }
}

function failReadably(error: unknown): never {
  switch ((error as { code?: GoogleFailure } | undefined)?.code) {
    case 'E_GOOGLE_CANCELLED':
      throw cloudCancelled();
    case 'E_GOOGLE_SIGN_IN':
      throw reconnectGoogle();
    case 'E_GOOGLE_NETWORK':
      throw new CloudRequestError('network', INTERRUPTED, { cause: error });
    case 'E_GOOGLE_FAILED':
      throw new Error(GOOGLE_FAILED, { cause: error });
    default:
      // Errors with other codes, or none, pass through unchanged.
      throw error;
  }
}
