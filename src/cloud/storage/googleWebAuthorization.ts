/**
 * The site's own sign-in service. It keeps what Google grants and hands out short-lived tokens, so that no lasting right
 * to somebody's files ever stands in a browser.
 */
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import { googleClientIds } from '../../platform/googleClientIds';
import { siteOrigin } from '../../platform/signIn';
import { CloudRequestError } from './cloudErrors';
import type { CloudRequest } from './cloudFetch';
import { MAX_GOOGLE_ANSWER_BYTES, reconnectGoogle, sameGoogleAuthorization } from './googleConnection';
import { ACCOUNT_CHANGED, GOOGLE_UNAVAILABLE, INVALID_AUTHORIZATION, NOT_RENEWED } from './googleMessages';
import { parsedAnswer } from './googleTokens';
import { requestCloudText } from './requestCloud';
import type { CloudRequestOptions } from './storageTypes';

const MAX_DISCONNECT_BYTES = 8192;
const AUTHORIZATION_ID = /^[\w-]{43}$/;
/**
 * Nothing is left of the sign-in: the service has forgotten it, perhaps because nobody used it for long, or the person
 * has taken the right back at Google.
 */
const ENDED: readonly unknown[] = ['unknown_authorization', 'invalid_grant'];

type Answer = Readonly<Record<string, unknown>>;

export function hasGoogleService(): boolean {
  return googleClientIds.webClientId !== '' && siteOrigin.startsWith('https:');
}

/** The service's address, or a failure where there is none. */
export function googleService(path: string): string {
  if (!hasGoogleService()) throw new Error(GOOGLE_UNAVAILABLE);
  return `${siteOrigin}/api/google/${path}`;
}

export async function renewGoogleWebAuthorization(
  connection: GoogleConnection,
  options: CloudRequestOptions = {},
): Promise<GoogleConnection> {
  const id = encodeURIComponent(connection.authorizationId ?? '');
  const renewed = serverConnection(await ask(`token?authorization_id=${id}`, {}, options));
  if (!sameGoogleAuthorization(connection, renewed)) throw new Error(ACCOUNT_CHANGED);
  return renewed;
}

/** Turns what a sign-in window came back with into a connection. */
export async function completeGoogleWebAuthorization(
  code: string,
  state: string,
  codeVerifier: string,
  options: CloudRequestOptions = {},
): Promise<GoogleConnection> {
  return serverConnection(await ask('exchange', posted({ code, state, codeVerifier }), options));
}

/** Has the service forget the sign-in, unless it has ended already. */
export async function disconnectGoogleWebAuthorization(
  authorizationId: string,
  options: CloudRequestOptions = {},
): Promise<void> {
  const answer = await ask('disconnect', posted({ authorizationId }), options, MAX_DISCONNECT_BYTES);
  if (answer.disconnected !== true && !ENDED.includes(answer.error)) {
    throw new Error(text('Could not save this change. Try it again.'));
  }
}

async function ask(
  path: string,
  request: CloudRequest,
  options: CloudRequestOptions,
  maxBytes = MAX_GOOGLE_ANSWER_BYTES,
): Promise<Answer> {
  const headers = { ...request.headers, Authorization: '', 'X-Quonda-Request': '1' };
  const sent = { ...request, headers, credentials: 'same-origin' } as const;
  return parsedAnswer(await requestCloudText(googleService(path), '', maxBytes, sent, options, [400, 409, 503]));
}

function posted(body: object): CloudRequest {
  return { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) };
}

const notNow = (message: string) => new CloudRequestError('provider', message, { isPassing: true });

function serverConnection(answer: Answer): GoogleConnection {
  if (answer.error === 'renewal_in_progress') {
    throw notNow(text('Google authorization is being renewed. Try again shortly.'));
  }
  if (ENDED.includes(answer.error)) throw reconnectGoogle();
  if (answer.error !== undefined) throw notNow(NOT_RENEWED);
  const { subject, accessToken, oauthClientId, expiresAt, connectedAt, authorizationId } = answer;
  const isValid =
    answer.provider === 'google' &&
    answer.authorization === 'server' &&
    answer.refreshToken === undefined &&
    typeof subject === 'string' &&
    /^drive:./.test(subject) &&
    typeof accessToken === 'string' &&
    accessToken !== '' &&
    oauthClientId === googleClientIds.webClientId &&
    typeof expiresAt === 'number' &&
    expiresAt > Date.now() &&
    typeof connectedAt === 'string' &&
    !Number.isNaN(Date.parse(connectedAt)) &&
    typeof authorizationId === 'string' &&
    AUTHORIZATION_ID.test(authorizationId);
  if (!isValid) throw new Error(INVALID_AUTHORIZATION);
  return {
    provider: 'google',
    subject,
    accessToken,
    oauthClientId,
    expiresAt,
    connectedAt,
    authorization: 'server',
    authorizationId,
  };
}
