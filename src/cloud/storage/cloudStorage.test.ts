import { expect, test, vi } from 'vitest';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import type { ICloudObject, ICloudStore } from '../../platform/icloudStore';
import { VaultSession } from '../../vault/session';
import { startGoogleStandIn } from '../testing/startGoogleStandIn';
import { cloudStorage, googleStorage } from './cloudStorage';
import { GoogleAuthorization, type GoogleTokenContext } from './GoogleAuthorization';

/** An account's folder, by name, as an Apple build would have one. */
const icloud = vi.hoisted(() => new Map<string, ICloudObject & { readonly bytes: Uint8Array }>());

vi.mock(import('../../platform/icloudStore'), () => {
  const icloudStore: ICloudStore = {
    account: async () => 'apple',
    list: async (_, prefix) => [...icloud.values()].filter(({ name }) => name.startsWith(prefix)).reverse(),
    read: async (_, name) => icloud.get(name)?.bytes ?? new Uint8Array(),
    remove: async (_, name) => void icloud.delete(name),
    async write(_, name, bytes, description) {
      const object = { name, bytes, size: String(bytes.length), ...(description && { description }) };
      icloud.set(name, object);
      return object;
    },
  };
  return { icloudStore };
});

const CONNECTION: GoogleConnection = {
  provider: 'google',
  subject: 'drive:one',
  accessToken: 'token',
  oauthClientId: 'client',
  connectedAt: '2026-01-01T00:00:00.000Z',
};

test.each(['google', 'icloud'] as const)('%s keeps, lists and removes by the same rules', async (provider) => {
  const google = await startGoogleStandIn();
  const settings = {
    google: { ...CONNECTION, accessToken: google.token() },
    icloud: { account: 'apple', connectedAt: CONNECTION.connectedAt },
  };
  const storage = cloudStorage(settings, provider);
  const first = await storage.upload('quonda-vault-a-backup-1.quonda', new Uint8Array([1]), 'catalogue', {});
  const second = await storage.upload('quonda-vault-a-backup-2.quonda', new Uint8Array([2]), undefined, {});
  expect((await storage.list('quonda-vault-', {})).map(({ id }) => id)).toEqual([second.id, first.id]);
  expect(first.description).toBe('catalogue');
  expect([...(await storage.download(first, {}))]).toEqual([1]);
  await expect(storage.removeBackup(second, {})).rejects.toThrow('is kept for recovery');
  await expect(storage.removeReceipt(first, {})).rejects.toThrow('Only receipt objects');
  await storage.removeBackup(first, {});
  expect(await storage.list('quonda-vault-', {})).toHaveLength(1);
  await expect(storage.list('', { signal: AbortSignal.abort() })).rejects.toThrow('Cloud operation cancelled.');
});

test.each<[string, Partial<GoogleConnection> | undefined, boolean, string | undefined]>([
  ['none', undefined, true, 'Connect Google first.'],
  ['one without an account', { subject: 'google-user' }, true, 'Reconnect Google to confirm the backup account.'],
  ["a phone's without a way to tokens", { authorization: 'android' }, false, 'Reconnect Google and try again.'],
  ['one that ends', { expiresAt: Date.now() + 20_000 }, true, 'Reconnect Google and try again.'],
  ['one that ends and nobody renews', { expiresAt: Date.now(), refreshToken: 'a' }, false, 'Reconnect Google'],
  ['one that ends and can be renewed', { expiresAt: Date.now(), refreshToken: 'a' }, true, undefined],
])('a Google connection: %s', (_, connection, hasTokens, refusal) => {
  const settings = connection ? { google: { ...CONNECTION, ...connection } } : {};
  const build = () => cloudStorage(settings, 'google', hasTokens ? async () => 'token' : undefined);
  if (refusal) expect(build).toThrow(refusal);
  else expect(build().account).toBe('drive:one');
});

test('a token that ended before its time is renewed once, and told when that is refused, too', async () => {
  const google = await startGoogleStandIn();
  let connection = { ...CONNECTION, accessToken: google.token(), refreshToken: google.signIn() };
  const authorization = new GoogleAuthorization();
  const context: GoogleTokenContext = {
    session: new VaultSession(),
    read: () => connection,
    clientId: CONNECTION.oauthClientId,
    save: async (_, renewed) => {
      connection = { ...connection, ...renewed };
    },
  };
  const storage = googleStorage(connection, (expected, options) => authorization.token(expected, context, options));
  google.expireTokens();
  expect(await storage.list('', {})).toEqual([]);
  expect(google.log.map(({ path }) => path)).toEqual(['/drive/v3/files', '/token', '/drive/v3/files']);
  google.faultOf = () => 'denied';
  await expect(storage.list('', {})).rejects.toThrow('Google Drive denied this operation.');
  expect(google.log).toHaveLength(4); // another token would change nothing
  google.faultOf = () => undefined;
  google.withdraw();
  await expect(storage.list('', {})).rejects.toMatchObject({ kind: 'authorization' });
});

test('iCloud needs an account', () => {
  expect(() => cloudStorage({}, 'icloud')).toThrow('Connect iCloud first.');
});
