import { expect, test } from 'vitest';
import { renameCategory } from '../../../ledger/categories/identities';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { Transaction, Wallet } from '../../../ledger/types';
import { mergeFromBackup } from '../../../ledger/wallet/imports';
import type { WalletMergeChoices } from '../../../ledger/wallet/merge';
import { applyWalletChange } from '../../../ledger/walletChange';
import { type MergeOutcome, mergeOutcome } from './mergeOutcome';
import { replacementOutcome } from './replacementOutcome';

const vaultOf = (...wallets: [Wallet, ...Wallet[]]) => ({ wallet: wallets[0], wallets });
const holding = (...transactions: Transaction[]) => testWallet({}, { transactions });
const home = vaultOf(holding(testEntry()));
const bank = testWallet({ walletId: 'bank', walletName: 'Bank' });
const none: WalletMergeChoices = new Map();
const takeAll = ({ conflicts }: MergeOutcome): WalletMergeChoices =>
  new Map(conflicts.map(({ id, fingerprint }) => [id, { side: 'imported', fingerprint }]));

test('a merge comes to something when every difference is decided, by choices that still fit', () => {
  const edited = holding(testEntry({ amount: 2000, revision: 2 }));
  const [{ id, fingerprint } = { id: '', fingerprint: '' }] = mergeOutcome(home, edited, none).conflicts;
  const choose = (choice: string): WalletMergeChoices => new Map([[id, { side: 'imported', fingerprint: choice }]]);
  expect(mergeOutcome(home, edited, choose('older'))).toMatchObject({ decided: 0, error: '' });
  expect(mergeOutcome(home, edited, choose(fingerprint))).toMatchObject({ decided: 1, merged: { balance: -2000 } });
});

test('a merge that cannot be says why, at the first look or at the last', () => {
  const digits = testWallet({ currencyPrecision: { version: 1, origin: 'standard', overrides: { EUR: 3 } } });
  expect(mergeOutcome(home, digits, none).error).toMatch(/^These wallets use different decimal settings/);
  const sale = testEntry({ id: 'sale', title: 'Sale', type: 'income', amount: Number.MAX_SAFE_INTEGER });
  const { merged, error } = mergeOutcome(vaultOf(testWallet({}, { openingBalance: 1 })), holding(sale), none);
  expect([merged, error]).toEqual([undefined, expect.stringContaining('exceed the supported amount range')]);
});

const link = { action: 'moved', transferGroupId: 'group', linkedWalletId: 'bank' } as const;
const sent = testEntry({ ...link, id: 'sent', type: 'expense' });
const received = testEntry({ ...link, id: 'received', type: 'income', linkedWalletId: 'wallet-a' });

test('transfers with a wallet that is not here are refused before anything is reviewed', () => {
  const backup = holding(sent, testEntry({ amount: 2000, revision: 2 }));
  const refusal = expect.stringContaining('Choose “Add separate wallets” instead.');
  expect(mergeOutcome(home, backup, none)).toMatchObject({ conflicts: [], error: refusal });
  expect(replacementOutcome(home, backup)).toMatchObject({ error: refusal });

  const outside = testEntry({ id: 'sent', action: 'moved', externalTransfer: true, title: 'Savings' });
  const parted = vaultOf(holding(outside)); // when the other wallet was deleted
  const review = mergeOutcome(parted, holding(sent), none);
  expect(review).toMatchObject({ conflicts: [{ id: 'entry:sent' }], error: '' });
  const chosen = mergeOutcome(parted, holding(sent), takeAll(review));
  expect([chosen.decided, [...chosen.refused]]).toEqual([0, [['entry:sent', refusal]]]);
  const commit = () => applyWalletChange(parted, 'wallet-a', mergeFromBackup(vaultOf(holding(sent)), takeAll(review)));
  expect(commit).toThrow('Choose “Add separate wallets” instead.');
});

test.each<[string, Transaction[], Transaction[], boolean]>([
  ['another amount', [sent], [{ ...sent, amount: 2000 }], true],
  ['one that is new here', [], [sent], true],
  ['the same transfer', [sent], [sent, testEntry()], false],
])('the other wallet of a transfer is spoken of where it does not follow: %s', (_case, here, there, isTold) => {
  const vault = vaultOf(holding(...here), { ...bank, transactions: here.length > 0 ? [received] : [] });
  expect(mergeOutcome(vault, holding(...there), none).partsTransfers).toBe(isTold);
  expect(replacementOutcome(vault, holding(...there)).partsTransfers).toBe(isTold);
});

test('a category that was renamed here since is named, also for the backup of another vault', () => {
  const { wallet } = home;
  const id = mergeOutcome(home, wallet, none).merged?.wallet.transactions[0]?.categoryId ?? '';
  const renamed = vaultOf(renameCategory(wallet, id, 'Restaurants'));
  const strange = testWallet(
    { walletId: 'strange' },
    { transactions: [testEntry({ id: 'strange', createdAt: '2025-02-01T08:00:00.000Z' })] },
  );
  for (const backup of [wallet, strange]) {
    expect(mergeOutcome(renamed, backup, none).error.replace(/[\u2068\u2069]/g, '')).toMatch(
      /^The category “Restaurants” is called “Eating out” in the backup\./,
    );
  }
});
