import { expect, test } from 'vitest';
import { renameCategory } from '../categories/identities';
import { TEST_TIME, testEntry, testRule, testWallet } from '../testing/records';
import { TestVault } from '../testing/TestVault';
import type { Budget, Tombstone, Transaction, Wallet } from '../types';
import { copyWallets } from './copies';
import { planWalletMerge, resolveWalletMerge, type WalletMergeChoice } from './merge';

const budget = (fields: Partial<Budget>): Budget => ({
  id: 'a',
  category: 'Bills',
  limit: 100,
  currency: 'EUR',
  period: 'monthly',
  ...fields,
});
const lunch = testWallet({}, { transactions: [testEntry()] });
const deleted = (revision: number, entityId = 'entry-a'): Tombstone => ({
  entityType: 'entry',
  entityId,
  revision,
  walletId: 'other',
  deviceId: 'device',
  deletedAt: TEST_TIME,
});
const choose = (local: Wallet, incoming: Wallet, side: WalletMergeChoice['side']) =>
  new Map(planWalletMerge(local, incoming).conflicts.map(({ id, fingerprint }) => [id, { side, fingerprint }]));
const merged = (local: Wallet, incoming: Wallet, side: WalletMergeChoice['side'] = 'imported') =>
  resolveWalletMerge(local, incoming, choose(local, incoming, side));

test('what only one side has is kept, the backup’s last', () => {
  const local = testWallet({ walletName: 'Here' }, { transactions: [testEntry()], recurringEntries: [testRule()] });
  const incoming = testWallet(
    { walletId: 'backup', savingsGoals: [] },
    {
      transactions: [
        testEntry({ id: 'entry-b', category: 'Cinema' }),
        testEntry({ revision: 2, updatedAt: '2025-02-01T00:00:00Z' }),
      ],
      categories: { income: ['Salary'], expense: ['Cinema', 'Fees'] },
      categoryColors: { income: {}, expense: { Fees: '#000000', Cinema: '#111111' } },
    },
  );
  const { conflicts, wallet } = planWalletMerge(local, incoming);
  expect(conflicts).toEqual([]);
  expect(wallet.transactions.map(({ id, revision }) => [id, revision])).toEqual([
    ['entry-a', 2],
    ['entry-b', undefined],
  ]);
  expect(wallet.categories.expense).toEqual([...local.categories.expense, 'Cinema']);
  expect(wallet.categoryColors.expense).toMatchObject({ Fees: '#159A8C', Cinema: '#111111' });
  expect(wallet.settings).toMatchObject({ walletId: 'wallet-a', walletName: 'Here' });
  expect(wallet.settings).not.toHaveProperty('savingsGoals');
});

test('an entry of a schedule is the same with and without its category type', () => {
  const local = testWallet({}, { transactions: [testEntry({ categoryType: 'expense' })] });
  expect(planWalletMerge(local, testWallet({}, { transactions: [testEntry()] })).conflicts).toEqual([]);
});

test('a receipt is the same whether its bytes are here or in the cloud', () => {
  const bill = { id: 'bill', name: 'Bill', mimeType: 'application/pdf' } as const;
  const here = testEntry({ receipts: [{ ...bill, data: 'JVBERi0xLjQK' }] });
  const inCloud = testEntry({ receipts: [{ ...bill, size: 9, sha256: 'a'.repeat(64) }] });
  const conflictsWith = (entry: Transaction) =>
    planWalletMerge(testWallet({}, { transactions: [here] }), testWallet({}, { transactions: [entry] })).conflicts;
  expect(conflictsWith(inCloud)).toEqual([]);
  expect(conflictsWith(testEntry())).toHaveLength(1);
});

test('the backup’s own decimals come with its amounts', () => {
  const currencyPrecision = { version: 1, origin: 'reviewed-import', overrides: { USD: 3 } } as const;
  const abroad = { originalCurrency: 'USD', originalMinorDigits: 3, exchangeRateSource: 'manual' } as const;
  const incoming = testWallet(
    { currencyPrecision },
    { transactions: [testEntry({ id: 'entry-b', createdAt: '2025-03-11T08:00:00.000Z', ...abroad })] },
  );
  const vault = new TestVault(testWallet({}, { transactions: [testEntry()] }));
  vault.commit((wallet) => ({ wallet: merged(wallet, incoming) }));
  expect(vault.wallet('wallet-a').settings.currencyPrecision.overrides).toEqual({ USD: 3 });
});

test('a schedule that merely moved on is not asked about and never falls back', () => {
  const behind = testWallet({}, { recurringEntries: [testRule({ nextDate: '2025-02-28', revision: 4 })] });
  const moved = { nextDate: '2025-04-30', lastProcessedDate: '2025-03-31', revision: 3 } as const;
  const ahead = testWallet({}, { recurringEntries: [testRule(moved)] });
  for (const { conflicts, wallet } of [planWalletMerge(behind, ahead), planWalletMerge(ahead, behind)]) {
    expect([conflicts, wallet.recurringEntries[0]]).toMatchObject([[], { ...moved, revision: 4 }]);
  }
});

