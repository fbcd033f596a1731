import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from '../ledger/snapshot/canonical';
import { judgeLargeChange } from '../ledger/snapshot/judgeLargeChange';
import { householdWallet } from '../ledger/testing/household';
import type { Transaction, VaultSnapshot, Wallet } from '../ledger/types';
import { lock } from './gate/locking';
import { judgeOpenedVault } from './judging';
import { createRoot, type Root, unlockedVault } from './root';
import type { UnlockedVault } from './rootState';

setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

/** The last entry counts how often it is read. */
function openHousehold(root: Root) {
  const look = vi.fn(() => 'Paid by card');
  const { transactions, ...household } = householdWallet({ entries: 2500 });
  const watched = Object.defineProperty({ ...transactions.at(-1) }, 'memo', { get: look, enumerable: true });
  const wallet: Wallet = { ...household, transactions: [...transactions.slice(0, -1), watched as Transaction] };
  root.state.set({ vault: { mode: 'unlocked', wallet, wallets: [wallet] } as unknown as UnlockedVault });
  return { look, wallet: new WeakRef(wallet) };
}

test('the first save looks only at what it changes', async () => {
  const root = createRoot();
  const { look } = openHousehold(root);
  await judgeOpenedVault(root);
  expect(look).toHaveBeenCalled();
  look.mockClear();
  const { wallet } = unlockedVault(root) as UnlockedVault;
  const [first, ...others] = wallet.transactions;
  const changed = { ...wallet, transactions: [{ ...first, title: 'Lunch' } as Transaction, ...others] };
  canonicalSnapshotForWrite(snapshotOf(changed));
  expect(look).not.toHaveBeenCalled();
});

test.each(['a change of thousands of entries', 'a wallet from a backup'])(
  '%s leaves its save nothing to judge',
  async (kind) => {
    const wallet = householdWallet({ entries: 2500 });
    canonicalSnapshotForWrite(snapshotOf(wallet));
    const look = vi.fn(() => 'Paid by card');
    const [first, ...others] = wallet.transactions.map((entry) => ({ ...entry, title: 'Lunch' }));
    const watched = Object.defineProperty({ ...first }, 'memo', { get: look, enumerable: true }) as Transaction;
    const changed = { ...wallet, transactions: [watched, ...others] };
    await judgeLargeChange(kind === 'a wallet from a backup' ? undefined : wallet, changed);
    expect(look).toHaveBeenCalled();
    look.mockClear();
    assertSnapshotAdmissible(canonicalSnapshotForWrite(snapshotOf(changed)));
    expect(look).not.toHaveBeenCalled();
  },
);

test('a lock ends it, and nothing of the wallet stays in memory', async () => {
  const root = createRoot();
  const { wallet, look } = openHousehold(root);
  const judging = judgeOpenedVault(root);
  await Promise.resolve(); // the first turn
  void lock(root);
  await judging;
  await new Promise((resolve) => setTimeout(resolve));
  collectGarbage();
  expect(wallet.deref()).toBeUndefined();
  expect(look).not.toHaveBeenCalled();
});

function snapshotOf(wallet: Wallet): VaultSnapshot {
  const savedAt = '2026-03-20T12:00:00.000Z';
  return { profile: { id: 'vault-1', provider: 'local', createdAt: savedAt }, wallet, wallets: [wallet], savedAt };
}
