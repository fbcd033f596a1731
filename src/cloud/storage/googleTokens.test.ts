import { afterEach, expect, test, vi } from 'vitest';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { GOOGLE_DRIVE_APPDATA_SCOPE } from './googleAddresses';
import { exchangeGoogleAuthorizationCode, refreshGoogleAuthorization } from './googleTokens';

const CONNECTION: GoogleConnection = {
  provider: 'google',
  subject: 'drive:one',
  accessToken: 'old',
  oauthClientId: 'client',
  connectedAt: '2026-01-01T00:00:00.000Z',
  refreshToken: 'lasting',
};
const TOKENS = { access_token: 'new', expires_in: 3600, token_type: 'Bearer' };
const INVALID = 'Google did not return a valid authorization response.';

afterEach(() => vi.unstubAllGlobals());

test.each<[string, unknown, object | string]>([
  ['new tokens', TOKENS, { accessToken: 'new', refreshToken: 'lasting' }],
  ['another lasting token', { ...TOKENS, refresh_token: 'next' }, { refreshToken: 'next' }],
  ['a token for a day', { ...TOKENS, expires_in: 86_400 }, { accessToken: 'new' }],
  ['a token for a minute', { ...TOKENS, expires_in: 60 }, INVALID],
  ['a token that is too long', { ...TOKENS, access_token: 'x'.repeat(16_385) }, INVALID],
  ['another kind of token', { ...TOKENS, token_type: 'bearer' }, INVALID],
  ['a list', [], INVALID],
  ['a withdrawn grant', { error: 'invalid_grant' }, 'Google authorization expired.'],
  ['another error', { error: 'invalid_client' }, 'Google authorization could not be renewed.'],
])('Google answers with %s', async (_, answer, outcome) => {
  vi.stubGlobal('fetch', async () => Response.json(answer, { status: typeof outcome === 'string' ? 400 : 200 }));
  const renewed = refreshGoogleAuthorization(CONNECTION);
  if (typeof outcome === 'string') await expect(renewed).rejects.toThrow(outcome);
  else expect(await renewed).toMatchObject({ subject: 'drive:one', ...outcome });
});

test.each([
  ['the right to the hidden folder', { scope: `openid ${GOOGLE_DRIVE_APPDATA_SCOPE}`, refresh_token: 'lasting' }, true],
  ['another right', { scope: 'openid', refresh_token: 'lasting' }, false],
  ['no lasting token', { scope: GOOGLE_DRIVE_APPDATA_SCOPE }, false],
])('a code brings %s', async (_, fields, isEnough) => {
  vi.stubGlobal('fetch', async (url: string) =>
    Response.json(url.endsWith('/token') ? { ...TOKENS, ...fields } : { user: { permissionId: 'one' } }),
  );
  const code = { code: 'code', codeVerifier: 'verifier', redirectUri: 'quonda:/', clientId: 'client' };
  const connection = exchangeGoogleAuthorizationCode(code);
  if (isEnough) expect(await connection).toMatchObject({ subject: 'drive:one', refreshToken: 'lasting' });
  else await expect(connection).rejects.toThrow(INVALID);
});
