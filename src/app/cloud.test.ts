import { expect, onTestFinished, test, vi } from 'vitest';
import { offersGoogle } from '../cloud/storage/connectGoogle';
import { googleConnectionFromAccessToken } from '../cloud/storage/googleConnection';
import { uploadReceipts } from '../cloud/storage/receipts';
import type { GoogleStandIn } from '../cloud/testing/googleStandIn';
import { startGoogleStandIn } from '../cloud/testing/startGoogleStandIn';
import { RECEIPTS_IN_CLOUD } from '../ledger/entries/receipts';
import { testWallet } from '../ledger/testing/records';
import type { ReceiptRef } from '../ledger/types';
import { base64ToBytes } from '../platform/base64';
import { receiptTag, sha256Hex } from '../vault/files/receiptObjects';
import { saveBackupFile } from './commands/backups';
import { openCloudStorage } from './commands/cloudAccess';
import { backUpToCloud, restoreFromCloud } from './commands/cloudBackups';
import { configureSync, connectGoogle, disconnectCloud, setAutomaticBackups } from './commands/cloudConnections';
import { downloadReceipt } from './commands/cloudReceipts';
import { rekeyVault } from './commands/encryptionKey';
import { shareOne } from './commands/walletManagement';
import { changeWallet, commitWalletState } from './commits';
import { followBackupState } from './duties/followBackupState';
import { followCloud } from './duties/followCloud';
import { lock } from './gate/locking';
import { unlock } from './gate/unlocking';
import { type Root, unlockedVault } from './root';
import { cloudOf } from './rootCloud';
import type { UnlockedVault } from './rootState';
import { openedVault, PASSPHRASE, saveLunch } from './testing/testRoot';

vi.mock('../cloud/storage/connectGoogle', () => ({ offersGoogle: vi.fn(() => true) }));

const open = (root: Root) => unlockedVault(root) as UnlockedVault;

/** The same in all wallets. */
function cloudSettings(root: Root) {
  const [cloud, ...others] = open(root).wallets.map(({ settings }) => settings.cloud);
  for (const other of others) expect(other).toEqual(cloud);
  return cloud;
}

test('a vault is backed up to Google Drive, synchronised with it, and lets go of it again', async () => {
  const google = await startGoogleStandIn();
  const { root } = await openedVault();
  await commitWalletState(root, (wallet) => ({ wallet, wallets: [wallet, testWallet()] }));
  const stop = [followBackupState(root), followCloud(root)];
  const names = () => [...google.folder().values()].map(({ name }) => name.replace(/^(quonda-[a-z]+)-.*/, '$1'));
  await connectGoogle(root, await googleConnectionFromAccessToken(google.token(), 'phone'));
  await setAutomaticBackups(root, false);
  await saveLunch(root);

  await backUpToCloud(root, 'google');
  expect(names()).toEqual(['quonda-vault']);
  expect(cloudSettings(root)).toMatchObject({ googleDrive: { accountSubject: 'drive:one' } });
  const [version] = google.folder().keys();
  const left = new AbortController();
  vi.spyOn(root.pendingBackupKeys, 'add').mockImplementationOnce((key) => {
    left.abort(); // at the last moment, when the backup is open
    return root.pendingBackupKeys.add(key);
  });
  const abandoned = restoreFromCloud(root, 'google', PASSPHRASE, false, version ?? '', left.signal);
  await expect(abandoned).rejects.toThrow('Cloud operation cancelled.');
  expect(root.pendingBackupKeys.size).toBe(0);

  const present = await restoreFromCloud(root, 'google', PASSPHRASE, false, version ?? '');
  present();
  expect(root.state.get().preparedImport?.snapshot.wallet.transactions).toMatchObject([{ title: 'Lunch' }]);

  await configureSync(root, 'google', false);
  await cloudOf(root).sync?.now();
  expect(cloudOf(root).syncState.get()).toMatchObject({ error: '', review: undefined });
  expect(names()).toContain('quonda-sync');
  expect(cloudSettings(root)).toMatchObject({ sync: { checkpoint: expect.any(String) } });

  await lock(root);
  await unlock(root, PASSPHRASE, false);
  await saveLunch(root, { name: 'Dinner' });
  await cloudOf(root).sync?.now();
  expect(cloudOf(root).syncState.get().error).toBe('');

  google.withdraw();
  await cloudOf(root).sync?.now();
  expect(root.state.get().notice).toMatch('Cloud sync paused.');
  const photo = { id: 'photo', name: 'Lunch.jpg', mimeType: 'image/jpeg', sha256: 'a'.repeat(64), size: 1 } as const;
  await changeWallet(root, (wallet) => ({
    ...wallet,
    transactions: wallet.transactions.map((entry) => ({ ...entry, receipts: [photo] })),
  }));
  await connectGoogle(root, await googleConnectionFromAccessToken(google.token(), 'phone'));
  expect(root.state.get().notice).toBe('');

  google.faultOf = () => 'dropped';
  await expect(disconnectCloud(root, 'google')).rejects.toThrow(RECEIPTS_IN_CLOUD);
  google.faultOf = () => undefined;
  await disconnectCloud(root, 'google');
  expect(cloudSettings(root)).toEqual({ automaticBackups: false, googleDrive: expect.anything() });
  for (const stopOne of stop) stopOne();
});

const signIn = async (root: Root, google: GoogleStandIn, account = 'one') =>
  connectGoogle(root, await googleConnectionFromAccessToken(google.token(account), 'phone'));

