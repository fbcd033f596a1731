import { expect, test } from 'vitest';
import { applyDebtAction } from '../../ledger/debts';
import { TEST_TIME, testEntry, testRule, testWallet } from '../../ledger/testing/records';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { Budget, Transaction, VaultSnapshot, Wallet, WalletSettings } from '../../ledger/types';
import { mergeSyncSnapshots } from './mergeSyncSnapshots';
import { preserveSyncDeviceSettings, sharedSyncSnapshot } from './sharedForm';
import { syncBasis } from './syncBasis';

const lunch = testEntry({ id: 'lunch', revision: 1 });
const base = testWallet({}, { transactions: [lunch], recurringEntries: [testRule()] });
const [before] = base.transactions as [Transaction];
const withEntry = (fields: Partial<Transaction>, revision = 2): Wallet => ({
  ...base,
  transactions: [{ ...before, ...fields, revision }],
});
const withSettings = (settings: Partial<WalletSettings>, wallet = base): Wallet => ({
  ...wallet,
  settings: { ...wallet.settings, ...settings },
});
const withoutEntry: Wallet = {
  ...base,
  transactions: [],
  tombstones: [
    {
      entityType: 'entry',
      entityId: 'lunch',
      revision: 2,
      walletId: 'wallet-a',
      deviceId: 'local',
      deletedAt: TEST_TIME,
    },
  ],
};
const budget = (id: string, limit: number): Budget => ({
  id,
  category: 'Groceries',
  limit,
  currency: 'EUR',
  period: 'monthly',
});
const price = (amount: number) => ({ amount, originalAmount: amount });
const merge = (local: Wallet, remote: Wallet, from: Wallet | undefined = base) =>
  mergeSyncSnapshots(from && testSnapshot(from), testSnapshot(local), testSnapshot(remote));

test.each<[string, Wallet, Wallet, Partial<Transaction> | undefined]>([
  [
    'different fields of one entry',
    withEntry({ memo: 'Good' }),
    withEntry(price(5), 4),
    { memo: 'Good', ...price(5), revision: 5 },
  ],
  ['an edit on the other side only', base, withEntry({ title: 'Dinner' }), { title: 'Dinner', revision: 2 }],
  [
    'the same edit',
    withEntry({ title: 'Dinner' }),
    withEntry({ title: 'Dinner' }, 5),
    { title: 'Dinner', revision: 5 },
  ],
  ['a deletion here', withoutEntry, base, undefined],
  ['a deletion there', base, withoutEntry, undefined],
])('%s needs no question', async (_name, local, remote, merged) => {
  const { snapshot, conflicts } = await merge(local, remote);
  expect(conflicts).toEqual([]);
  const [entry] = snapshot.wallet.transactions;
  if (merged) expect(entry).toMatchObject(merged);
  else expect(entry).toBeUndefined();
});

test('what a later version keeps on a wallet arrives, stays and goes with it', async () => {
  const trips = { ...base, trips: [{ name: 'Rome' }] };
  const renamed = (wallet: Wallet) => withSettings({ walletName: 'Home' }, wallet);
  const merged = async (...sides: Parameters<typeof merge>) => (await merge(...sides)).snapshot.wallet;
  expect(await merged(renamed(base), trips)).toMatchObject({ trips: trips.trips, settings: { walletName: 'Home' } });
  expect(await merged(trips, renamed(trips), trips)).toHaveProperty('trips');
  expect(await merged(renamed(trips), base, trips)).not.toHaveProperty('trips');
});

test('two limits for one category and period become the same one on either side, and the chosen one counts', async () => {
  const [first, second, weekly] = [
    budget('a', 100),
    budget('b', 120),
    { ...budget('c', 30), period: 'weekly' as const },
  ];
  const withBudgets = (...budgets: Budget[]): Wallet => ({ ...base, budgets });
  for (const [local, remote] of [
    [withBudgets(first), withBudgets(second, weekly)],
    [withBudgets(second, weekly), withBudgets(first)],
  ] as const) {
    const { snapshot, conflicts } = await merge(local, remote);
    expect([conflicts, snapshot.wallet.budgets.map(({ id }) => id).sort()]).toEqual([[], ['a', 'c']]);
  }
  const path = 'wallet/wallet-a/budget/b';
  const [edited, other] = [90, 80].map((limit) => ({ ...second, limit })) as [Budget, Budget];
  const sides = [withBudgets(second), withBudgets(edited), withBudgets(first, other)].map((wallet) =>
    testSnapshot(wallet),
  ) as [VaultSnapshot, VaultSnapshot, VaultSnapshot];
  const { conflicts } = await mergeSyncSnapshots(...sides);
  const answers = new Map([[path, { fingerprint: conflicts[0]?.fingerprint ?? '', side: 'local' }]] as const);
  const { snapshot } = await mergeSyncSnapshots(...sides, answers);
  expect(snapshot.wallet.budgets).toMatchObject([{ id: 'b', limit: 90 }]);
});

test('a limit that was changed after it had given way to another device’s holds without a question', async () => {
  const [ours, changed, theirs] = [budget('b', 100), budget('b', 150), budget('a', 120)].map(
    (each): Wallet => ({ ...base, budgets: [each] }),
  ) as [Wallet, Wallet, Wallet];
  for (const [local, remote] of [
    [changed, theirs],
    [theirs, changed],
  ] as const) {
    const { snapshot, conflicts } = await merge(local, remote, ours);
    expect([conflicts, snapshot.wallet.budgets]).toMatchObject([[], [budget('a', 150)]]);
  }
  const { conflicts } = await merge(changed, base, ours);
  expect(conflicts).toHaveLength(1); // it was removed
});

