import { beforeEach, expect, test, vi } from 'vitest';
import { confirmEntry } from '../../ledger/entries/entryChanges';
import { testRule, testWallet } from '../../ledger/testing/records';
import type { Transaction, Wallet } from '../../ledger/types';
import { vaultRepository } from '../../vault/repository';
import { commitWalletState } from '../commits';
import { createRoot, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { catchUpNewDay, catchUpSchedules, followSchedules } from './catchUpSchedules';

const save = vi.spyOn(vaultRepository, 'save');
beforeEach(() => {
  save.mockReset().mockResolvedValue();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 5, 10, 9) });
});

const rent = testRule({
  id: 'rent',
  frequency: 'monthly',
  startDate: '2026-04-01',
  nextDate: '2026-04-01',
  mode: 'auto_post',
});

function openWallet(wallet: Wallet) {
  const root = createRoot();
  followSchedules(root);
  root.state.set({ vault: { mode: 'unlocked', wallet, wallets: [wallet] } as Partial<UnlockedVault> as UnlockedVault });
  const dates = () => unlockedVault(root)?.wallet.transactions.map(({ date }) => date);
  return { root, dates };
}

test('a rent that was due three times while the app was closed is recorded when the vault opens, and told once', async () => {
  const { root, dates } = openWallet(testWallet({}, { recurringEntries: [rent] }));
  await root.appWrites.idle();
  expect(dates()).toEqual(['2026-04-01', '2026-05-01', '2026-06-01']);
  const told = { notice: expect.stringContaining('3'), saveError: '', saveInProgress: false };
  await vi.waitFor(() => expect(root.state.get()).toMatchObject(told));
  root.state.set({ notice: '' });
  await catchUpSchedules(root);
  expect(save).toHaveBeenCalledTimes(1);
  expect(root.state.get().notice).toBe('');
});

test('the notice is written in the language of the wallet, although its texts are only on their way', async () => {
  const gym = { ...rent, id: 'gym', mode: 'remind_only' } as const;
  const { root } = openWallet(testWallet({ languageOverride: 'ar' }, { recurringEntries: [rent, gym] }));
  const notice = 'معاملات متكرّرة سُجّلت: ٣، مبالغ تحتاج إلى تأكيد: ٣';
  await vi.waitFor(() => expect(root.state.get().notice).toBe(notice));
});

test('the notice of new entries goes with the first answer to one of them, and not with other changes', async () => {
  const { root } = openWallet(testWallet({}, { recurringEntries: [{ ...rent, mode: 'remind_only' }] }));
  await root.appWrites.idle();
  await vi.waitFor(() => expect(root.state.get().notice).toContain('3 amounts need confirmation'));
  await commitWalletState(root, (wallet) => ({ wallet: { ...wallet, openingBalance: 100 } }));
  expect(root.state.get().notice).not.toBe('');
  const [april] = unlockedVault(root)?.wallet.transactions ?? [];
  await commitWalletState(root, confirmEntry(april as Transaction, '2026-04-02'));
  expect(root.state.get().notice).toBe('');
});

test('the notice of recorded entries goes when another device had ended their schedule before', async () => {
  const { root } = openWallet(testWallet({}, { recurringEntries: [rent] }));
  await vi.waitFor(() => expect(root.state.get().notice).toContain('3'));
  const [april] = unlockedVault(root)?.wallet.transactions ?? [];
  const ended = { transactions: [april as Transaction], recurringEntries: [] };
  await commitWalletState(root, (wallet) => ({ wallet: { ...wallet, ...ended } }));
  expect(root.state.get().notice).toBe('');
});

test('a schedule that is saved with a start in the past is complete at once', async () => {
  const { root, dates } = openWallet(testWallet());
  await commitWalletState(root, (wallet) => ({ wallet: { ...wallet, recurringEntries: [rent] } }));
  await root.appWrites.idle();
  expect(dates()).toHaveLength(3);
});

test('a rent that comes due at midnight is recorded in a vault that stays open', async () => {
  const { root, dates } = openWallet(testWallet({}, { recurringEntries: [rent] }));
  await root.appWrites.idle();
  vi.setSystemTime(new Date(2026, 6, 1));
  await catchUpNewDay(root);
  expect(dates()).toEqual(['2026-04-01', '2026-05-01', '2026-06-01', '2026-07-01']);
});

test('an update that the ledger refuses tells its reason', async () => {
  const { root } = openWallet(
    testWallet({}, { recurringEntries: [{ ...rent, frequency: 'daily', nextDate: '1700-01-01' }] }),
  );
  await vi.waitFor(() =>
    expect(root.state.get().saveError).toMatch(/^Too many scheduled occurrences to update at once/),
  );
});

test('a failed update says so until a retry succeeds', async () => {
  save.mockRejectedValueOnce(Object.assign(new Error('disk I/O error'), { code: 'ERR_DATABASE' }));
  const { root, dates } = openWallet(testWallet({}, { recurringEntries: [rent] }));
  await root.appWrites.idle();
  await vi.waitFor(() => expect(root.state.get().saveError).toContain('Automatic schedule update failed'));
  expect(dates()).toEqual([]);
  await catchUpSchedules(root);
  expect(root.state.get()).toMatchObject({ saveError: '', saveInProgress: false });
  expect(dates()).toHaveLength(3);
});
