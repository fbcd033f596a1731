import { beforeEach, expect, test, vi } from 'vitest';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { VaultSession } from '../../vault/session';
import type { GoogleStandIn } from '../testing/googleStandIn';
import { startGoogleStandIn } from '../testing/startGoogleStandIn';
import { GoogleAuthorization, type GoogleTokenContext } from './GoogleAuthorization';

let google: GoogleStandIn;
let session: VaultSession;
let stored: GoogleConnection | undefined;
let authorization: GoogleAuthorization;
const save = vi.fn();

beforeEach(async () => {
  google = await startGoogleStandIn();
  session = new VaultSession();
  authorization = new GoogleAuthorization();
  // With 30 seconds left, under the minute that a token must still be good for, this connection
  // needs a renewal from the start.
  stored = {
    provider: 'google',
    subject: 'drive:one',
    accessToken: 'old',
    oauthClientId: 'client',
    expiresAt: Date.now() + 30_000,
    connectedAt: '2026-01-01T00:00:00.000Z',
    refreshToken: google.signIn(),
  };
  save.mockReset().mockImplementation(async (_old, renewed: GoogleConnection, assertCurrent: () => void) => {
    // Throws before anything is stored if the session has ended, as a real owner's `save` has to.
    assertCurrent();
    stored = renewed;
  });
});

function token(context: Partial<GoogleTokenContext> = {}, signal?: AbortSignal): Promise<string> {
  const expected = stored as GoogleConnection;
  // The overrides are spread last, so a test can add a `renewAndroid` or replace any other part.
  const whole = { session, read: () => stored, clientId: 'client', save, ...context };
  return authorization.token(expected, whole, { signal });
}

test('a token is renewed shortly before it ends, once for all who ask, and goes on if one gives up', async () => {
  stored = { ...(stored as GoogleConnection), expiresAt: Date.now() + 61_000 };
  expect(await token()).toBe('old');
  // Exactly 60 seconds no longer counts as fresh, because the end must lie strictly beyond the
  // limit; 61 seconds above still did.
  stored = { ...stored, expiresAt: Date.now() + 60_000 };
  const impatient = new AbortController();
  // `token` registers its renewal before it first waits, so the second and third calls already
  // find the first one's.
  const given = [token(), token({}, impatient.signal), token()];
  impatient.abort();
  const [first, second, third] = await Promise.allSettled(given);
  expect(second).toMatchObject({ reason: { kind: 'cancelled' } });
  expect(first).toEqual({ status: 'fulfilled', value: stored?.accessToken });
  expect(third).toEqual(first);
  expect([google.log.length, save.mock.calls.length]).toEqual([1, 1]);
  expect(await token()).toBe(stored?.accessToken);
});

test('a lock ends the renewal, and the next session begins its own', async () => {
  google.faultOf = () => 'held back';
  const waiting = token();
  await vi.waitFor(() => expect(google.log).toHaveLength(1));
  session.invalidate();
  google.faultOf = () => undefined;
  // The new session has another signal, so this call does not join the renewal of the locked one.
  const next = token();
  await expect(waiting).rejects.toMatchObject({ kind: 'cancelled' });
  expect(await next).not.toBe('old');
  expect(save).toHaveBeenCalledOnce();
});

test('an account that is replaced meanwhile keeps its own tokens', async () => {
  const expected = stored as GoogleConnection;
  save.mockImplementation(async () => {
    // Another account appears during the save, which the read after it notices. The second call
    // then fails at once, as `stored` no longer matches `expected`.
    stored = { ...expected, subject: 'drive:two' };
  });
  await expect(token()).rejects.toThrow('The Google account changed.');
  const context = { session, read: () => stored, clientId: 'client', save };
  await expect(authorization.token(expected, context)).rejects.toThrow('The Google account changed.');
});

test.each<[string, Partial<GoogleConnection>]>([
  ['without any way to renew it', { refreshToken: '' }],
  ["with another build's client", { oauthClientId: 'other' }],
  ['whose grant was taken back', { refreshToken: 'unknown' }],
  ["of the site's service, which this build can't ask", { authorization: 'server', authorizationId: 'a' }],
])('a connection %s has to be made anew', async (_, fields) => {
  stored = { ...(stored as GoogleConnection), ...fields };
  await expect(token()).rejects.toMatchObject({ kind: 'authorization' });
  expect(save).not.toHaveBeenCalled();
});

// A phone's token is never returned straight from the store. Getting the very same object back
// tells `GoogleAuthorization` that there is nothing to save.
test('a phone is asked every time, and what it already gave is not stored again', async () => {
  stored = { ...(stored as GoogleConnection), authorization: 'android' };
  const renewAndroid = vi.fn(async (connection: GoogleConnection) => connection);
  expect([await token({ renewAndroid }), await token({ renewAndroid })]).toEqual(['old', 'old']);
  expect(renewAndroid).toHaveBeenCalledTimes(2);
  expect(save).not.toHaveBeenCalled();
});
