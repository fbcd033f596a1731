import { beforeEach, expect, test, vi } from 'vitest';
import type { GoogleModule } from '../../platform/googleModuleContract';
import type { GoogleStandIn } from '../testing/googleStandIn';
import { startGoogleStandIn } from '../testing/startGoogleStandIn';
import { androidGoogleConnection, authorizeAndroidGoogle } from './androidGoogle';

let google: GoogleStandIn;
let tokens: string[];
const authorize = vi.fn<GoogleModule['authorize']>();
const phone = { authorize, clearToken: vi.fn(async () => undefined), cancel: vi.fn(async () => undefined) };

beforeEach(async () => {
  google = await startGoogleStandIn();
  tokens = [google.token()];
  vi.clearAllMocks();
  // Set anew for each test, because clearing mocks empties their calls but keeps implementations,
  // such as the rejections of the failure test.
  authorize.mockImplementation(async () => tokens[0] ?? '');
  phone.clearToken.mockImplementation(async () => void tokens.shift());
});

/**
 * Without an existing connection this is a first sign-in and may show something; with one it is a
 * silent renewal.
 */
const connect = (existing?: Awaited<ReturnType<typeof androidGoogleConnection>>, signal?: AbortSignal) =>
  androidGoogleConnection(phone, 'request', 'client', existing === undefined, existing, { signal });

test('the phone signs in, and Drive says whose account it is', async () => {
  const connection = await connect();
  expect(connection).toMatchObject({ subject: 'drive:one', authorization: 'android', accessToken: tokens[0] });
  expect(connection).not.toHaveProperty('expiresAt');
  expect(await connect(connection)).toBe(connection);
  // Drive does not know the first token, so it is cleared and the phone is asked once more, which
  // makes the last two of the four calls below.
  tokens = ['refused', google.token()];
  const renewed = await connect(connection);
  expect(renewed).toEqual({ ...connection, accessToken: tokens[0] });
  expect(authorize.mock.calls.map(([, , interactive]) => interactive)).toEqual([true, false, false, false]);
  tokens = [google.token('two')];
  await expect(connect(connection)).rejects.toThrow('The Google account changed.');
});

test('a stored token that Drive no longer takes is not given again', async () => {
  const connection = await connect();
  const next = google.token();
  tokens.push(next);
  // The phone would still give the old token first; naming it as refused has it cleared before
  // `authorize` runs.
  const options = { refusedToken: connection.accessToken };
  const renewed = await androidGoogleConnection(phone, 'request', 'client', false, connection, options);
  expect(renewed).toEqual({ ...connection, accessToken: next });
});

test.each([
  ['E_GOOGLE_CANCELLED', { kind: 'cancelled' }],
  ['E_GOOGLE_SIGN_IN', { kind: 'authorization' }],
  ['E_GOOGLE_NETWORK', { kind: 'network' }],
  ['E_GOOGLE_FAILED', { message: 'Google authorization failed.' }],
])("the phone's failure %s is told as %o", async (code, failure) => {
  const connection = await connect();
  const native = Object.assign(new Error('native'), { code });
  // The failure is met twice: first while the refused token is cleared, then during `authorize`.
  phone.clearToken.mockRejectedValue(native);
  const options = { refusedToken: connection.accessToken };
  const renewal = androidGoogleConnection(phone, 'request', 'client', false, connection, options);
  await expect(renewal).rejects.toMatchObject(failure);
  authorize.mockRejectedValue(native);
  await expect(connect()).rejects.toMatchObject(failure);
});

test('a cancelled sign-in is cancelled on the phone too', async () => {
  const cancellation = new AbortController();
  authorize.mockImplementation(async () => {
    // Aborts while the phone is still working. The token that arrives afterwards is discarded, so
    // Drive is never asked, as the empty log shows.
    cancellation.abort();
    return 'token';
  });
  await expect(connect(undefined, cancellation.signal)).rejects.toMatchObject({ kind: 'cancelled' });
  expect(phone.cancel).toHaveBeenCalledWith('request');
  expect(google.log).toEqual([]);
});

test('a build without Google says so', async () => {
  await expect(authorizeAndroidGoogle(true)).rejects.toThrow('Google Drive backup is unavailable in this build.');
});
