import { createHash } from 'node:crypto';
import { beforeEach, expect, test, vi } from 'vitest';
import type { GoogleStandIn } from '../testing/googleStandIn';
import { startGoogleStandIn, TEST_SITE } from '../testing/startGoogleStandIn';
import { googleCallback } from './googleCallback';
import {
  completeGoogleWebAuthorization,
  disconnectGoogleWebAuthorization,
  googleService,
  renewGoogleWebAuthorization,
} from './googleWebAuthorization';

vi.mock(import('../../platform/signIn'), async (original) => ({ ...(await original()), siteOrigin: TEST_SITE }));
vi.mock(import('../../platform/googleClientIds'), () => ({
  googleClientIds: { iosClientId: '', androidClientId: '', webClientId: 'client' },
}));

const STATE = 'a'.repeat(32);
const RETURN = `${TEST_SITE}/oauth/google`;

let google: GoogleStandIn;

beforeEach(async () => {
  google = await startGoogleStandIn();
});

/** What the sign-in window comes back with. */
async function signedIn(verifier: string) {
  const query = new URLSearchParams({
    client_id: 'client',
    redirect_uri: RETURN,
    state: STATE,
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
  });
  const answer = await fetch(`${googleService('authorize')}?${query}`, { redirect: 'manual' });
  return googleCallback(answer.headers.get('location') ?? '', STATE);
}

test('a sign-in is exchanged, renewed and forgotten', async () => {
  const callback = await signedIn('verifier');
  const connection = await completeGoogleWebAuthorization(callback?.code ?? '', STATE, 'verifier');
  expect(connection).toMatchObject({ subject: 'drive:one', authorization: 'server', oauthClientId: 'client' });
  const renewed = await renewGoogleWebAuthorization(connection);
  expect(renewed).toEqual({ ...connection, accessToken: renewed.accessToken, expiresAt: renewed.expiresAt });
  expect(renewed.accessToken).not.toBe(connection.accessToken);

  const other = { ...connection, subject: 'drive:two' };
  await expect(renewGoogleWebAuthorization(other)).rejects.toThrow('The Google account changed.');
  const id = connection.authorizationId ?? '';
  await disconnectGoogleWebAuthorization(id);
  await disconnectGoogleWebAuthorization(id);
  await expect(renewGoogleWebAuthorization(connection)).rejects.toMatchObject({ kind: 'authorization' });
});

test('a sign-in whose right the person has taken back at Google is forgotten already', async () => {
  vi.stubGlobal('fetch', async () => new Response('{"error": "invalid_grant"}', { status: 400 }));
  await disconnectGoogleWebAuthorization('id');
});

test('only whoever began a sign-in can finish it, and a refusal brings no code', async () => {
  const callback = await signedIn('verifier');
  const stolen = completeGoogleWebAuthorization(callback?.code ?? '', STATE, 'another');
  await expect(stolen).rejects.toMatchObject({ kind: 'authorization' });
  google.account = undefined;
  expect(await signedIn('verifier')).toEqual({ state: STATE });
});

test.each([
  ['{"error": "renewal_in_progress"}', 'Google authorization is being renewed.'],
  ['{"error": "server_error"}', 'Google authorization could not be renewed.'],
  ['{"provider": "google"}', 'Google did not return a valid authorization response.'],
  ['<html>', 'Google did not return a valid authorization response.'],
])('the service answers %s', async (answer, message) => {
  vi.stubGlobal('fetch', async () => new Response(answer, { status: 503 }));
  await expect(completeGoogleWebAuthorization('code', STATE, 'verifier')).rejects.toThrow(message);
  await expect(disconnectGoogleWebAuthorization('id')).rejects.toThrow();
});

test.each([
  [`${RETURN}?state=${STATE}&code=abc&scope=drive`, { state: STATE, code: 'abc' }],
  [`${RETURN}?state=${STATE}&error=access_denied`, { state: STATE }],
  [`${RETURN}?state=${STATE}`, undefined],
  [`${RETURN}?state=${STATE}&code=abc&error=access_denied`, undefined],
  [`${RETURN}?state=${STATE}&state=${STATE}&code=abc`, undefined],
  [`${RETURN}?state=${'b'.repeat(32)}&code=abc`, undefined],
  [`${RETURN}?state=${STATE}&code=abc#part`, undefined],
  [`https://elsewhere.test/oauth/google?state=${STATE}&code=abc`, undefined],
  [`${TEST_SITE}/oauth?state=${STATE}&code=abc`, undefined],
])('a window that returns to %s brings %o', (address, callback) => {
  expect(googleCallback(address, STATE)).toEqual(callback);
});
