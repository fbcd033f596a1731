import { expect, test } from 'vitest';
import { reconcileWallet, reconciliationPreview, reconciliationStatus } from './balanceCheck';
import { testEntry, testWallet } from './testing/records';
import { TestVault } from './testing/TestVault';
import type { Transaction, Wallet } from './types';

const wallet = testWallet(
  {},
  {
    openingBalance: 10_000,
    transactions: [
      testEntry({ amount: 1000 }),
      testEntry({ id: 'waits', status: 'pending_confirmation' }),
      testEntry({ id: 'later', date: '2025-03-20' }),
    ],
  },
);
const withEntry = (target: Wallet, id: string, fields: Partial<Transaction>): Wallet => ({
  ...target,
  transactions: target.transactions.map((entry) => (entry.id === id ? { ...entry, ...fields } : entry)),
});

test('a difference becomes one dated correction, first in the list', () => {
  expect(reconciliationPreview(wallet, '84.75', '2025-03-15')).toEqual({
    target: 8475,
    recorded: 9000,
    difference: -525,
  });
  const vault = new TestVault(wallet);
  vault.commit((target) => ({ wallet: reconcileWallet(target, '84.75', '2025-03-15') }));
  const [correction, ...others] = vault.snapshot.wallet.transactions;
  expect(correction).toMatchObject({
    title: 'Balance correction',
    action: 'adjusted',
    type: 'expense',
    status: 'posted',
    amount: 525,
    date: '2025-03-15',
  });
  expect(others).toHaveLength(3);
  const check = vault.snapshot.wallet.settings.lastReconciliation;
  expect(check).toMatchObject({ date: '2025-03-15', amount: 8475, correctionId: correction?.id });
  expect(reconciliationStatus(vault.snapshot.wallet)).toBe('current');
});

const checked = reconcileWallet(wallet, '90', '2025-03-15');

test.each<[string, Wallet, string]>([
  ['a check that found no difference', checked, 'current'],
  ['an entry after the day', withEntry(checked, 'later', { amount: 5 }), 'current'],
  ['a memo', withEntry(checked, 'entry-a', { memo: 'cash' }), 'current'],
  ['an amount that was covered', withEntry(checked, 'entry-a', { amount: 5 }), 'changed'],
  ['an entry that now happened', withEntry(checked, 'waits', { status: 'posted' }), 'changed'],
  ['an entry moved out of the period', withEntry(checked, 'entry-a', { date: '2025-03-16' }), 'changed'],
  ['another starting balance', { ...checked, openingBalance: 1 }, 'changed'],
  ['no check', wallet, 'none'],
  ['an older check', testWallet({ lastReconciliation: { date: '2025-01-01', amount: 0, checkedAt: '' } }), 'untracked'],
])('what the last check is worth after %s', (_, target, status) => {
  expect(reconciliationStatus(target)).toBe(status);
});

test('a check is stored with the digest that every device takes of it', () => {
  const small = testWallet({}, { openingBalance: -5, transactions: [testEntry({ exchangeRate: 1e-7 })] });
  const { lastReconciliation } = reconcileWallet(small, '-12.55', '2025-03-10').settings;
  // sha256 of ["balance-check-v1","EUR",-5,[["entry-a","2025-03-10","expense",1250,1250,"EUR","EUR",1e-7]]]
  expect(lastReconciliation?.basisHash).toBe('d52660f99c5fe503ba70283a4639410081953097a25a85a81547d19c3057017a');
  expect(lastReconciliation).not.toHaveProperty('correctionId');
});

test('only a day that has come can be checked', () => {
  for (const date of ['2025-02-30', '2025-03-16'] as const) {
    expect(() => reconcileWallet(wallet, '1', date, '2025-03-15')).toThrow('Choose today or an earlier valid date.');
  }
  expect(() => reconcileWallet(wallet, '1.234', '2025-03-15')).toThrow('EUR supports 2 decimal places.');
});
