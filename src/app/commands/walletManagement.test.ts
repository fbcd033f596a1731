import { beforeEach, expect, test } from 'vitest';
import { readBackupFile, unlockBackup } from '../../backup/readBackup';
import { ledgerSummary } from '../../ledger/balances';
import { previewCurrencyChange } from '../../ledger/wallet/currencyChange';
import { previewWalletRemoval } from '../../ledger/wallet/removal';
import { captureWalletContext } from '../../ledger/walletContext';
import { testSharing } from '../../platform/testing/shareFile';
import { vaultRepository } from '../../vault/repository';
import { lock } from '../gate/locking';
import { unlock } from '../gate/unlocking';
import { openSnapshot } from '../openWallets';
import { type Root, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { openedVault, PASSPHRASE, saveLunch, startedRoot } from '../testing/testRoot';
import { updateReceipts } from './entries';
import { changePassphrase } from './passphrase';
import { deleteOne, shareOne } from './walletManagement';
import { changeWalletCurrency, switchWallet } from './wallets';

const NEXT = 'eleven brass lanterns above the pier';

const open = (root: Root) => unlockedVault(root) as UnlockedVault;
const names = (root: Root) => open(root).wallets.map(({ settings }) => settings.walletName);
const preview = (root: Root) => previewWalletRemoval(open(root).wallets, open(root).wallet.settings.walletId);

let root: Root;
let words: string;

/** "Travel" is open. 12.50 of its 20 went to "Everyday", which had 100. */
beforeEach(async () => {
  await vaultRepository.delete();
  testSharing.files.length = 0;
  ({ root, words } = await openedVault());
  const { wallet, wallets } = open(root);
  const travel = { currency: 'EUR', name: 'Travel', openingBalanceText: '20', newWallet: true };
  await changeWalletCurrency(root, previewCurrencyChange(wallet, wallets, travel, 'travel'));
  await saveLunch(root, {
    name: 'Back to the household',
    action: 'moved',
    destinationWalletId: wallet.settings.walletId,
    destinationContext: captureWalletContext(wallet),
    destinationAmount: 12.5,
    destinationAmountText: '12.50',
  });
});

test('a deleted wallet is gone for good, and the other one keeps what was moved between them', async () => {
  expect(preview(root)).toMatchObject({ walletName: 'Travel', entries: 1, linkedEntries: 1 });
  await deleteOne(root, preview(root), PASSPHRASE, true);
  await lock(root);

  const next = await startedRoot();
  await unlock(next, PASSPHRASE, false);
  expect(names(next)).toEqual(['Everyday']);
  const { wallet } = open(next);
  expect(ledgerSummary(wallet).balance).toBe(11250);
  expect(wallet.transactions).toMatchObject([{ externalTransfer: true, revision: 2 }]);
  expect(wallet.transactions[0]).not.toHaveProperty('linkedWalletId');
  await expect(deleteOne(next, preview(next), PASSPHRASE, true)).rejects.toThrow('Use Delete all wallets');
});

test('another wallet than the open one goes, and the open one stays open', async () => {
  const everyday = open(root).wallets[0]?.settings.walletId ?? '';
  await deleteOne(root, previewWalletRemoval(open(root).wallets, everyday), PASSPHRASE, true);
  expect(names(root)).toEqual(['Travel']);
});

test.each<[string, () => Promise<unknown>]>([
  ['Review and confirm this deletion.', () => deleteOne(root, preview(root), PASSPHRASE, false)],
  ['The passphrase is incorrect.', () => deleteOne(root, preview(root), NEXT, true)],
  [
    'The wallets changed. Review the deletion again.',
    async () => {
      const seen = preview(root);
      await saveLunch(root);
      await deleteOne(root, seen, PASSPHRASE, true);
    },
  ],
  [
    'The wallet credentials changed. Try again.',
    async () => {
      const change = changePassphrase(root, PASSPHRASE, NEXT);
      await Promise.all([deleteOne(root, preview(root), PASSPHRASE, true), change]);
    },
  ],
  [
    'The wallet was locked. Unlock it and try again.',
    () => {
      const deletion = deleteOne(root, preview(root), PASSPHRASE, true);
      void lock(root);
      return deletion;
    },
  ],
])('no wallet is deleted: %s', async (message, attempt) => {
  await expect(attempt()).rejects.toThrow(message);
  if (!unlockedVault(root)) await unlock(root, PASSPHRASE, false);
  expect(names(root)).toEqual(['Everyday', 'Travel']);
});

/** Shares the open wallet as its sheet does. */
function share(passphrase = NEXT, confirmed = true): Promise<void> {
  const { wallet } = open(root);
  return shareOne(root, wallet.settings.walletId, JSON.stringify(wallet), passphrase, confirmed);
}

test('a shared copy holds one wallet with its receipts, and opens with its own passphrase and nothing else', async () => {
  const { wallet } = open(root);
  const [entry] = wallet.transactions;
  const receipt = { id: 'r', name: 'Bill.pdf', mimeType: 'application/pdf', data: 'JVBERi0=' } as const;
  await updateReceipts(root, captureWalletContext(wallet), entry?.id ?? '', entry?.revision ?? 1, [receipt]);
  const before = open(root);
  await share();
  expect(open(root)).toBe(before);

  const [file, ...others] = testSharing.files;
  expect(others).toEqual([]);
  const copy = readBackupFile(file?.bytes ?? new Uint8Array());
  await expect(unlockBackup(copy, PASSPHRASE, false)).rejects.toThrow();
  await expect(unlockBackup(copy, words, true)).rejects.toThrow();
  const { snapshot } = await unlockBackup(copy, NEXT, false);
  expect(snapshot.profile.id).not.toBe(before.profile.id);
  expect(openSnapshot(snapshot).wallets).toHaveLength(1);
  expect(snapshot.wallet.settings).toMatchObject({ walletName: 'Travel', cloud: {} });
  expect(snapshot.wallet.transactions).toMatchObject([{ externalTransfer: true, receipts: [{ data: receipt.data }] }]);
  expect(ledgerSummary(snapshot.wallet).balance).toBe(750);
});

test.each<[string, () => Promise<unknown>]>([
  ['Review and confirm this shared copy.', () => share(NEXT, false)],
  ['Use several unrelated words or a password manager', () => share('travel travel')],
  [
    'The wallet changed. Review the shared copy again.',
    () => shareOne(root, open(root).wallet.settings.walletId, 'as it was', NEXT, true),
  ],
  [
    'The wallet changed. Review the shared copy again.',
    async () => {
      const sharing = share();
      await Promise.all([sharing, saveLunch(root)]);
    },
  ],
  [
    'The wallet was locked. Unlock it and try again.',
    () => {
      const sharing = share();
      void lock(root);
      return sharing;
    },
  ],
])('no copy leaves the app: %s', async (message, attempt) => {
  await expect(attempt()).rejects.toThrow(message);
  expect(testSharing.files).toEqual([]);
});

test('a change of another wallet does not stand in the way of a copy', async () => {
  const sharing = share();
  await switchWallet(root, open(root).wallets[0]?.settings.walletId ?? '');
  await sharing;
  expect(testSharing.files).toHaveLength(1);
});
