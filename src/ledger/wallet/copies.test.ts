import { expect, test } from 'vitest';
import { reconcileWallet, reconciliationStatus } from '../balanceCheck';
import { applyDebtAction } from '../debts';
import { makeRateOrigin } from '../rates/rateOrigins';
import { policyRateUse, saveRatePolicy } from '../rates/savedRates';
import { canonicalSnapshotForWrite } from '../snapshot/canonical';
import { LINKED_WALLETS } from '../testing/linkedWallets';
import { TEST_TIME, testEntry, testRule, testWallet } from '../testing/records';
import { testSnapshot } from '../testing/TestVault';
import type { RatePolicy, Tombstone, Transaction, Wallet } from '../types';
import { copyWallets, standaloneWalletCopy } from './copies';

const named = (walletName: string) => testWallet({ walletName });
const namesOf = (wallets: readonly Wallet[]) => wallets.map(({ settings }) => settings.walletName);
test('copies take names that are still free, cut to fit', () => {
  const long = '😀'.repeat(100);
  const copies = copyWallets(
    [named('cash'), named('Home'), named('Home'), named(long)],
    [named('Cash'), named('cash (2)'), named(long)],
  );
  expect(namesOf(copies)).toEqual(['cash (3)', 'Home', 'Home (2)', `${'😀'.repeat(96)} (2)`]);
});

test('a transfer between copied wallets joins the copies', () => {
  const [home, savings] = copyWallets(LINKED_WALLETS.slice(0, 2), LINKED_WALLETS) as [Wallet, Wallet];
  const [fee, sent] = home.transactions as [Transaction, Transaction];
  const [received] = savings.transactions as [Transaction];
  expect(sent.linkedWalletId).toBe(savings.settings.walletId);
  expect(received.linkedWalletId).toBe(home.settings.walletId);
  expect(new Set([fee, sent, received].map(({ transferGroupId }) => transferGroupId)).size).toBe(1);
  expect(() => canonicalSnapshotForWrite(testSnapshot(home, [home, savings, ...LINKED_WALLETS]))).not.toThrow();
});

test('whatever points at a record points at its copy', () => {
  const origin = makeRateOrigin('USD', 'EUR', '0.5', 'manual', undefined, TEST_TIME);
  const review = { confirmed: true, from: 'USD', to: 'EUR', origin, scope: 'frozen', startsOn: '2025-01-01' } as const;
  const saved = saveRatePolicy(testWallet(), { ...review, reviewEveryDays: 30 });
  const policy = saved.settings.ratePolicies?.[0] as RatePolicy;
  const foreign = { originalCurrency: 'USD', exchangeRate: 0.5, rateText: '0.5', rateUse: policyRateUse(policy) };
  const made = { recurringEntryId: 'rule-a', type: 'income', ...foreign } as const;
  const tombstone = (entityId: string): Tombstone => ({
    entityType: 'entry',
    entityId,
    revision: 2,
    walletId: 'wallet-a',
    deviceId: 'device',
    deletedAt: TEST_TIME,
  });
  const indebted = applyDebtAction(
    {
      ...saved,
      recurringEntries: [testRule(foreign)],
      transactions: [
        testEntry({ id: 'first', occurrenceKey: 'rule-a:2025-01-31', date: '2025-02-03', ...made }),
        testEntry({ id: 'older', date: '2025-02-28', ...made }),
        testEntry({ id: 'paid back', amount: 500 }),
      ],
      tombstones: [tombstone('first'), tombstone('recurring-rule-a-2025-03-31')],
    },
    {
      kind: 'create',
      counterparty: 'Neighbour',
      direction: 'payable',
      principalText: '9',
      openedOn: '2025-01-01',
      dueOn: '',
      memo: '',
      originEntryId: 'first',
    },
  );
  const debtId = indebted.settings.debts?.[0]?.id ?? '';
  const repayment = { entryId: 'paid back', entryRevision: 1 } as const;
  const source = applyDebtAction(indebted, { kind: 'link-repayment', debtId, revision: 1, ...repayment });
  let next = 0;
  const [copy] = copyWallets([source], [], () => `new-${next++}`) as [Wallet];
  expect(copy.recurringEntries[0]?.id).toBe('new-1');
  expect(copy.transactions.map(({ id, occurrenceKey }) => [id, occurrenceKey])).toEqual([
    ['recurring-new-1-2025-01-31', 'new-1:2025-01-31'],
    ['recurring-new-1-2025-02-28', undefined],
    ['new-3', undefined],
  ]);
  expect(copy.tombstones.map(({ entityId, walletId }) => [entityId, walletId])).toEqual([
    ['recurring-new-1-2025-01-31', 'new-0'],
    ['recurring-new-1-2025-03-31', 'new-0'],
  ]);
  expect(copy.settings.debts).toMatchObject([
    { originEntryId: 'recurring-new-1-2025-01-31', repaymentEntryIds: ['new-3'] },
  ]);
  const policyIds = [copy.transactions[0]?.rateUse?.policyId, copy.recurringEntries[0]?.rateUse?.policyId];
  expect(policyIds).toEqual(Array(2).fill(copy.settings.ratePolicies?.[0]?.id));
  expect(() => canonicalSnapshotForWrite(testSnapshot(copy))).not.toThrow();
  expect(standaloneWalletCopy(source).settings.ratePolicies?.[0]?.reviewEveryDays).toBe(0);
});

test('a balance that was checked counts as checked in the copy, unless it had changed since', () => {
  const checked = reconcileWallet(testWallet({}, { transactions: [testEntry()] }), '5', '2025-03-31', '2025-03-31');
  const changed = { ...checked, openingBalance: 1 };
  const copies = copyWallets([checked, changed], []);
  expect(copies.map(reconciliationStatus)).toEqual(['current', 'changed']);
  expect(copies[0]?.settings.lastReconciliation?.correctionId).toBe(copies[0]?.transactions[0]?.id);
});

test('a shared wallet stands alone', () => {
  const { settings, ...records } = LINKED_WALLETS[0];
  const device = { cloud: { icloud: { account: 'a', connectedAt: TEST_TIME } }, biometricEnabled: true };
  const copy = standaloneWalletCopy({ ...records, settings: { ...settings, ...device } });
  expect(
    copy.transactions.map(({ action, externalTransfer, revision }) => [action, externalTransfer, revision]),
  ).toEqual([
    ['spent', undefined, 2],
    ['moved', true, 2],
    [undefined, undefined, undefined],
  ]);
  expect(copy.settings).toMatchObject({ walletName: 'Home', biometricEnabled: false });
  expect(copy.settings.cloud).toEqual({});
  expect(() => canonicalSnapshotForWrite(testSnapshot(copy))).not.toThrow();
});
