import { beforeEach, expect, test, vi } from 'vitest';
import { providerBackupFreshness } from '../../backup/coverage/coverage';
import { ReceiptUnavailableError } from '../../backup/ReceiptUnavailableError';
import { TestVaultOwner } from '../../backup/testing/TestVaultOwner';
import type { CloudSettings, GoogleConnection } from '../../ledger/cloudTypes';
import { testEntry, testWallet } from '../../ledger/testing/records';
import { createVaultKeys } from '../../vault/keys';
import { receiptObjectName } from '../storage/receipts';
import { type CloudRequest, MemoryCloud } from '../testing/memoryCloud';
import { automaticBackup, backupToGoogle, backupToICloud, type CloudBackupContext } from './backupToCloud';
import { restoreFromGoogle } from './restoreFromCloud';

const keys = await createVaultKeys('violet harbour tractor lemonade');
const connected: CloudSettings = {
  google: { subject: 'drive:1' } as GoogleConnection,
  icloud: { account: 'apple:1', connectedAt: '2026-01-01T12:00:00.000Z' },
};

let cloud: MemoryCloud;
let owner: TestVaultOwner;
let context: CloudBackupContext;
/** What happens once a request of that kind was carried out. */
let after: Partial<Record<CloudRequest['kind'], () => unknown>>;

beforeEach(() => {
  cloud = new MemoryCloud();
  after = {};
  owner = new TestVaultOwner(keys, testWallet({ cloud: connected }, { transactions: [testEntry()] }));
  const { session, appWrites, openVault, commitWalletState } = owner;
  const notes = {
    readVaultNote: async () => undefined,
    writeVaultNote: async () => {},
    removeVaultNote: async () => {},
  };
  const cloudStorage: CloudBackupContext['cloudStorage'] = (settings, provider) => {
    const account = provider === 'google' ? settings.google?.subject : settings.icloud?.account;
    if (!account) throw new Error('Connect first.');
    return cloud.storage({ provider, account, afterRequest: ({ kind }) => after[kind]?.() });
  };
  context = { session, appWrites, openVault, commitWalletState, cloudStorage, notes };
});

const changeCloud = (change: Partial<CloudSettings>) =>
  owner.commitWalletState(({ settings, ...wallet }) => ({
    wallet: { ...wallet, settings: { ...settings, cloud: { ...settings.cloud, ...change } } },
  }));
const recorded = () => owner.vault?.wallet.settings.cloud;

test('each provider has its own record, and the vault is covered', async () => {
  await backupToGoogle(context);
  await backupToICloud(context);
  expect(await owner.freshness()).toBe('current');
  expect(recorded()).toMatchObject({
    googleDrive: { provider: 'google-drive', accountSubject: 'drive:1', remoteFileId: 'object-1' },
    icloudBackup: { provider: 'icloud-drive', accountSubject: 'apple:1', remoteFileId: 'object-2' },
  });
});

test('what changes while a backup goes up is not covered by it', async () => {
  after.upload = () => owner.commitWalletState((wallet) => ({ wallet: { ...wallet, openingBalance: 5 } }));
  await backupToGoogle(context);
  expect(await owner.freshness()).toBe('changed');
});

test('a backup that is not recorded is told as such, and another account gets no record', async () => {
  vi.spyOn(owner, 'commitWalletState').mockRejectedValueOnce(new Error('No room.'));
  const { commitWalletState } = owner;
  await expect(backupToGoogle({ ...context, commitWalletState })).rejects.toThrow('Google saved the encrypted backup');
  after.upload = () => changeCloud({ icloud: { account: 'apple:2', connectedAt: '' } });
  await expect(backupToICloud(context)).rejects.toThrow('The iCloud account changed. Reconnect iCloud.');
  expect(await owner.freshness()).toBe('none');
});

test('a backup without a photo that a sign-in would bring is told as such, and covers nothing', async () => {
  const photo = { id: 'photo', name: 'Lunch.jpg', mimeType: 'image/jpeg', sha256: 'a'.repeat(64), size: 1 } as const;
  await owner.commitWalletState((wallet) => ({
    wallet: { ...wallet, transactions: [testEntry({ receipts: [photo] })] },
  }));
  const failing = (needs?: 'google') => async () => {
    throw new ReceiptUnavailableError('Not there.', needs);
  };
  const backUp = (needs?: 'google') => backupToICloud({ ...context, receiptFetcher: () => failing(needs) });
  await expect(backUp('google')).rejects.toThrow(
    'The copy was made, but some receipts are missing: 1. Reconnect Google',
  );
  expect(await owner.freshness()).toBe('none');
  expect(providerBackupFreshness(await owner.basis(), recorded()?.icloudBackup)).toBe('unknown');
  await backUp(); // nobody will ever find it
  expect(await owner.freshness()).toBe('current');
});

test('a clean-up that fails leaves the backup recorded', async () => {
  await changeCloud({ retention: { google: 2 } });
  await expect(backupToGoogle(context)).rejects.toThrow('The backup completed, but old versions could not be removed.');
  expect(await owner.freshness()).toBe('current');
});

test('a clean-up leaves what only synchronisation needs', async () => {
  const { vaultId } = keys.header;
  const file = new Uint8Array(1);
  cloud.now = () => Date.parse('2026-01-01');
  const photo = cloud.add(receiptObjectName(vaultId, 'a'.repeat(32)), file);
  cloud.add(`quonda-sync-${vaultId}-r-0.quonda`, file, '{}');
  for (const id of [1, 2, 3, 4]) cloud.add(`quonda-vault-${vaultId}-backup-${id}.quonda`, file, '{"v":1,"r":""}');
  cloud.now = Date.now;
  await changeCloud({ retention: { google: 3 } });
  await backupToGoogle(context);
  expect(cloud.log.filter(({ kind }) => kind === 'remove')).toHaveLength(2);
  expect(cloud.objects.has(photo.id)).toBe(true);
});

test('a lock or a cancellation stops the upload', async () => {
  const own = new AbortController();
  after.upload = () => own.abort();
  await expect(automaticBackup(context, 'google', own.signal)).rejects.toThrow('cancelled');
  after.upload = () => owner.lock();
  await expect(backupToGoogle(context)).rejects.toThrow();
  await expect(backupToGoogle(context)).rejects.toThrow('Unlock the wallet first.');
});

test('any version of the account can be opened, as long as it is there', async () => {
  await backupToGoogle(context);
  const present = () => {};
  const prepareBackupImport = vi.fn(async () => present);
  const restore = (id: string) => restoreFromGoogle({ ...context, prepareBackupImport }, 'secret', true, id);
  expect(await restore('object-1')).toBe(present);
  const bytes = cloud.objects.get('object-1')?.bytes;
  expect(prepareBackupImport).toHaveBeenCalledWith(bytes, 'secret', true, expect.any(Function));
  cloud.add('quonda-vault-other-backup-1.quonda', new Uint8Array(1)); // from before a new encryption key
  expect(await restore('object-2')).toBe(present);
  await expect(restore('object-3')).rejects.toThrow('This backup version is no longer available. Refresh versions.');
});
