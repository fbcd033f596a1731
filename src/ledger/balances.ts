import { safeMoneyNumber, sumMoney } from '../localization/money';
import { budgetPeriodBounds, dateKey } from './dates';
import { entryAction, entryCategoryType, isPosted } from './entries/entryFields';
import { categoryAllocations } from './entries/splits';
import { ListMemory } from './listMemory';
import { recurringProjections } from './recurring/projections';
import type { DateKey, Minor, Transaction, Wallet } from './types';

/** Money in less money out. */
function signedAmount(entry: Transaction): Minor {
  return entry.type === 'income' ? entry.amount : -entry.amount;
}

function total(entries: readonly Transaction[], counts: (entry: Transaction) => boolean): Minor {
  return sumMoney(entries.filter(counts).map((entry) => entry.amount));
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
  const totals = new Map<string, bigint>();
  for (const entry of entries) {
    const contribution = expenseContribution(entry);
    if (contribution === 0) continue;
    for (const { category, amount } of categoryAllocations(entry)) {
      totals.set(category, (totals.get(category) ?? 0n) + BigInt(contribution < 0 ? -amount : amount));
    }
  }
  return new Map([...totals].map(([category, sum]) => [category, safeMoneyNumber(sum)]));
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
  const ofMonth = entries.filter((entry) => entry.date.startsWith(month));
  return {
    spentSoFar: sumMoney(ofMonth.map(expenseContribution)),
    upcomingCommitments: total(ofMonth, (entry) => !isPosted(entry) && (entry.action ?? 'spent') === 'spent'),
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
  const isIncome = (entry: Transaction) => entry.type === 'income';
  const isReceived = (entry: Transaction) => entryAction(entry) === 'received';
  const isSpent = (entry: Transaction) => entryAction(entry) === 'spent';

  const expectedIncome = total(planned, (entry) => isIncome(entry) && isReceived(entry));
  const otherInflows = total(planned, (entry) => isIncome(entry) && !isReceived(entry));
  const upcomingCommitments = total(planned, (entry) => !isIncome(entry) && isSpent(entry));
  const otherOutflows = total(planned, (entry) => !isIncome(entry) && !isSpent(entry));
  const recordedBalance = sumMoney([wallet.openingBalance, ...wallet.transactions.filter(isPosted).map(signedAmount)]);
  return {
    spentSoFar: monthMetrics(wallet.transactions, moment).spentSoFar,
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
    ...wallet.transactions.filter((entry) => !isPosted(entry) && entry.date <= monthEnd),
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

export function ledgerSummary(wallet: Wallet): LedgerSummary {
  const posted = wallet.transactions.filter(isPosted);
  const isIncome = (entry: Transaction) => entry.type === 'income';
  const spent = total(posted, (entry) => !isIncome(entry) && entryAction(entry) === 'spent');
  const refunded = total(posted, (entry) => entry.action === 'refunded');
  const cashIn = total(posted, isIncome);
  const cashOut = total(posted, (entry) => !isIncome(entry));
  return {
    income: total(posted, (entry) => isIncome(entry) && entryAction(entry) === 'received'),
    expense: sumMoney([spent, -refunded]),
    cashIn,
    cashOut,
    balance: sumMoney([wallet.openingBalance, cashIn, -cashOut]),
  };
}

/** The wallet's totals could leave the range in which money is exact. Such a wallet is never saved or opened. */
export class WalletReportingRangeError extends Error {
  override readonly name = 'WalletReportingRangeError';
  constructor() {
    super(
      'This wallet’s totals exceed the supported amount range. Reduce the amount or import these records into separate wallets. No changes were saved.',
    );
  }
}

interface Flow {
  readonly income: bigint;
  readonly expense: bigint;
}

const walletsInRange = new WeakSet<Wallet>();
const flows = new ListMemory<Transaction, Flow>();

/** Counts entries of every status, so that confirming one never takes a saved wallet out of range. */
export function assertWalletReportingRange(wallet: Wallet): void {
  if (walletsInRange.has(wallet)) return;
  try {
    const { income, expense } = entryFlow(wallet.transactions);
    const opening = BigInt(wallet.openingBalance);
    for (const sum of [income, expense, opening + income, opening - expense]) safeMoneyNumber(sum);
  } catch {
    throw new WalletReportingRangeError();
  }
  walletsInRange.add(wallet);
}

function entryFlow(entries: readonly Transaction[]): Flow {
  const change = flows.recall(entries);
  let { income, expense } = change?.known ?? { income: 0n, expense: 0n };
  const count = (entry: Transaction, sign: bigint) => {
    if (!Number.isSafeInteger(entry.amount)) throw new RangeError('amount');
    if (entry.type === 'income') income += sign * BigInt(entry.amount);
    else expense += sign * BigInt(entry.amount);
  };
  for (const entry of change?.removed ?? []) count(entry, -1n);
  for (const entry of change?.added ?? entries) count(entry, 1n);
  flows.keep(entries, { income, expense });
  return { income, expense };
}
