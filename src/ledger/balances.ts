import { AmountError, safeMoneyNumber, sumMoney } from '../localization/money';
import { budgetPeriodBounds, dateKey } from './dates';
import { entryAction, entryCategoryType, isPosted, signedAmount } from './entryFields';
import { ListSelection, ListTotals } from './listMemory';
import { recurringProjections } from './recurring/projections';
import { categoryAllocations } from './splits';
import type { DateKey, EntryType, Minor, Transaction, Wallet } from './types';

const WAITING = { income: 'waiting income', expense: 'waiting expense' } as const;

/**
 * What the figures below add up: the entries that have happened by type ("income") and by action ("spent"), those that
 * still wait by type, and each month's spending under a key such as "2026-03".
 */
const totals = new ListTotals<Transaction>((entry, add) => {
  if (!isPosted(entry)) return add(WAITING[entry.type], entry.amount);
  add(entry.type, entry.amount);
  add(entryAction(entry), entry.amount);
  const spending = expenseContribution(entry);
  if (spending !== 0) add(entry.date.slice(0, 7), spending);
});
const waiting = new ListSelection<Transaction>((entry) => !isPosted(entry));

function totalOf(entries: readonly Transaction[], name: string): Minor {
  return safeMoneyNumber(totals.of(entries).get(name) ?? 0n);
}

/** The opening balance and every posted entry up to a day, that day included. */
export function recordedBalanceAtDate(wallet: Wallet, date: DateKey, excludedId?: string): Minor {
  const counted = wallet.transactions.filter(
    (entry) => entry.date <= date && entry.id !== excludedId && isPosted(entry),
  );
  return sumMoney([wallet.openingBalance, ...counted.map(signedAmount)]);
}

/** What an entry adds to spending: refunds subtract, transfers and corrections count nothing. */
export function expenseContribution(entry: Transaction): Minor {
  if (!isPosted(entry) || entryCategoryType(entry) !== 'expense') return 0;
  const action = entryAction(entry);
  if (action === 'refunded') return -entry.amount;
  return action === 'spent' ? entry.amount : 0;
}

/** Spending per category, in the order in which the categories first occur. */
export function expenseTotalsByCategory(entries: readonly Transaction[]): Map<string, Minor> {
  const sums = new Map<string, bigint>();
  for (const entry of entries) {
    const contribution = expenseContribution(entry);
    if (contribution === 0) continue;
    for (const { category, amount } of categoryAllocations(entry)) {
      sums.set(category, (sums.get(category) ?? 0n) + BigInt(contribution < 0 ? -amount : amount));
    }
  }
  return new Map([...sums].map(([category, sum]) => [category, safeMoneyNumber(sum)]));
}

/** "2026-03" for a moment in March 2026, in local time. */
export function calendarMonthKey(moment = new Date()): string {
  return dateKey(moment).slice(0, -3);
}

export function monthMetrics(
  entries: readonly Transaction[],
  moment = new Date(),
): { spentSoFar: Minor; upcomingCommitments: Minor } {
  const month = calendarMonthKey(moment);
  const planned = waiting
    .of(entries)
    .filter(({ date, action = 'spent' }) => date.startsWith(month) && action === 'spent');
  return {
    spentSoFar: totalOf(entries, month),
    upcomingCommitments: sumMoney(planned.map(({ amount }) => amount)),
  };
}

/** The wallet's month at a glance, in minor units of its currency. */
export interface WalletMonthMetrics {
  readonly spentSoFar: Minor;
  readonly upcomingCommitments: Minor;
  readonly expectedIncome: Minor;
  readonly scheduledOutflows: Minor;
  readonly otherInflows: Minor;
  readonly otherOutflows: Minor;
  readonly recordedBalance: Minor;
  readonly projectedBalance: Minor;
  /** Planned entries dated before today. */
  readonly overdueCount: number;
  readonly plannedCount: number;
}

export function walletMonthMetrics(wallet: Wallet, moment = new Date()): WalletMonthMetrics {
  const today = dateKey(moment);
  const planned = plannedEntries(wallet, today, budgetPeriodBounds('monthly', moment).end);
  const plannedTotal = (type: EntryType, usual: boolean) => {
    const isUsual = (entry: Transaction) => entryAction(entry) === (type === 'income' ? 'received' : 'spent');
    const counted = planned.filter((entry) => entry.type === type && isUsual(entry) === usual);
    return sumMoney(counted.map(({ amount }) => amount));
  };
  const expectedIncome = plannedTotal('income', true);
  const otherInflows = plannedTotal('income', false);
  const upcomingCommitments = plannedTotal('expense', true);
  const otherOutflows = plannedTotal('expense', false);
  const recordedBalance = ledgerSummary(wallet).balance;
  return {
    spentSoFar: totalOf(wallet.transactions, calendarMonthKey(moment)),
    upcomingCommitments,
    expectedIncome,
    scheduledOutflows: upcomingCommitments,
    otherInflows,
    otherOutflows,
    recordedBalance,
    projectedBalance: sumMoney([recordedBalance, expectedIncome, otherInflows, -upcomingCommitments, -otherOutflows]),
    overdueCount: planned.filter((entry) => entry.date < today).length,
    plannedCount: planned.length,
  };
}

/** Stored entries that wait, and what the schedules will bring, up to the end of the month. */
function plannedEntries(wallet: Wallet, today: DateKey, monthEnd: DateKey): readonly Transaction[] {
  // A schedule that has fallen behind still owes its past occurrences.
  const start = wallet.recurringEntries.reduce(
    (earliest, rule) => (rule.active && rule.nextDate < earliest ? rule.nextDate : earliest),
    today,
  );
  return [
    ...waiting.of(wallet.transactions).filter((entry) => entry.date <= monthEnd),
    ...recurringProjections(wallet, start, monthEnd),
  ];
}

/** Totals of the posted entries, in minor units of the wallet's currency. */
export interface LedgerSummary {
  readonly income: Minor;
  readonly expense: Minor;
  readonly cashIn: Minor;
  readonly cashOut: Minor;
  readonly balance: Minor;
}

export function ledgerSummary({ transactions, openingBalance }: Wallet): LedgerSummary {
  const cashIn = totalOf(transactions, 'income');
  const cashOut = totalOf(transactions, 'expense');
  return {
    income: totalOf(transactions, 'received'),
    expense: sumMoney([totalOf(transactions, 'spent'), -totalOf(transactions, 'refunded')]),
    cashIn,
    cashOut,
    balance: sumMoney([openingBalance, cashIn, -cashOut]),
  };
}

/** The wallet's totals could leave the range in which money is exact. Such a wallet is never saved or opened. */
export class WalletReportingRangeError extends AmountError {
  override readonly name = 'WalletReportingRangeError';
  constructor() {
    super(
      'This wallet’s totals exceed the supported amount range. Reduce the amount or import these records into separate wallets. No changes were saved.',
    );
  }
}

const walletsInRange = new WeakSet<Wallet>();

/** Counts entries of every status, so that confirming one never takes a saved wallet out of range. */
export function assertWalletReportingRange(wallet: Wallet): void {
  if (walletsInRange.has(wallet)) return;
  try {
    const totalEver = (type: EntryType) =>
      sumMoney([totalOf(wallet.transactions, type), totalOf(wallet.transactions, WAITING[type])]);
    sumMoney([wallet.openingBalance, totalEver('income')]);
    sumMoney([wallet.openingBalance, -totalEver('expense')]);
  } catch {
    throw new WalletReportingRangeError();
  }
  walletsInRange.add(wallet);
}
