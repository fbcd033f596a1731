import { beforeEach, expect, test } from 'vitest';
import { readBackupFile } from '../../backup/readBackup';
import { createBackupFile, createCloudBackupFile } from '../../backup/writeBackup';
import { CloudRequestError } from '../../cloud/storage/cloudErrors';
import { ledgerSummary } from '../../ledger/balances';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { testWallet } from '../../ledger/testing/records';
import type { VaultSnapshot } from '../../ledger/types';
import { planWalletMerge } from '../../ledger/wallet/merge';
import { vaultRepository } from '../../vault/repository';
import { commitWalletState } from '../commits';
import { importBackup, prepareBackupImport, prepareCloudBackupImport } from '../gate/importBackup';
import { leaveForeground, lock } from '../gate/locking';
import { unlock } from '../gate/unlocking';
import { type Root, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { openedVault, PASSPHRASE, saveLunch, startedRoot } from '../testing/testRoot';
import { deleteTransaction } from './entries';
import { confirmImport, importAsNewWallet, mergeImport } from './imports';

beforeEach(async () => {
  await vaultRepository.delete();
});

const open = (root: Root) => unlockedVault(root) as UnlockedVault;
const titles = (root: Root) => open(root).wallets.map(({ transactions }) => transactions.map(({ title }) => title));
const balances = (root: Root) => open(root).wallets.map((wallet) => ledgerSummary(wallet).balance);

function snapshotOf(root: Root): VaultSnapshot {
  const { profile, wallet, wallets } = open(root);
  return {
    profile,
    wallet,
    wallets,
    activeWalletId: wallet.settings.walletId,
    savedAt: new Date().toISOString(),
  };
}

function savedBackup(root: Root): Promise<Uint8Array> {
  return createBackupFile(open(root).header, open(root).dataKey, snapshotOf(root));
}

/** Unlocks the file and shows its preview, as the import page does. */
async function preview(root: Root, file: Uint8Array, secret = PASSPHRASE): Promise<void> {
  const result = await importBackup(root, readBackupFile(file), secret, false);
  if (result.status !== 'ready') throw new Error(result.status);
  result.present();
}

test('a backup restores the vault on a device that has none, and its passphrase opens it from then on', async () => {
  const { root, words } = await openedVault();
  await saveLunch(root);
  const file = await savedBackup(root);
  await lock(root);
  await vaultRepository.delete();

  const restored = await startedRoot();
  expect(restored.state.get().vault.mode).toBe('missing');
  expect(await importBackup(restored, readBackupFile(file), 'not the passphrase', false)).toMatchObject({
    status: 'failed',
    message: expect.stringContaining('Check its original passphrase'),
  });
  await preview(restored, file);
  await confirmImport(restored);
  expect(restored.state.get()).toMatchObject({ error: '', busy: false, preparedImport: undefined });
  expect(titles(restored)).toEqual([['Lunch']]);
  await lock(restored);
  const next = await startedRoot();
  await unlock(next, words, true);
  expect(titles(next)).toEqual([['Lunch']]);
});

test('a photo that the cloud has lost stays mentioned in its entry, and everything else comes back', async () => {
  const { root } = await openedVault();
  const receipt = { id: 'bill', name: 'Bill', mimeType: 'application/pdf', data: 'JVBERi0xLjQK' } as const;
  await saveLunch(root);
  await commitWalletState(root, (wallet) => ({
    wallet: { ...wallet, transactions: wallet.transactions.map((entry) => ({ ...entry, receipts: [receipt] })) },
  }));
  const { bytes } = await createCloudBackupFile(open(root).header, open(root).dataKey, snapshotOf(root));
  const show = async (device: Root) =>
    (await prepareCloudBackupImport(device, bytes, PASSPHRASE, false, async () => undefined)).present();
  await show(root);
  await importAsNewWallet(root);
  await show(root);
  await mergeImport(root, new Map());
  expect([root.state.get().error, titles(root)]).toEqual(['', [['Lunch'], ['Lunch']]]);
  expect(open(root).wallets.map((wallet) => wallet.transactions[0]?.receipts)).toEqual([[receipt], [receipt]]);
  await lock(root);
  await vaultRepository.delete();

  const restored = await startedRoot();
  const failing = () => Promise.reject(new CloudRequestError('provider', 'Google is busy.'));
  const refused = prepareBackupImport(restored, bytes, PASSPHRASE, false, failing, () => undefined);
  await expect(refused).rejects.toThrow('Google is busy.'); // which a look at the passphrase would not help
  await show(restored);
  await confirmImport(restored);
  expect([restored.state.get().error, titles(restored)]).toEqual(['', [['Lunch']]]);
  const { id, name } = receipt;
  expect(open(restored).wallet.transactions[0]?.receipts).toEqual([expect.objectContaining({ id, name, size: 9 })]);
});

test('a vault restored from Google is connected in all its wallets', async () => {
  const { root } = await openedVault();
  await commitWalletState(root, (wallet) => ({ wallet, wallets: [wallet, testWallet()] }));
  const { bytes } = await createCloudBackupFile(open(root).header, open(root).dataKey, snapshotOf(root));
  await lock(root);
  await vaultRepository.delete();
  const restored = await startedRoot();
  const google = { provider: 'google', subject: 'drive:one' } as GoogleConnection;
  await prepareBackupImport(
    restored,
    bytes,
    PASSPHRASE,
    false,
    async () => undefined,
    () => google,
  );
  await confirmImport(restored);
  expect(open(restored).wallets.map(({ settings }) => settings.cloud.google)).toEqual([google, google]);
});

test('somebody who finds the phone at the preview of a backup reads nothing once its owner has left', async () => {
  const { root } = await openedVault();
  const file = await savedBackup(root);
  await lock(root);
  await preview(root, file);
  const key = root.state.get().preparedImport?.dataKey;
  leaveForeground(root);
  expect(root.state.get().preparedImport).toBeUndefined();
  expect(key?.every((byte) => byte === 0)).toBe(true);
});

test('a backup that a lock has overtaken shows nothing, however late it is asked to', async () => {
  const { root } = await openedVault();
  const file = await savedBackup(root);
  const result = await importBackup(root, readBackupFile(file), PASSPHRASE, false);
  await lock(root);
  if (result.status === 'ready') result.present();
  expect(root.state.get().preparedImport).toBeUndefined();
  expect(root.pendingBackupKeys.size).toBe(0);
});

test('the same backup takes the wallet back, stands beside it, or merges with it, and undo stays out of it', async () => {
  const { root } = await openedVault();
  await saveLunch(root);
  const file = await savedBackup(root);
  await saveLunch(root, { name: 'Dinner' });
  const lunch = open(root).wallet.transactions.find(({ title }) => title === 'Lunch');
  await deleteTransaction(root, lunch?.id ?? '', false);

  await preview(root, file);
  const imported = root.state.get().preparedImport?.snapshot.wallet;
  const { conflicts } = planWalletMerge(open(root).wallet, imported ?? open(root).wallet);
  expect(conflicts).toHaveLength(1);
  await mergeImport(root, new Map());
  expect(root.state.get()).toMatchObject({ error: expect.stringContaining('Review every changed entry') });
  await mergeImport(root, new Map(conflicts.map(({ id, fingerprint }) => [id, { side: 'imported', fingerprint }])));
  expect(titles(root).map((wallet) => wallet.toSorted())).toEqual([['Dinner', 'Lunch']]);
  expect(root.state.get().lastDeletion).toBeUndefined();

  await preview(root, file);
  await confirmImport(root);
  expect(titles(root)).toEqual([['Lunch']]);

  await preview(root, file);
  await importAsNewWallet(root);
  expect(open(root).wallet.settings.walletName).toBe('Everyday (2)');
  expect(balances(root)).toEqual([8750, 8750]);
});
