import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { WalletMergeChoices } from '../../../ledger/wallet/merge';
import { mergeOutcome } from './mergeOutcome';

const home = testWallet({}, { transactions: [testEntry()] });

test('a merge comes to something when every difference is decided, by choices that still fit', () => {
  const edited = testWallet({}, { transactions: [testEntry({ amount: 2000, revision: 2 })] });
  const [{ id, fingerprint } = { id: '', fingerprint: '' }] = mergeOutcome(home, edited, new Map()).conflicts;
  const choose = (choice: string): WalletMergeChoices => new Map([[id, { side: 'imported', fingerprint: choice }]]);
  expect(mergeOutcome(home, edited, choose('older'))).toMatchObject({ decided: 0, error: '' });
  expect(mergeOutcome(home, edited, choose(fingerprint))).toMatchObject({ decided: 1, merged: { balance: -2000 } });
});

test('a merge that cannot be says why, at the first look or at the last', () => {
  const digits = testWallet({ currencyPrecision: { version: 1, origin: 'standard', overrides: { EUR: 3 } } });
  expect(mergeOutcome(home, digits, new Map()).error).toMatch(/^These wallets use different decimal settings/);
  const sale = testEntry({ id: 'sale', title: 'Sale', type: 'income', amount: Number.MAX_SAFE_INTEGER });
  const rich = testWallet({}, { transactions: [sale] });
  const { merged, error } = mergeOutcome(testWallet({}, { openingBalance: 1 }), rich, new Map());
  expect([merged, error]).toEqual([undefined, expect.stringContaining('exceed the supported amount range')]);
});
