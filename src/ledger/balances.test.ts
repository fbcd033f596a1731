import { afterEach, expect, test } from 'vitest';
import {
  assertWalletReportingRange,
  calendarMonthKey,
  expenseTotalsByCategory,
  ledgerSummary,
  recordedBalanceAtDate,
  WalletReportingRangeError,
  walletMonthMetrics,
} from './balances';
import { testEntry, testRule, testWallet } from './testing/records';
import type { Transaction } from './types';

const { TZ } = process.env;
afterEach(() => {
  if (TZ === undefined) delete process.env.TZ;
  else process.env.TZ = TZ;
});

const MOMENT = new Date(2025, 2, 15, 12);
const entries = (...fields: Partial<Transaction>[]) =>
  fields.map((each, index) => testEntry({ id: `entry-${index}`, ...each }));

test('the month counts what happened, what waits and what the schedules will bring', () => {
  const transactions = entries(
    { amount: 2000 },
    { amount: 500, action: 'refunded', type: 'income', date: '2025-03-12' },
    { amount: 5000, action: 'moved', date: '2025-03-02' },
    { amount: 100_000, type: 'income', category: 'Salary', date: '2025-02-28' },
    { amount: 300, status: 'pending_confirmation', date: '2025-02-10' },
    { amount: 400, status: 'pending_confirmation', date: '2025-04-01' },
    { amount: 700, status: 'pending_confirmation', type: 'income', action: 'moved', date: '2025-03-20' },
    { amount: 250, status: 'pending_confirmation', action: 'moved', date: '2025-03-31' },
  );
  // Three days behind: the first of its two dates this month is overdue.
  const behind = testRule({ id: 'gym', amount: 1000, frequency: 'fortnightly', nextDate: '2025-03-12' });
  const paused = testRule({ active: false, nextDate: '2025-03-20' });
  const wallet = testWallet({}, { openingBalance: 10_000, transactions, recurringEntries: [behind, paused] });
  expect(walletMonthMetrics(wallet, MOMENT)).toEqual({
    spentSoFar: 1500,
    upcomingCommitments: 2300,
    expectedIncome: 0,
    scheduledOutflows: 2300,
    otherInflows: 700,
    otherOutflows: 250,
    recordedBalance: 103_500,
    projectedBalance: 101_650,
    overdueCount: 2,
    plannedCount: 5,
  });
  expect(ledgerSummary(wallet)).toEqual({
    income: 100_000,
    expense: 1500,
    cashIn: 100_500,
    cashOut: 7000,
    balance: 103_500,
  });
  expect(recordedBalanceAtDate(wallet, '2025-03-02')).toBe(105_000);
  expect(recordedBalanceAtDate(wallet, '2025-03-02', 'entry-2')).toBe(110_000);
});

test('a split counts under each of its categories, and its refund takes it back', () => {
  const splits = [
    { category: 'constructor', originalAmount: 2000, amount: 2000 },
    { category: 'Home', originalAmount: 1000, amount: 1000 },
  ];
  const [bought, returned] = entries(
    { amount: 3000, category: 'constructor', splits },
    { amount: 3000, category: 'constructor', splits, action: 'refunded', type: 'income' },
  ) as [Transaction, Transaction];
  expect([...expenseTotalsByCategory([bought])]).toEqual([
    ['constructor', 2000],
    ['Home', 1000],
  ]);
  expect([...expenseTotalsByCategory([bought, returned]).values()]).toEqual([0, 0]);
});

test('the month is that of the local clock', () => {
  process.env.TZ = 'Asia/Tokyo';
  expect(calendarMonthKey(new Date('2025-02-28T15:30:00Z'))).toBe('2025-03');
});

const MOST = Number.MAX_SAFE_INTEGER;

test.each([
  ['the largest income', 0, [{ amount: MOST, type: 'income' }], true],
  [
    'one more, although it only waits',
    0,
    [
      { amount: MOST, type: 'income' },
      { type: 'income', status: 'projected' },
    ],
    false,
  ],
  ['the lowest balance with income', -MOST, [{ amount: MOST, type: 'income' }], true],
  ['the lowest balance with an expense', -MOST, [{ amount: 1 }], false],
  ['an amount that is no whole number', 0, [{ amount: 0.5 }], false],
] as const)('%s: totals stay exact or the wallet is refused', (_, openingBalance, fields, inRange) => {
  const wallet = { ...testWallet(), openingBalance, transactions: entries(...fields) };
  const assertRange = () => assertWalletReportingRange(wallet);
  if (inRange) expect(assertRange).not.toThrow();
  else expect(assertRange).toThrow(WalletReportingRangeError);
});
