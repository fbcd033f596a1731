import { expect, test } from 'vitest';
import { TEST_TIME, testEntry, testWallet } from '../../../ledger/testing/records';
import type { Budget, Transaction } from '../../../ledger/types';
import type { WalletMergeVersion } from '../../../ledger/wallet/merge';
import { FULL_RULE } from '../../../vault/testing/fullRecords';
import { deletionLine, versionLines } from './versionLines';

const wallet = testWallet({ currencyPrecision: { version: 1, origin: 'standard', overrides: { EUR: 3 } } });
const deletion = {
  entityType: 'entry',
  entityId: 'a',
  revision: 1,
  walletId: 'a',
  deviceId: 'a',
  deletedAt: TEST_TIME,
} as const;
const told = (version: WalletMergeVersion, other: WalletMergeVersion = { deletion }) => {
  const lines = [...versionLines(version, other, wallet), deletionLine(version) ?? []].flat();
  return lines.map((line) => line.replace(/[\u2068\u2069]/g, ''));
};

test('an entry tells what it is, and what the other version has of it only once', () => {
  const rate = { exchangeRate: 0.8, rateText: '0.8', exchangeRateSource: 'manual' } as const;
  const abroad = { ...rate, originalAmount: 1500, originalCurrency: 'USD', amount: 1200 };
  const entry = testEntry({ memo: 'Window seat', status: 'pending_confirmation', ...abroad });
  expect(told({ record: entry })).toEqual([
    'Lunch',
    'Expense, €12.00',
    'Original amount: $15.00',
    expect.stringMatching(/^Saved exchange rate: 0.8, Jan 1, 2025/),
    'Category: Eating out',
    'Note: Window seat',
    'Date: Mar 10, 2025',
    'Status: Needs confirmation',
    'Action: Expense',
  ]);
  const common = told({ record: entry }, { record: testEntry({ memo: 'Window seat', ...abroad }) });
  expect(common.filter((line) => /^(Saved|Note)/.test(line))).toEqual([]);
});

test('versions that differ in their shares, their receipts or in what they carry forward can be told apart', () => {
  const receipt = { id: 'bill', name: 'Bill', mimeType: 'application/pdf', data: 'JVBERi0xLjQK' } as const;
  const entry = testEntry();
  const withReceipt = testEntry({ receipts: [receipt, { ...receipt, id: 'slip', name: 'Slip' }] });
  const budget: Budget = { id: 'a', category: 'Bills', limit: 12_500, currency: 'EUR', period: 'monthly' };
  const carried: Budget = { ...budget, rollover: { since: '2025-03-01', limits: [] } };
  const added = (more: Transaction | Budget, less: Transaction | Budget) => {
    const known = told({ record: less }, { record: more });
    return told({ record: more }, { record: less }).filter((line) => !known.includes(line));
  };
  expect(added(withReceipt, entry)).toEqual(['Receipts: Bill, Slip']);
  const share = (category: string, amount: number) => ({ category, amount, originalAmount: amount });
  const shared = testEntry({ splits: [share('Eating out', 1000), share('Groceries', 250)] });
  expect(added(shared, entry)).toEqual(['Category: Eating out €10.00, Groceries €2.50']);
  expect(added(carried, budget)).toEqual(['Rollover since Mar 1, 2025']);
});

test('a schedule tells its dates and prices', () => {
  expect(told({ record: FULL_RULE }).slice(-8)).toEqual([
    'Every 5 weeks, Paused',
    'Next date: Apr 11, 2025',
    'Posting: Ask for confirmation',
    'First date: Jan 31, 2025',
    'Last charge: Jan 31, 2026',
    'Trial ends: Feb 28, 2025',
    'Cancel with provider by: Dec 31, 2025',
    '$15.00 (€12.00) from Jun 1, 2025',
  ]);
});

test('a budget has the digits of its wallet, a deletion just its time', () => {
  const budget: Budget = { id: 'a', category: 'Bills', limit: 12_500, currency: 'EUR', period: 'monthly' };
  expect(told({ record: budget })).toEqual(['Bills, Monthly', '€12.500']);
  expect(told({ deletion })).toEqual([expect.stringMatching(/^Deleted on Jan 1, 2025/)]);
});
