import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { beforeEach, expect, test } from 'vitest';
import { testEntry, testWallet } from '../ledger/testing/records';
import { testSaving } from '../platform/testing/saveFile';
import { createVaultKeys } from '../vault/keys';
import { exportBackup } from './exportBackup';
import { FileBackupFlow } from './FileBackupFlow';
import { readBackupFile, unlockBackup } from './readBackup';
import { TestVaultOwner } from './testing/TestVaultOwner';

const PASSPHRASE = 'violet harbour tractor lemonade';
const keys = await createVaultKeys(PASSPHRASE);

const saved = () => (existsSync(testSaving.folder()) ? readdirSync(testSaving.folder()) : []);

beforeEach(() => {
  testSaving.cancels = false;
  testSaving.result = 'saved';
  rmSync(testSaving.folder(), { recursive: true, force: true });
});

test('a saved file opens again, and the vault knows that it is covered until the next change', async () => {
  const context = new TestVaultOwner(
    keys,
    testWallet({}, { transactions: [testEntry()] }),
    testWallet({ walletId: 'b' }),
  );
  expect(await context.freshness()).toBe('none');
  expect(await exportBackup(context)).toBe('saved');
  expect(await context.freshness()).toBe('current');
  expect(context.vault?.wallet.settings.cloud.fileBackup?.provider).toBe('file-confirmed');
  const [name = ''] = saved();
  expect(name).toMatch(/^quonda-backup-\d{4}-\d\d-\d\d-[0-9a-f-]{36}\.quonda$/);
  const backup = readBackupFile(new Uint8Array(readFileSync(`${testSaving.folder()}/${name}`)));
  expect((await unlockBackup(backup, PASSPHRASE, false)).snapshot.wallet.transactions).toHaveLength(1);

  await context.commitWalletState((wallet) => ({ wallet: { ...wallet, openingBalance: 5 } }));
  expect(await context.freshness()).toBe('changed');
});

test('a download that has only begun covers nothing', async () => {
  const context = new TestVaultOwner(keys, testWallet());
  testSaving.result = 'download-started';
  expect(await exportBackup(context)).toBe('download-started');
  expect(await context.freshness()).toBe('none');
});

test('a change during the backup is not covered by it', async () => {
  const context = new TestVaultOwner(keys, testWallet());
  const save = exportBackup(context);
  await new Promise((resolve) => setTimeout(resolve));
  await context.commitWalletState((wallet) => ({ wallet: { ...wallet, openingBalance: 5 } }));
  await save;
  expect(await context.freshness()).toBe('changed');
});

test('a vault that is locked meanwhile leaves no file, and no page speaks of it', async () => {
  const context = new TestVaultOwner(keys, testWallet());
  const flow = new FileBackupFlow(context.session);
  const save = flow.start(() => exportBackup(context));
  expect(flow.state.get().phase).toBe('exporting');
  context.lock();
  expect(flow.state.get().phase).toBe('idle');
  await save;
  expect([saved(), flow.state.get().error]).toEqual([[], '']);
});
