import { expect, test } from 'vitest';
import { omit } from '../../ledger/fields';
import { TEST_TIME, testEntry, testRule, testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { Transaction, VaultProfile, Wallet, WalletSettings } from '../../ledger/types';
import { textDigest } from '../../platform/digest';
import { exactJson } from '../../vault/canonicalJson';
import { referenceReceipts } from '../../vault/files/receiptObjects';
import type { VaultHeader } from '../../vault/keys';
import { backupBasis } from './backupBasis';

const header = { vaultId: 'vault', createdAt: TEST_TIME } as VaultHeader;
const profile: VaultProfile = { id: 'profile', provider: 'local', createdAt: TEST_TIME };
const bill = { id: 'bill', name: 'Bill', mimeType: 'application/pdf', data: 'JVBERi0xLjQK' } as const;
const home = testWallet(
  {},
  {
    transactions: [testEntry({ id: 'b', title: 'Café' }), testEntry({ id: 'a', receipts: [bill] })],
    recurringEntries: [testRule()],
  },
);
const [coffee, lunch] = home.transactions as [Transaction, Transaction];
const cash = testWallet({ walletId: 'cash' });
const basis = backupBasis(header, profile, [home, cash]);

test('the basis is one digest over everything that a backup holds', async () => {
  const device = ['transactionsAtLastBackup', 'transactionsAtLastReminder', 'cloud', 'biometricEnabled', 'updatedAt'];
  const covered = (wallet: Wallet) => ({
    ...wallet,
    settings: omit(wallet.settings, device as (keyof WalletSettings)[]),
  });
  const sorted = [{ ...lunch, receipts: [{ ...omit(bill, ['data']), size: 9 }] }, coffee];
  const text = exactJson([
    'quonda-backup-coverage-v1',
    header,
    profile,
    [covered(cash), { ...covered(home), transactions: sorted }],
  ]);
  expect(await basis).toBe(textDigest(text));
});

const withSettings = (settings: Partial<WalletSettings>): Wallet => ({
  ...home,
  settings: { ...home.settings, ...settings },
});
const later = '2026-01-01T00:00:00.000Z';

test.each<[string, Wallet[], boolean]>([
  ['the order of wallets and entries', [cash, { ...home, transactions: [lunch, coffee] }], true],
  [
    'what the device remembers',
    [
      withSettings({
        lastBackupAt: later,
        updatedAt: later,
        cloud: { automaticBackups: false },
        backupOnChanges: true,
      }),
      cash,
    ],
    true,
  ],
  ['a field that has no value', [{ ...home, note: undefined } as Wallet, cash], true],
  ['a title', [{ ...home, transactions: [{ ...coffee, title: 'Cafe' }, lunch] }, cash], false],
  ['a name', [withSettings({ walletName: 'House' }), cash], false],
])('a change of %s', async (_, wallets, same) => {
  expect((await backupBasis(header, profile, wallets)) === (await basis)).toBe(same);
});

test('it stays when receipts move to the cloud, and changes with the passphrase', async () => {
  const { snapshot } = await referenceReceipts(testSnapshot(home, [home, cash]));
  expect(await backupBasis(header, profile, snapshot.wallets ?? [])).toBe(await basis);
  expect(await backupBasis({ ...header, passwordKey: 'new' }, profile, [home, cash])).not.toBe(await basis);
});

test('a run ends when it gets no more turns', async () => {
  const many = { ...home, transactions: Array.from({ length: 500 }, (_, index) => testEntry({ id: `e${index}` })) };
  await expect(backupBasis(header, profile, [many], () => Promise.reject(new Error('Too late')))).rejects.toThrow(
    'Too late',
  );
});