test('a difference is decided by the person, and either side becomes the newest', () => {
  const local = testWallet({}, { transactions: [testEntry({ title: 'Here', revision: 3 })] });
  const incoming = testWallet({}, { transactions: [testEntry({ title: 'Backup', revision: 5 })] });
  const { conflicts, wallet } = planWalletMerge(local, incoming);
  expect(conflicts.map(({ id }) => id)).toEqual(['entry:entry-a']);
  expect(wallet.transactions[0]?.title).toBe('Here');
  expect(merged(local, incoming).transactions[0]).toMatchObject({ title: 'Backup', revision: 6 });
  expect(merged(local, incoming, 'local').transactions[0]).toMatchObject({ title: 'Here', revision: 6 });

  const review = 'Review every changed entry before merging.';
  expect(() => resolveWalletMerge(local, incoming, new Map())).toThrow(review);
  const edited = testWallet({}, { transactions: [testEntry({ title: 'Here', revision: 4 })] });
  expect(() => resolveWalletMerge(edited, incoming, choose(local, incoming, 'local'))).toThrow(review);
  const newest = testWallet({}, { transactions: [testEntry({ revision: Number.MAX_SAFE_INTEGER })] });
  expect(() => merged(newest, incoming)).toThrow('its revision is too large');
});

test('a deletion here and an edit there are a conflict', () => {
  const local = testWallet({}, { tombstones: [deleted(3)] });
  const incoming = testWallet({}, { transactions: [testEntry({ revision: 5 })] });
  const kept = merged(local, incoming);
  expect([kept.transactions[0]?.revision, kept.tombstones]).toEqual([6, []]);
  const gone = merged(local, incoming, 'local');
  expect([gone.transactions, gone.tombstones]).toEqual([[], [{ ...deleted(6), walletId: 'wallet-a' }]]);
  const returned = testWallet({}, { transactions: [testEntry({ revision: 5 })], tombstones: [deleted(3)] });
  expect(merged(returned, returned).transactions).toHaveLength(1); // synchronised vaults keep both
  const both = planWalletMerge(local, testWallet({}, { tombstones: [deleted(4), deleted(1, 'other')] }));
  expect([both.conflicts.length, both.wallet.tombstones.map(({ revision }) => revision)]).toEqual([0, [4, 1]]);
});

test('a copy is known by its schedules when every entry from before it is deleted', () => {
  const planned = testWallet({}, { recurringEntries: [testRule()] });
  const [copy] = copyWallets([planned], []) as [Wallet];
  expect(() => planWalletMerge(planned, copy)).toThrow('This wallet is a copy of the one in the backup.');
});

test('a copy stays one when it has taken over what was deleted since', () => {
  const [copy] = copyWallets([lunch], []) as [Wallet];
  const later: Wallet = { ...lunch, transactions: [], tombstones: [deleted(2)] };
  const { wallet } = planWalletMerge(copy, later);
  expect(wallet.transactions).toHaveLength(1);
  expect(() => planWalletMerge(wallet, lunch)).toThrow('This wallet is a copy of the one in the backup.');
  expect(() => planWalletMerge(lunch, wallet)).toThrow('This wallet is a copy of the one in the backup.');
});

test('entries that a schedule recorded in one moment are no copies of each other', () => {
  const january = testEntry({ id: 'january' });
  const february = testEntry({ id: 'february' });
  const local = testWallet({}, { transactions: [february], tombstones: [deleted(2, 'january')] });
  const incoming = testWallet({}, { transactions: [january], tombstones: [deleted(2, 'february')] });
  expect(planWalletMerge(local, incoming).conflicts).toHaveLength(2);
});

test('budgets meet by period and category, and one whose id is taken gets its own', () => {
  const vault = new TestVault(testWallet({}, { budgets: [budget({}), budget({ id: 'b', category: 'Fees' })] }));
  const incoming = testWallet(
    { walletId: 'backup' },
    {
      budgets: [
        budget({ id: 'b', limit: 300 }),
        budget({ category: 'Groceries' }),
        budget({ id: 'c', category: 'Salary' }),
      ],
    },
  );
  expect(planWalletMerge(vault.wallet('wallet-a'), incoming).conflicts.map(({ id }) => id)).toEqual([
    'budget:monthly:Bills',
  ]);
  vault.commit((wallet) => ({ wallet: merged(wallet, incoming) }));
  const { budgets } = vault.wallet('wallet-a');
  expect(budgets.map(({ category, limit }) => [category, limit])).toEqual([
    ['Bills', 300],
    ['Fees', 100],
    ['Groceries', 100],
    ['Salary', 100],
  ]);
  expect([budgets[1]?.id, budgets[3]?.id]).toEqual(['b', 'c']);
});

test.each<[string, Wallet, string]>([
  [
    'in another currency',
    testWallet({ baseCurrency: 'USD' }),
    'Only wallets with the same main currency can be merged.',
  ],
  [
    'with other digits',
    testWallet({ currencyPrecision: { version: 1, origin: 'standard', overrides: { EUR: 3 } } }),
    'These wallets use different decimal settings.',
  ],
  ['whose copy this is', copyWallets([lunch], [])[0] as Wallet, 'This wallet is a copy of the one in the backup.'],
  [
    'that has a category which was renamed here',
    testWallet({ walletId: 'other' }),
    'A shared category has different names.',
  ],
])('a wallet %s cannot be merged', (_, incoming, message) => {
  const id = lunch.settings.categoryIdentities?.find(({ name }) => name === 'Eating out')?.id ?? '';
  expect(() => planWalletMerge(renameCategory(lunch, id, 'Restaurants'), incoming)).toThrow(message);
});
