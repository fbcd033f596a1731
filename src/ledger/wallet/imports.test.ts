import { expect, test } from 'vitest';
import { assertTransferIntegrity } from '../snapshot/consistency';
import { testEntry, testWallet } from '../testing/records';
import { TestVault } from '../testing/TestVault';
import type { Transaction } from '../types';
import { applyCurrencyPreview, previewCurrencyChange } from './currencyChange';
import { addFromBackup, replaceFromBackup, replacementWallet, withImportedWallet } from './imports';
import { planWalletMerge } from './merge';

const DAY = '2025-03-10';
const link = { action: 'moved', transferGroupId: 'group', date: DAY } as const;
const sent = testEntry({ ...link, id: 'sent', type: 'expense', amount: 10_000, linkedWalletId: 'bank' });
const received = testEntry({ ...link, id: 'received', type: 'income', amount: 10_000, linkedWalletId: 'wallet-a' });
const fee = testEntry({ id: 'fee', action: 'spent', transferGroupId: 'group', date: DAY });
const cashWith = (...transactions: Transaction[]) => testWallet({}, { transactions });
const bank = testWallet({ walletId: 'bank', walletName: 'Bank' }, { transactions: [received] });

test.each<[string, Transaction[], Transaction[], boolean]>([
  ['the same transfer stays one', [sent], [sent], true],
  ['another title leaves it one', [sent], [{ ...sent, title: 'Savings' }], true],
  ['another amount parts it', [sent], [{ ...sent, amount: 20_000 }], false],
  ['another day parts it', [sent], [{ ...sent, date: '2025-03-11' }], false],
  ['one that the backup does not know yet leaves the other side alone', [sent], [], false],
])('%s', (_case, before, after, linked) => {
  const cash = cashWith(...before);
  const { wallets } = withImportedWallet([cash, bank], cash, replacementWallet(cash, cashWith(...after)));
  expect(() => assertTransferIntegrity(wallets)).not.toThrow();
  const sides = wallets.flatMap(({ transactions }) => transactions);
  expect(sides.every(({ transferGroupId }) => Boolean(transferGroupId) === linked)).toBe(true);
  const [merged] = wallets;
  if (merged) expect(planWalletMerge(merged, cashWith(...after)).conflicts).toEqual([]);
});

test.each<[string, Transaction, Partial<Transaction>]>([
  ['a transfer that was deleted since comes back on its own side alone', sent, { externalTransfer: true }],
  ['its fee can come back without it', fee, { action: 'spent' }],
])('%s', (_case, returning, expected) => {
  const cash = cashWith();
  const emptied = { ...bank, transactions: [] };
  const { wallet, wallets } = withImportedWallet([cash, emptied], cash, cashWith(returning));
  expect(wallet.transactions).toMatchObject([{ id: returning.id, ...expected }]);
  expect(() => assertTransferIntegrity(wallets)).not.toThrow();
});

test('a wallet is replaced and takes another currency, though a forged backup has brought its counter to the end', () => {
  const financialRevision = Number.MAX_SAFE_INTEGER;
  const vault = new TestVault(testWallet({ financialRevision }), testWallet({ walletId: 'bank', financialRevision }));
  vault.commit(replaceFromBackup({ wallet: cashWith(testEntry()) }));
  const preview = previewCurrencyChange(vault.wallet('bank'), vault.wallets, { currency: 'USD', name: 'Bank' });
  vault.commit((...found) => applyCurrencyPreview(...found, preview), 'bank');
  expect(vault.wallet('wallet-a').transactions).toHaveLength(1);
  expect(vault.wallet('bank').settings.baseCurrency).toBe('USD');
});

test('a transfer into a wallet that the vault does not have is refused', () => {
  const cash = cashWith();
  expect(() => withImportedWallet([cash], cash, cashWith(sent))).toThrow('Choose “Add separate wallets” instead.');
  const vault = new TestVault(cash);
  vault.commit(addFromBackup({ wallet: cashWith(sent), wallets: [cashWith(sent), bank] }));
  expect(vault.wallets.map(({ transactions }) => transactions.length)).toEqual([0, 1, 1]);
});

test('wallets that come in beside the others are connected as those are', () => {
  const cloud = { automaticBackups: false };
  const vault = new TestVault(testWallet({ cloud }));
  vault.commit(addFromBackup({ wallet: cashWith() }));
  expect(vault.wallets.map(({ settings }) => settings.cloud)).toEqual([cloud, cloud]);
});

test('a backup takes the place of the wallet that it was made of, whichever is open', () => {
  const vault = new TestVault(cashWith(testEntry()), { ...bank, transactions: [] });
  const backup = testWallet({ walletId: 'bank' }, { transactions: [testEntry({ id: 'interest' })] });
  vault.commit(replaceFromBackup({ wallet: backup }));
  const entryIds = vault.wallets.map(({ transactions }) => transactions.map(({ id }) => id));
  expect([entryIds, vault.snapshot.activeWalletId]).toEqual([[['entry-a'], ['interest']], 'bank']);
});
