import { expect, test } from 'vitest';
import { assertTransferIntegrity } from '../snapshot/consistency';
import { TEST_TIME, testEntry, testRule, testWallet } from '../testing/records';
import type { DateKey, Tombstone, Transaction, Wallet } from '../types';
import { alignTransferFees, confirmMovement, deleteMovement, restoreMovement } from './deletion';

const waits = { status: 'pending_confirmation' } as const;

/** Money sent from one wallet to the other with a fee, and an entry that has nothing to do with it. */
function transferWallets(fields: Partial<Transaction> = {}, receivedOn: DateKey = '2025-03-10'): Wallet[] {
  const shared = { transferGroupId: 'group', ...fields };
  const sent = testEntry({ id: 'sent', action: 'moved', linkedWalletId: 'b', ...shared });
  const fee = testEntry({ id: 'fee', action: 'spent', ...shared });
  const received = testEntry({ id: 'received', action: 'moved', type: 'income', linkedWalletId: 'a', ...shared });
  return [
    testWallet({ walletId: 'a' }, { transactions: [fee, sent, testEntry()] }),
    testWallet({ walletId: 'b' }, { transactions: [{ ...received, date: receivedOn }] }),
    testWallet({ walletId: 'c' }),
  ];
}

const ids = (wallets: readonly Wallet[]) => wallets.map(({ transactions }) => transactions.map(({ id }) => id));

test('deleting one side of a transfer takes the other and the fee, and undo brings all back', () => {
  const wallets = transferWallets({ revision: 3 });
  const { wallets: left, deleted } = deleteMovement(wallets, 'b', 'received', false, 'device');
  expect(ids(left)).toEqual([['entry-a'], [], []]);
  expect(left[2]).toBe(wallets[2]);
  expect(left[0]?.tombstones.map(({ entityId, revision }) => [entityId, revision])).toEqual([
    ['fee', 4],
    ['sent', 4],
  ]);
  const restored = restoreMovement(left, deleted);
  expect(ids(restored)).toEqual([['entry-a', 'fee', 'sent'], ['received'], []]);
  expect(restored[1]).toMatchObject({ tombstones: [], transactions: [{ revision: 5 }] });
  expect(() => restoreMovement([left[0] as Wallet], deleted)).toThrow(
    'A wallet needed for undo is no longer available.',
  );
  expect(ids(deleteMovement(wallets, 'a', 'fee', false, 'device').wallets)).toEqual([
    ['sent', 'entry-a'],
    ['received'],
    [],
  ]);
});

test('an entry whose revision is the greatest there is, as forged backups may have it, goes and comes back', () => {
  const last = Number.MAX_SAFE_INTEGER;
  const { wallets, deleted } = deleteMovement(transferWallets({ revision: last }), 'b', 'received', false, 'device');
  expect(wallets[0]?.tombstones).toMatchObject([{ revision: last }, { revision: last }]);
  expect(restoreMovement(wallets, deleted)[1]).toMatchObject({ transactions: [{ revision: last }] });
});

test('a fee that was deleted alone comes back to its transfer, which has happened on another day meanwhile', () => {
  const { wallets, deleted } = deleteMovement(transferWallets(waits), 'a', 'fee', false, 'device');
  const sent = wallets[0]?.transactions[0] as Transaction;
  const restored = restoreMovement(confirmMovement(wallets, 'a', sent, '2025-03-12', '2025-03-11'), deleted);
  expect(restored[0]?.transactions[2]).toMatchObject({ id: 'fee', date: '2025-03-11', status: 'posted' });
  expect(() => assertTransferIntegrity(restored)).not.toThrow();
});

test('with what follows go the schedule and its later entries that still wait', () => {
  const of = (id: string, date: DateKey, fields: Partial<Transaction> = {}) =>
    testEntry({ id, date, recurringEntryId: 'rule-a', ...fields });
  const old: Tombstone = {
    entityType: 'entry',
    entityId: 'b',
    revision: 9,
    walletId: 'wallet-a',
    deviceId: 'other',
    deletedAt: TEST_TIME,
  };
  const transactions = [
    of('a', '2025-02-01', waits),
    of('b', '2025-03-01'),
    of('c', '2025-04-01', waits),
    of('d', '2025-05-01'),
  ];
  const wallet = testWallet({}, { transactions, recurringEntries: [testRule()], tombstones: [old] });
  const { wallets, deleted } = deleteMovement([wallet], 'wallet-a', 'b', true, 'device');
  expect(ids(wallets)).toEqual([['a', 'd']]);
  expect(wallets[0]?.recurringEntries).toEqual([]);
  expect(wallets[0]?.tombstones.map(({ entityId }) => entityId)).toEqual(['b', 'c', 'rule-a']);
  expect(restoreMovement(wallets, deleted)[0]?.recurringEntries).toEqual([
    { ...wallet.recurringEntries[0], revision: 3 },
  ]);
  expect(ids(deleteMovement([wallet], 'wallet-a', 'b', false, 'device').wallets)).toEqual([['a', 'c', 'd']]);
});

