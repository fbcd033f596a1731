import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { bytesToBase64 } from '../../platform/base64';
import { secureRandomBytes, secureRandomUUID } from '../../platform/crypto';
import { googleClientIds } from '../../platform/googleClientIds';
import { withLockHeld } from '../../platform/lockHold';
import { openSignIn, siteOrigin } from '../../platform/signIn';
import { cloudCancelled } from './cloudErrors';
import { GOOGLE_DRIVE_APPDATA_SCOPE } from './googleAddresses';
import { GOOGLE_RETURN_PATH, googleCallback, googleCallbackChannel } from './googleCallback';
import { GOOGLE_FAILED } from './googleMessages';
import { completeGoogleWebAuthorization, googleService, hasGoogleService } from './googleWebAuthorization';
import type { CloudRequestOptions } from './storageTypes';

/** Whether there is a way to sign in at all. */
export const offersGoogle = hasGoogleService;

/** Lets the person sign in to Google. Call it right in the press of a button, or a browser opens no window. */
export async function connectGoogle(options: CloudRequestOptions = {}): Promise<GoogleConnection> {
  const state = secureRandomUUID().replaceAll('-', '');
  const codeVerifier = base64Url(secureRandomBytes(32)); // proves to the service that whoever asked also comes back
  const query = new URLSearchParams({
    response_type: 'code',
    client_id: googleClientIds.webClientId,
    scope: GOOGLE_DRIVE_APPDATA_SCOPE,
    redirect_uri: `${siteOrigin}${GOOGLE_RETURN_PATH}`,
    state,
    code_challenge: base64Url(sha256(utf8ToBytes(codeVerifier))),
    code_challenge_method: 'S256',
  });
  const signIn = {
    url: `${googleService('authorize')}?${query}`,
    channel: googleCallbackChannel(state),
    isAnswer: (url: string) => googleCallback(url, state) !== undefined,
    signal: options.signal,
  };
  const returned = await withLockHeld(() => openSignIn(signIn));
  if (returned === undefined || options.signal?.aborted) throw cloudCancelled();
  const code = googleCallback(returned, state)?.code;
  if (!code) throw new Error(GOOGLE_FAILED);
  return completeGoogleWebAuthorization(code, state, codeVerifier, options);
}

function base64Url(bytes: Uint8Array): string {
  return bytesToBase64(bytes).replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
}
