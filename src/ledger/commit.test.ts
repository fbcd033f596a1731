/*
 * Drives commitWalletChange against an in-memory root of two wallets, and checks what is saved,
 * what is shown and what is refused. The root's persist and publish are spies, and publish writes
 * into the same state that the getters read, so a test can compare the saved arguments with what
 * is visible afterwards. A refused change must leave both untouched. The last test covers the
 * reminder counter on its own, without the commit.
 */
import { expect, test, vi } from 'vitest';
import { commitWalletChange } from './commit';
import { advanceTransactionReminder, transactionBackupReminderDue } from './reminderCounter';
import { testEntry, testWallet } from './testing/records';
import type { Wallet } from './types';

const home = testWallet();
const work = testWallet({ walletId: 'wallet-b', walletName: 'Work' });
const renamed = (wallet: Wallet, walletName: string) => ({ ...wallet, settings: { ...wallet.settings, walletName } });

/**
 * The queue here runs a task at once, so these tests cover the steps within one commit and not the
 * order of several. Home stands second in the list, at index 1, although it is the active wallet.
 * A test locks the vault by setting state.unlocked to false, which makes the next assertCurrent
 * throw.
 */
function openRoot(targetId = 'wallet-a') {
  const state = { active: home, wallets: [work, home] as readonly Wallet[], unlocked: true };
  const context = {
    writes: { enqueue: <T>(task: () => Promise<T>) => task() },
    targetId,
    assertCurrent: () => {
      if (!state.unlocked) throw new Error('The wallet was locked.');
    },
    getWallets: () => state.wallets,
    getActiveWalletId: () => state.active.settings.walletId,
    persist: vi.fn(async () => undefined),
    publish: vi.fn((active: Wallet, wallets: readonly Wallet[]) => Object.assign(state, { active, wallets })),
  };
  return { state, context };
}

test('a change is saved, then shown, and other wallets stay the same records', async () => {
  const { state, context } = openRoot();
  await commitWalletChange(context, (wallet) => ({ wallet: { ...wallet, transactions: [testEntry()] } }));
  // State was filled by publish, so this compares what was saved with what is now shown.
  expect(context.persist).toHaveBeenCalledWith(state.active, state.wallets);
  // The active wallet has to be the very record in the list, not an equal copy.
  expect(state.wallets[1]).toBe(state.active);
  // Completed on the way, unlike the record that the updater returned.
  expect(state.active.transactions[0]?.categoryId).toMatch(/^cat-/);
  // One entry was added to a wallet that had none, which makes the counter 1.
  expect(state.active.settings.transactionReminderSequence).toBe(1);
  expect(state.wallets[0]?.transactions).toBe(work.transactions);
});

test('a change that changes nothing saves nothing', async () => {
  const { context } = openRoot();
  // The same wallet object, no list and an empty id together end the commit before any check or
  // save. An empty activeWalletId counts as none given.
  await commitWalletChange(context, (wallet) => ({ wallet, activeWalletId: '' }));
  expect(context.persist).not.toHaveBeenCalled();
});

// The three rows follow the fallbacks in order: the wallet asked for, the one active until now,
// and the changed one when the id asked for is not in the list.
test.each([
  ['wallet-b', 'Work'],
  ['', 'House'],
  ['wallet-c', 'House'], // there is none, so the changed one is shown
])('after a change that activates "%s", %s is the active wallet', async (activeWalletId, name) => {
  const { state, context } = openRoot();
  await commitWalletChange(context, (wallet) => ({ wallet: renamed(wallet, 'House'), activeWalletId }));
  expect(state.active.settings.walletName).toBe(name);
  expect(state.wallets).toContain(state.active);
});

// Each row breaks one rule and is named after the message it expects. The first returns its wallet
// unchanged, but passing a list is enough to get beyond the early return.
test.each<[string, (wallet: Wallet, wallets: readonly Wallet[]) => { wallet: Wallet; wallets?: readonly Wallet[] }]>([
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
      // Either amount alone is still an exact integer, but their sum is about twice the largest
      // safe one.
      const entries = ['a', 'b'].map((id) => testEntry({ id, amount: Number.MAX_SAFE_INTEGER }));
      return { wallet: { ...wallet, transactions: entries } };
    },
  ],
])('%s', async (message, updater) => {
  const { state, context } = openRoot();
  await expect(commitWalletChange(context, updater)).rejects.toThrow(message);
  expect(context.persist).not.toHaveBeenCalled();
  expect(state.active).toBe(home);
});

test('a wallet that is gone, or locked, is not changed', async () => {
  const updater = vi.fn((wallet: Wallet) => ({ wallet }));
  await expect(commitWalletChange(openRoot('wallet-c').context, updater)).rejects.toThrow(
    'This wallet is no longer available.',
  );
  const { state, context } = openRoot();
  state.unlocked = false;
  await expect(commitWalletChange(context, updater)).rejects.toThrow('The wallet was locked.');
  // Both refusals come before the updater's turn: the lock is tested first, then the target is
  // looked up.
  expect(updater).not.toHaveBeenCalled();
});

test('what was saved while the vault was locked is not shown', async () => {
  const { state, context } = openRoot();
  // Locks the vault in the middle of saving. The first assertCurrent has passed by then, so it is
  // the second one, after persist, that keeps the result from being published.
  context.persist.mockImplementation(async () => {
    state.unlocked = false;
  });
  const change = commitWalletChange(context, (wallet) => ({ wallet: renamed(wallet, 'House') }));
  await expect(change).rejects.toThrow('The wallet was locked.');
  expect(context.publish).not.toHaveBeenCalled();
});

test('the reminder counts entries that were added and forgets none', () => {
  const entries = ['a', 'b', 'c'].map((id) => testEntry({ id }));
  const of = (...transactions: Wallet['transactions']) => testWallet({}, { transactions });
  const counted = advanceTransactionReminder(
    of(...entries),
    of(testEntry({ id: 'd' }), testEntry({ id: 'a', revision: 2 })),
  );
  // Three entries were there before and "d" is new, so 3 + 1 = 4. The edited "a" does not count
  // again, and the missing "b" and "c" are not subtracted.
  expect(counted.settings.transactionReminderSequence).toBe(4);
  // With no new entry, or no earlier wallet to compare with, the same object comes back.
  expect(advanceTransactionReminder(counted, counted)).toBe(counted);
  expect(advanceTransactionReminder(undefined, home)).toBe(home);
  expect([24, 25].map((sequence) => transactionBackupReminderDue(sequence, 0, 0))).toEqual([false, true]);
});