test.each([
  ['fee', 'a'],
  ['sent', 'a'],
  ['received', 'b'],
])('a planned transfer happens on one day, whole, when "%s" in wallet %s is confirmed', (id, walletId) => {
  const wallets = transferWallets(waits);
  const entry = testEntry({ id });
  const confirmed = confirmMovement(wallets, walletId, entry, '2025-03-12', '2025-03-11');
  const moved = confirmed.flatMap(({ transactions }) => transactions).filter(({ transferGroupId }) => transferGroupId);
  expect(moved.map(({ status, date, revision }) => `${status} ${date} ${revision}`)).toEqual(
    Array(3).fill('posted 2025-03-11 2'),
  );
  expect(confirmed[2]).toBe(wallets[2]);
  expect(confirmMovement(confirmed, walletId, entry, '2025-03-12')).toBe(confirmed);
});

test.each<[string, Wallet[], Partial<Transaction>, DateKey | undefined, string]>([
  [
    'a future entry',
    [testWallet({}, { transactions: [testEntry({ ...waits, date: '2025-03-13' })] })],
    {},
    '2025-03-12',
    'This transaction is planned for a future date.',
  ],
  [
    'a future day',
    [testWallet({}, { transactions: [testEntry(waits)] })],
    {},
    '2025-03-13',
    'Choose the day the money moved, on or before today.',
  ],
  [
    'an unreviewed rate',
    [testWallet({}, { transactions: [testEntry({ ...waits, needsRateReview: true })] })],
    {},
    undefined,
    'Open this entry and confirm its exchange rate',
  ],
  [
    'a projection',
    [testWallet()],
    { status: 'projected', recurringEntryId: 'rule-a' },
    undefined,
    'Reopen this wallet to refresh',
  ],
  ['a missing entry', [testWallet()], {}, undefined, 'This transaction is no longer available.'],
  ['a missing wallet', [], {}, undefined, 'This wallet is no longer available.'],
  [
    'a later other side',
    transferWallets(waits, '2025-03-13'),
    { id: 'sent' },
    undefined,
    'Both sides of the transfer must have a date',
  ],
  [
    'a missing other side',
    transferWallets(waits).slice(0, 1),
    { id: 'sent' },
    undefined,
    'The other side of this transfer is missing.',
  ],
])('%s cannot be confirmed', (_, wallets, fields, date, message) => {
  const walletId = wallets[0]?.settings.walletId ?? '';
  expect(() => confirmMovement(wallets, walletId, testEntry(fields), '2025-03-12', date)).toThrow(message);
});

test('a projection confirms the entry that was recorded for its day', () => {
  const stored = testEntry({ ...waits, id: 'recurring-rule-a-2025-03-10', recurringEntryId: 'rule-a' });
  const wallet = testWallet({}, { transactions: [stored] });
  const projection = testEntry({ id: 'projection-rule-a-2025-03-10', status: 'projected', recurringEntryId: 'rule-a' });
  const [confirmed] = confirmMovement([wallet], 'wallet-a', projection, '2025-03-12');
  expect(confirmed?.transactions[0]).toMatchObject({ id: stored.id, status: 'posted', date: '2025-03-10' });
});

test('fees follow the side that was edited', () => {
  const wallets = transferWallets();
  const edited = testEntry({ ...wallets[0]?.transactions[1], date: '2025-03-20', ...waits });
  const aligned = alignTransferFees(wallets, edited);
  expect(aligned[0]?.transactions[0]).toMatchObject({ id: 'fee', date: '2025-03-20', ...waits, revision: 2 });
  expect(aligned[0]?.transactions[1]).toBe(wallets[0]?.transactions[1]);
  expect(alignTransferFees(aligned, edited)[0]).toBe(aligned[0]);
});