/** Saves a file, and answers what the pages say of it. */
async function savedBackup(root: Root): Promise<string> {
  await saveBackupFile(root);
  const { error, message } = root.fileBackup.state.get();
  return error + message;
}

const BILL = 'JVBERi0xLjQK';

/** An open vault that knows the bill of its one entry from another device alone. */
async function vaultWithBillInCloud(): Promise<{ root: Root; google: GoogleStandIn; bill: ReceiptRef }> {
  const google = await startGoogleStandIn();
  const { root } = await openedVault();
  await signIn(root, google);
  await configureSync(root, 'google', false);
  await saveLunch(root);
  const { header, dataKey, wallet } = open(root);
  const sha256 = await sha256Hex(base64ToBytes(BILL));
  const sent = new Map([[receiptTag(dataKey, header.vaultId, sha256), BILL]]);
  await uploadReceipts(openCloudStorage(root, wallet.settings.cloud, 'google'), header, dataKey, sent, {});
  const bill = { id: 'bill', name: 'Bill', mimeType: 'application/pdf', sha256, size: 9 } as const;
  await changeWallet(root, (changed) => ({
    ...changed,
    transactions: changed.transactions.map((entry) => ({ ...entry, receipts: [bill] })),
  }));
  return { root, google, bill };
}

test.each<[string, (root: Root, google: GoogleStandIn) => Promise<unknown>]>([
  ['sync ends', (root) => configureSync(root, undefined, false)],
  ['Google is disconnected', (root) => disconnectCloud(root, 'google')],
  ['another account is connected', (root, google) => signIn(root, google, 'two')],
])('photos that other devices have sent come here before %s', async (_, leave) => {
  const { root, google } = await vaultWithBillInCloud();
  await leave(root, google);
  expect(open(root).wallet.transactions[0]?.receipts).toMatchObject([{ data: BILL }]);
});

test.each<[string, (root: Root) => Promise<unknown>]>([
  ['ends sync', (root) => configureSync(root, undefined, false)],
  ['disconnects Google', (root) => disconnectCloud(root, 'google')],
])('whoever %s after Google has withdrawn the right still finds the photos with the next one', async (_, leave) => {
  const { root, google, bill } = await vaultWithBillInCloud();
  const renewKey = () => rekeyVault(root, PASSPHRASE, 'eleven brass lanterns above the pier');
  google.faultOf = () => 'dropped';
  expect(await savedBackup(root)).toBe(RECEIPTS_IN_CLOUD);
  await expect(leave(root)).rejects.toThrow(RECEIPTS_IN_CLOUD);
  google.faultOf = () => undefined;

  google.withdraw();
  await expect(renewKey()).rejects.toThrow('Reconnect Google'); // no later sign-in would help
  expect(await savedBackup(root)).toMatch(/^The copy was made, but some receipts are missing: 1. Reconnect Google/);
  const { walletId } = open(root).wallet.settings;
  const share = () => shareOne(root, walletId, JSON.stringify(open(root).wallet), PASSPHRASE, true);
  await expect(share()).rejects.toThrow('The copy was made, but some receipts are missing: 1. Reconnect Google');
  await leave(root);
  expect(await savedBackup(root)).toMatch(/^The copy was made, but some receipts are missing: 1. Turn sync on/);
  expect(open(root).wallet.settings).not.toHaveProperty('lastBackupAt'); // or nothing would remind of a whole one
  await expect(renewKey()).rejects.toThrow('Turn sync on');
  await signIn(root, google);
  await configureSync(root, 'google', false);
  expect(await savedBackup(root)).toBe('Encrypted backup saved.');
  expect(open(root).wallet.settings).toHaveProperty('lastBackupAt');
  await downloadReceipt(root, bill);
  expect(open(root).wallet.transactions[0]?.receipts).toMatchObject([{ data: BILL }]);
});

test('an account that Google denies its owner keeps nobody from a backup, nor in sync', async () => {
  const { root, google } = await vaultWithBillInCloud();
  google.faultOf = () => 'denied';
  expect(await savedBackup(root)).toMatch(/^The copy was made, but some receipts are missing: 1\./);
  await configureSync(root, undefined, false);
  expect(cloudSettings(root)).not.toHaveProperty('sync');
});

test('a photo that is left in a cloud of which the device knows nothing keeps no backup from counting', async () => {
  const { root, google } = await vaultWithBillInCloud();
  google.withdraw();
  await disconnectCloud(root, 'google');
  vi.mocked(offersGoogle).mockReturnValueOnce(false);
  expect(await savedBackup(root)).toBe('Encrypted backup saved.');
});

test('automatic backups begin once it is known what the vault holds, and anew with each sign-in', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const google = await startGoogleStandIn();
  const { root } = await openedVault();
  const stopCloud = followCloud(root);
  const signIn = async () => connectGoogle(root, await googleConnectionFromAccessToken(google.token(), 'phone'));
  await signIn();
  await vi.advanceTimersByTimeAsync(10_000);
  google.withdraw();
  const stopState = followBackupState(root); // takes long for a large vault
  const { automaticBackups } = cloudOf(root);
  await vi.advanceTimersByTimeAsync(5000);
  await vi.waitFor(() => expect(automaticBackups.get().error).toMatch('Reconnect Google'));
  expect(google.folder().size).toBe(0);

  await signIn();
  expect(automaticBackups.get().error).toBe('');
  await vi.advanceTimersByTimeAsync(4000);
  await vi.waitFor(() => expect(google.folder().size).toBe(1));
  await vi.waitFor(() => expect(automaticBackups.get()).toEqual({ busy: false, error: '' }));
  stopCloud();
  stopState();
});