test('what a schedule recorded after it had been ended elsewhere goes, unless a debt refers to it', async () => {
  const paid = (id: string) => testEntry({ id, recurringEntryId: 'rule-a', autoGenerated: true, revision: 1 });
  const recorded = applyDebtAction(
    { ...base, transactions: [lunch, paid('january'), paid('february')] },
    {
      kind: 'create',
      counterparty: 'Neighbour',
      direction: 'receivable',
      principalText: '12.50',
      openedOn: '2025-03-10',
      dueOn: '',
      memo: '',
      originEntryId: 'february',
    },
  );
  const { snapshot } = await merge(recorded, { ...base, recurringEntries: [] });
  expect(snapshot.wallet.transactions.map(({ id }) => id)).toEqual(['february', 'lunch']);
});

test('a recorded payment neither goes nor takes another price once a corrected balance counts it', async () => {
  const paid = testEntry({ id: 'january', recurringEntryId: 'rule-a', autoGenerated: true, revision: 1 });
  const corrected = testWallet(
    {},
    { ...base, transactions: [lunch, paid, testEntry({ id: 'correction', action: 'adjusted' })] },
  );
  const ended = { ...base, recurringEntries: [] };
  const dearer = testWallet(
    {},
    { ...base, transactions: [lunch, { ...paid, ...price(1500) }], recurringEntries: [testRule({ amount: 1500 })] },
  );
  for (const [local, remote] of [
    [corrected, ended],
    [corrected, dearer],
    [dearer, corrected],
  ] as const) {
    const { snapshot } = await merge(local, remote);
    expect(snapshot.wallet.transactions.find(({ id }) => id === 'january')).toMatchObject(price(1250));
  }
});

const yen = withSettings({ baseCurrency: 'JPY' }, { ...base, transactions: [], recurringEntries: [] });

test.each<[string, Wallet, Wallet, Wallet | undefined, string]>([
  ['two prices', withEntry(price(5)), withEntry(price(6)), base, 'wallet/wallet-a/entry/lunch'],
  ['an edit and a deletion', withEntry(price(5)), withoutEntry, base, 'wallet/wallet-a/entry/lunch'],
  [
    'two names',
    withSettings({ walletName: 'Home' }),
    withSettings({ walletName: 'Away' }),
    base,
    'wallet/wallet-a/settings/walletName',
  ],
  [
    'two starting balances',
    { ...base, openingBalance: 1 },
    { ...base, openingBalance: 2 },
    base,
    'wallet/wallet-a/openingBalance',
  ],
  ['another currency and a new entry', yen, withEntry(price(5)), base, 'wallet/wallet-a/currency'],
  [
    'two prices without a common past',
    withEntry(price(5)),
    withEntry(price(6)),
    undefined,
    'wallet/wallet-a/entry/lunch',
  ],
])('%s are for their owner to decide', async (_name, local, remote, from, path) => {
  const { conflicts } = await merge(local, remote, from);
  expect(conflicts.map((conflict) => conflict.path)).toEqual([path]);
});

test('a decision outweighs what it was made against, and only holds for that', async () => {
  const [first, second] = [withEntry(price(5), 4), withEntry(price(6), 7)].map((wallet) => testSnapshot(wallet)) as [
    never,
    never,
  ];
  const { conflicts } = await mergeSyncSnapshots(testSnapshot(base), first, second);
  const answers = (fingerprint = conflicts[0]?.fingerprint ?? '') =>
    new Map([['wallet/wallet-a/entry/lunch', { fingerprint, side: 'remote' }]] as const);
  const { snapshot } = await mergeSyncSnapshots(testSnapshot(base), first, second, answers());
  expect(snapshot.wallet.transactions).toMatchObject([{ amount: 6, revision: 8 }]);
  await expect(mergeSyncSnapshots(testSnapshot(base), first, second, answers('other'))).rejects.toThrow(
    'review changed',
  );
});

test('what belongs to a device is neither shared nor lost', async () => {
  const lastReconciliation = { date: '2025-03-01', amount: 5, checkedAt: TEST_TIME } as const;
  const device: Partial<WalletSettings> = {
    autoLockSeconds: 300,
    lastBackupAt: TEST_TIME,
    cloud: { automaticBackups: false },
    lastReconciliation,
  };
  const own = withSettings(device);
  const shared = sharedSyncSnapshot(testSnapshot(own));
  expect(shared.wallet.settings).toMatchObject({ autoLockSeconds: 0, cloud: {} });
  expect(shared.wallet.settings).not.toHaveProperty('lastBackupAt');
  expect(await syncBasis(testSnapshot(own))).toBe(await syncBasis(testSnapshot(base)));
  expect(await syncBasis(testSnapshot(withEntry({ memo: 'Good' })))).not.toBe(await syncBasis(testSnapshot(base)));
  expect(preserveSyncDeviceSettings(shared, [own]).wallet.settings).toMatchObject(device);
});

test('schedules stay where the device shows them, and new ones follow', () => {
  const schedules = (...ids: string[]) => ({ ...base, recurringEntries: ids.map((id) => testRule({ id })) });
  const shared = sharedSyncSnapshot(testSnapshot(schedules('rent', 'music', 'gym', 'film')));
  const { wallet } = preserveSyncDeviceSettings(shared, [schedules('rent', 'gone', 'music', 'film')]);
  expect(wallet.recurringEntries.map(({ id }) => id)).toEqual(['rent', 'music', 'film', 'gym']);
});
