import type { GoogleConnection } from '../../ledger/cloudTypes';
import { isRecord } from '../../ledger/recordFields';
import { CloudRequestError } from './cloudErrors';
import { GOOGLE_DRIVE_APPDATA_SCOPE, GOOGLE_TOKEN_ADDRESS } from './googleAddresses';
import { googleConnectionFromAccessToken, MAX_GOOGLE_ANSWER_BYTES, reconnectGoogle } from './googleConnection';
import { INVALID_AUTHORIZATION, NOT_RENEWED } from './googleMessages';
import { requestCloudText } from './requestCloud';
import type { CloudRequestOptions } from './storageTypes';

const MAX_TOKEN = 16_384;
const MAX_SECONDS = 86_400;

/** Makes a connection that renews its tokens itself, from what a sign-in came back with. */
export async function exchangeGoogleAuthorizationCode(
  { code, codeVerifier, redirectUri, clientId }: AuthorizationCode,
  options: CloudRequestOptions = {},
): Promise<GoogleConnection> {
  const answer = await askForTokens(
    {
      client_id: clientId,
      code,
      code_verifier: codeVerifier,
      redirect_uri: redirectUri,
      grant_type: 'authorization_code',
    },
    options,
  );
  const scopes = typeof answer.scope === 'string' ? answer.scope.split(' ') : [];
  if (!answer.refresh_token || !scopes.includes(GOOGLE_DRIVE_APPDATA_SCOPE)) throw new Error(INVALID_AUTHORIZATION);
  const connection = await googleConnectionFromAccessToken(answer.access_token, clientId, options);
  return { ...connection, expiresAt: endOf(answer), refreshToken: answer.refresh_token };
}

interface AuthorizationCode {
  readonly code: string;
  readonly codeVerifier: string;
  readonly redirectUri: string;
  readonly clientId: string;
}

/** Has Google give a new token for a connection that holds a refresh token. */
export async function refreshGoogleAuthorization(
  connection: GoogleConnection,
  options: CloudRequestOptions = {},
): Promise<GoogleConnection> {
  const { refreshToken, oauthClientId } = connection;
  if (!refreshToken || !oauthClientId) throw reconnectGoogle();
  const form = { client_id: oauthClientId, refresh_token: refreshToken, grant_type: 'refresh_token' };
  const answer = await askForTokens(form, options);
  return {
    ...connection,
    accessToken: answer.access_token,
    expiresAt: endOf(answer),
    refreshToken: answer.refresh_token ?? refreshToken,
  };
}

async function askForTokens(form: Readonly<Record<string, string>>, options: CloudRequestOptions): Promise<Tokens> {
  const request = {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', Authorization: '' },
    body: new URLSearchParams(form).toString(),
  };
  const answer = parsedAnswer(
    await requestCloudText(GOOGLE_TOKEN_ADDRESS, '', MAX_GOOGLE_ANSWER_BYTES, request, options, [400]),
  );
  if (answer.error === 'invalid_grant') throw reconnectGoogle();
  if (answer.error !== undefined) throw new Error(NOT_RENEWED);
  if (!validTokens(answer)) throw new Error(INVALID_AUTHORIZATION);
  return answer;
}

const endOf = ({ expires_in }: Tokens) => Date.now() + expires_in * 1000;

/** An answer about an authorization: a JSON object, or a failure. */
export function parsedAnswer(answer: string): Readonly<Record<string, unknown>> {
  try {
    const value: unknown = JSON.parse(answer);
    if (isRecord(value)) return value;
  } catch {
    // Not even JSON: something else has answered in its place.
  }
  throw new CloudRequestError('provider', INVALID_AUTHORIZATION, { isPassing: true });
}

interface Tokens {
  readonly access_token: string;
  readonly expires_in: number;
  readonly refresh_token?: string;
  readonly scope?: unknown;
}

function validTokens(answer: Readonly<Record<string, unknown>>): answer is Readonly<Record<string, unknown>> & Tokens {
  const { access_token, expires_in, token_type, refresh_token } = answer;
  return (
    validToken(access_token) &&
    typeof expires_in === 'number' &&
    expires_in > 60 &&
    expires_in <= MAX_SECONDS &&
    token_type === 'Bearer' &&
    (refresh_token === undefined || validToken(refresh_token))
  );
}

function validToken(token: unknown): token is string {
  return typeof token === 'string' && token !== '' && token.length <= MAX_TOKEN;
}
