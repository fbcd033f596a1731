import { expect, test } from 'vitest';
import { advanceTransactionReminder, transactionBackupReminderDue } from './reminderCounter';
import type { WalletUpdater } from './requests';
import { testEntry, testWallet } from './testing/records';
import type { Wallet } from './types';
import { applyWalletChange } from './walletChange';

const home = testWallet();
const work = testWallet({ walletId: 'wallet-b', walletName: 'Work' });
const open = { wallet: home, wallets: [work, home] };
const renamed = (wallet: Wallet, walletName: string) => ({ ...wallet, settings: { ...wallet.settings, walletName } });

test('a change is completed, and other wallets stay the same records', () => {
  const { next } = applyWalletChange(open, 'wallet-a', (wallet) => ({
    wallet: { ...wallet, transactions: [testEntry()] },
  }));
  expect(next.wallets[1]).toBe(next.wallet);
  expect(next.wallet.transactions[0]?.categoryId).toMatch(/^cat-/);
  expect(next.wallet.settings.transactionReminderSequence).toBe(1);
  expect(next.wallets[0]?.transactions).toBe(work.transactions);
});

test('a change that changes nothing gives the very same vault', () => {
  expect(applyWalletChange(open, 'wallet-b', (wallet) => ({ wallet, activeWalletId: '' })).next).toBe(open);
});

test.each([
  ['wallet-b', 'Work'],
  ['', 'House'],
  ['wallet-c', 'House'], // there is none, so the changed one is shown
])('after a change that activates "%s", %s is the active wallet', (activeWalletId, name) => {
  const { next } = applyWalletChange(open, 'wallet-a', (wallet) => ({
    wallet: renamed(wallet, 'House'),
    activeWalletId,
  }));
  expect(next.wallet.settings.walletName).toBe(name);
  expect(next.wallets).toContain(next.wallet);
});

test.each<[string, WalletUpdater]>([
  ['Enter a wallet name.', (wallet, wallets) => ({ wallet, wallets: wallets.map((other) => renamed(other, '')) })],
  [
    'An internal transfer needs both wallets',
    (wallet) => ({ wallet: { ...wallet, transactions: [testEntry({ action: 'moved', transferGroupId: 'g' })] } }),
  ],
  [
    'This wallet has financial history.',
    (wallet) => {
      const settings = { ...wallet.settings, baseCurrency: 'USD', financialRevision: 1 };
      return { wallet: { ...wallet, openingBalance: 1, settings } };
    },
  ],
  [
    'This wallet’s totals exceed the supported amount range.',
    (wallet) => {
      const entries = ['a', 'b'].map((id) => testEntry({ id, amount: Number.MAX_SAFE_INTEGER }));
      return { wallet: { ...wallet, transactions: entries } };
    },
  ],
])('%s', (message, updater) => {
  expect(() => applyWalletChange(open, 'wallet-a', updater)).toThrow(message);
});

test('a wallet that is gone is not changed', () => {
  const updater = () => expect.unreachable();
  expect(() => applyWalletChange(open, 'wallet-c', updater)).toThrow('This wallet is no longer available.');
});

test('the reminder counts entries that were added and forgets none', () => {
  const entries = ['a', 'b', 'c'].map((id) => testEntry({ id }));
  const of = (...transactions: Wallet['transactions']) => testWallet({}, { transactions });
  const counted = advanceTransactionReminder(
    of(...entries),
    of(testEntry({ id: 'd' }), testEntry({ id: 'a', revision: 2 })),
  );
  expect(counted.settings.transactionReminderSequence).toBe(4);
  expect(advanceTransactionReminder(counted, counted)).toBe(counted);
  expect(advanceTransactionReminder(undefined, home)).toBe(home);
  const full = testWallet({ transactionReminderSequence: Number.MAX_SAFE_INTEGER }); // by a forged backup
  expect(advanceTransactionReminder(full, { ...full, transactions: entries }).settings).toBe(full.settings);
  expect([24, 25].map((sequence) => transactionBackupReminderDue(sequence, 0, 0))).toEqual([false, true]);
});
