import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../testing/records';
import { testSnapshot } from '../testing/TestVault';
import type { Transaction, VaultProfile } from '../types';
import {
  assertActiveWalletConsistency,
  assertTransferIntegrity,
  normalizeProfile,
  repairSnapshotStatuses,
} from './consistency';

const group = { transferGroupId: 'group' };
const sent = testEntry({ id: 'sent', action: 'moved', linkedWalletId: 'b', ...group });
const received = testEntry({ id: 'received', action: 'moved', type: 'income', linkedWalletId: 'a', ...group });
const fee = testEntry({ id: 'fee', action: 'spent', status: 'posted', ...group });
const walletsWith = (first: readonly Transaction[], second: readonly Transaction[]) => [
  testWallet({ walletId: 'a' }, { transactions: first }),
  testWallet({ walletId: 'b' }, { transactions: second }),
];

test('a transfer with its fees is whole', () => {
  expect(() => assertTransferIntegrity(walletsWith([sent, fee, { ...fee, id: 'fee-b' }], [received]))).not.toThrow();
  const external = testEntry({ action: 'moved', externalTransfer: true });
  expect(() => assertTransferIntegrity(walletsWith([external], []))).not.toThrow();
});

test.each<[string, readonly Transaction[], readonly Transaction[], string]>([
  ['one side alone', [sent], [], 'An internal transfer needs both wallets'],
  ['both sides in one wallet', [sent, received], [], 'The transfer’s wallet links or directions do not match.'],
  [
    'two senders',
    [sent],
    [{ ...received, type: 'expense' }],
    'The transfer’s wallet links or directions do not match.',
  ],
  [
    'a fee on another day',
    [sent, { ...fee, date: '2025-03-11' }],
    [received],
    'Both transfer entries and their fee must have',
  ],
  [
    'a side that waits',
    [sent],
    [{ ...received, status: 'pending_confirmation' }],
    'Both transfer entries and their fee must have',
  ],
  ['a fee at the receiver', [sent], [received, fee], 'A transfer fee must be an expense in the sending wallet.'],
  ['a link without a group', [testEntry({ linkedWalletId: 'b' })], [], 'This transfer has an incomplete wallet link.'],
  [
    'an external transfer with a group',
    [{ ...sent, externalTransfer: true }],
    [received],
    'The external transfer has an invalid link.',
  ],
])('refuses %s', (_, first, second, message) => {
  expect(() => assertTransferIntegrity(walletsWith(first, second))).toThrow(message);
});

test('the active wallet is compared by what it holds', () => {
  const [wallet, other] = walletsWith([sent, fee], []);
  if (!wallet || !other) throw new Error('no wallets');
  const reordered = Object.fromEntries(
    Object.entries({ ...wallet, extra: undefined }).reverse(),
  ) as unknown as typeof wallet;
  expect(() => assertActiveWalletConsistency(testSnapshot(reordered, [other, wallet]))).not.toThrow();
  const moved = { ...wallet, transactions: [...wallet.transactions].reverse() };
  expect(() => assertActiveWalletConsistency(testSnapshot(moved, [wallet]))).toThrow(
    'inconsistent active wallet contents',
  );
  expect(() => assertActiveWalletConsistency(testSnapshot(wallet, [other]))).toThrow(
    'inconsistent active wallet contents',
  );
});

test('a stored forecast becomes an entry that waits, and nothing else changes', () => {
  const snapshot = testSnapshot(
    testWallet({}, { transactions: [testEntry(), testEntry({ id: 'b', status: 'projected' })] }),
  );
  const repaired = repairSnapshotStatuses(snapshot);
  expect(repaired.wallet.transactions[0]).toBe(snapshot.wallet.transactions[0]);
  expect(repaired.wallet.transactions[1]).toEqual({
    ...snapshot.wallet.transactions[1],
    status: 'pending_confirmation',
  });
  expect(repaired.wallets).toEqual([repaired.wallet]);
  expect(repairSnapshotStatuses(repaired)).toBe(repaired);
});

test('a profile keeps its three fields', () => {
  const stored = { email: 'x', createdAt: 'then', provider: 'local', id: 'vault' } as VaultProfile;
  expect(JSON.stringify(normalizeProfile(stored))).toBe('{"id":"vault","provider":"local","createdAt":"then"}');
});
