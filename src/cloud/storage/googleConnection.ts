import type { GoogleConnection } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import { CloudRequestError } from './cloudErrors';
import { DRIVE_ADDRESS } from './googleAddresses';
import { ACCOUNT_UNKNOWN, RECONNECT_GOOGLE } from './googleMessages';
import { requestCloudText } from './requestCloud';
import type { CloudRequestOptions } from './storageTypes';

/** The longest answer about an account or a token. */
export const MAX_GOOGLE_ANSWER_BYTES = 65_536;

const MAX_PERMISSION_ID = 256;
/** For a token whose end nobody told. They are good for an hour. */
const ASSUMED_MS = 45 * 60_000;

export function reconnectGoogle(): CloudRequestError {
  return new CloudRequestError('authorization', RECONNECT_GOOGLE);
}

/** Whether both are the same sign-in, whatever tokens it has had since. */
export function sameGoogleAuthorization(one: GoogleConnection | undefined, other: GoogleConnection): boolean {
  return (
    one !== undefined &&
    one.subject === other.subject &&
    one.connectedAt === other.connectedAt &&
    one.oauthClientId === other.oauthClientId &&
    one.authorization === other.authorization &&
    one.authorizationId === other.authorizationId
  );
}

/** Whether there is a way to a new token without the person. */
export function canRenew({ authorization, authorizationId, refreshToken }: GoogleConnection): boolean {
  if (authorization === 'server') return Boolean(authorizationId);
  return authorization === 'android' || Boolean(refreshToken);
}

/** Asks Drive whose token it is. */
export async function googleConnectionFromAccessToken(
  accessToken: string,
  oauthClientId: string,
  options: CloudRequestOptions = {},
): Promise<GoogleConnection> {
  if (!accessToken) throw new Error(text('Google did not return a Drive access token.'));
  const url = `${DRIVE_ADDRESS}about?fields=user(permissionId)`;
  const answer = await requestCloudText(url, accessToken, MAX_GOOGLE_ANSWER_BYTES, {}, options);
  const now = Date.now();
  return {
    provider: 'google',
    subject: `drive:${permissionId(answer)}`,
    accessToken,
    oauthClientId,
    expiresAt: now + ASSUMED_MS,
    connectedAt: new Date(now).toISOString(),
  };
}

function permissionId(answer: string): string {
  try {
    const id: unknown = JSON.parse(answer).user.permissionId;
    if (typeof id === 'string' && id !== '' && id.length <= MAX_PERMISSION_ID) return id;
  } catch {
    // No answer about an account, which says the same as one without an account.
  }
  throw new Error(ACCOUNT_UNKNOWN);
}
