/** What the activity list, its filters and the wallet overview read from entries. */
import { formatMonth } from '../../localization/formattingStore';
import { decimalToMinor } from '../../localization/money';
import { text } from '../../localization/translate';
import { calendarMonthKey, expenseTotalsByCategory } from '../balances';
import { getCategoryColor, getDistinctPaletteColor } from '../categories/colors';
import { addCalendarDays, budgetPeriodAround, budgetPeriodBounds, dateKey } from '../dates';
import { compareTexts } from '../entryOrder';
import { recurringProjections } from '../recurring/projections';
import type { BudgetPeriod, DateKey, EntryType, Minor, Transaction, Wallet } from '../types';

export type ActivityScope = 'today' | 'week' | 'last-week' | 'month' | 'all';
export type ActivityOrder = 'newest' | 'oldest' | 'amount-high' | 'amount-low';
export type NoteFilter = 'all' | 'with-note' | 'without-note';

export interface CategorySelection {
  readonly category: string;
  readonly type: EntryType;
}

export interface CategoryActivityFilter {
  readonly label: string;
  readonly color: string;
  /** The scope that the list takes on with the filter. */
  readonly period: ActivityScope;
  readonly selections: readonly CategorySelection[];
}

export interface TransactionGroup {
  /** "2026-03" */
  readonly key: string;
  readonly label: string;
  readonly transactions: readonly Transaction[];
}

const COMPARISONS: Record<ActivityOrder, (a: Transaction, b: Transaction) => number> = {
  newest: (a, b) => byTime(b, a),
  oldest: (a, b) => byTime(a, b),
  'amount-high': (a, b) => b.amount - a.amount || byTime(b, a),
  'amount-low': (a, b) => a.amount - b.amount || byTime(b, a),
};

/** The same local time some calendar days later. */
export function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
}

export function toMinorUnits(amountText: string, currency: string): Minor {
  return decimalToMinor(amountText, currency, 'round');
}

export function transactionsForBudgetPeriod(
  entries: readonly Transaction[],
  period: BudgetPeriod,
  moment = new Date(),
): Transaction[] {
  return entriesBetween(entries, budgetPeriodBounds(period, moment));
}

export function getExpenseCategories(wallet: Wallet): { name: string; amount: Minor; color: string }[] {
  return [...expenseTotalsByCategory(wallet.transactions)]
    .sort(([, a], [, b]) => b - a)
    .map(([name, amount]) => ({ name, amount, color: getCategoryColor(wallet, 'expense', name) }));
}

/** Each chosen name is matched as an expense and as income. */
export function buildCategoryActivityFilter(
  wallet: Wallet,
  selections: readonly CategorySelection[],
  period: ActivityScope,
  label?: string,
): CategoryActivityFilter | undefined {
  const names = [...new Set(selections.map(({ category }) => category))];
  const colors = names.map((name) => getCategoryColor(wallet, 'expense', name));
  const [name, ...others] = names;
  if (name === undefined) return undefined;
  return {
    label: label ?? (others.length === 0 ? name : `${names.length} categories`),
    color: others.length === 0 ? (colors[0] as string) : getDistinctPaletteColor(colors),
    period,
    selections: names.flatMap((category) => [
      { category, type: 'expense' },
      { category, type: 'income' },
    ]),
  };
}

/** Looks at the entry's own category only, not at its shares. */
export function matchesCategoryActivityFilter(entry: Transaction, filter: CategoryActivityFilter): boolean {
  const type = transactionCategoryType(entry);
  return filter.selections.some((selection) => selection.category === entry.category && selection.type === type);
}

export function transactionCategoryType(entry: Pick<Transaction, 'categoryType' | 'type'>): EntryType {
  return entry.categoryType ?? entry.type;
}

export function activeMonthKey(_wallet: Wallet, moment = new Date()): string {
  return calendarMonthKey(moment);
}

export function transactionsInScope(
  entries: readonly Transaction[],
  scope: ActivityScope,
  now = new Date(),
): readonly Transaction[] {
  const bounds = activityScopeBounds(scope, dateKey(now));
  return bounds ? entriesBetween(entries, bounds) : entries;
}

/** The first and the last day of a scope; nothing for all time. */
export function activityScopeBounds(
  scope: ActivityScope,
  today: DateKey,
): { readonly start: DateKey; readonly end: DateKey } | undefined {
  switch (scope) {
    case 'all':
      return undefined;
    case 'today':
      return { start: today, end: today };
    case 'week':
      return budgetPeriodAround('weekly', today);
    case 'last-week':
      return budgetPeriodAround('weekly', addCalendarDays(today, -7));
    case 'month':
      return budgetPeriodAround('monthly', today);
  }
}

export function activityPeriodLabel(scope: ActivityScope): string {
  switch (scope) {
    case 'today':
      return text('Today');
    case 'week':
      return text('This week');
    case 'last-week':
      return text('Last week');
    case 'month':
      return text('This month');
    case 'all':
      return text('All time');
  }
}

export function sortActivityTransactions(entries: readonly Transaction[], order: ActivityOrder): Transaction[] {
  return [...entries].sort(COMPARISONS[order]);
}

export function matchesActivityNoteFilter(entry: Pick<Transaction, 'memo'>, notes: NoteFilter): boolean {
  return notes === 'all' || Boolean(entry.memo?.trim()) === (notes === 'with-note');
}

export function transactionGroups(
  entries: readonly Transaction[],
  order: ActivityOrder = 'newest',
): TransactionGroup[] {
  const months = new Map<string, Transaction[]>();
  for (const entry of sortActivityTransactions(entries, order)) {
    const key = entry.date.slice(0, 7);
    const month = months.get(key);
    if (month) month.push(entry);
    else months.set(key, [entry]);
  }
  return [...months].map(([key, transactions]) => ({
    key,
    label: formatMonth(`${key}-01` as DateKey),
    transactions,
  }));
}

/** Whole percentages that add up to 100: what rounding down leaves goes to the largest remainders. */
export function roundedPercentages(values: readonly number[]): number[] {
  const total = values.reduce((sum, value) => sum + value, 0);
  if (!total) return values.map(() => 0);
  const shares = values.map((value) => (value / total) * 100);
  const floors = shares.map(Math.floor);
  const left = 100 - floors.reduce((sum, floor) => sum + floor, 0);
  const remainder = (index: number) => (shares[index] as number) - (floors[index] as number);
  const byRemainder = [...shares.keys()].sort((a, b) => remainder(b) - remainder(a));
  const receivers = new Set(byRemainder.slice(0, Math.max(0, left)));
  return floors.map((floor, index) => (receivers.has(index) ? floor + 1 : floor));
}

export function projectedRecurringForDate(wallet: Wallet, date: DateKey): readonly Transaction[] {
  return recurringProjections(wallet, date, date);
}

function entriesBetween(entries: readonly Transaction[], { start, end }: { start: DateKey; end: DateKey }) {
  return entries.filter(({ date }) => date >= start && date <= end);
}

function byTime(a: Transaction, b: Transaction): number {
  return compareTexts(a.date, b.date) || compareTexts(a.createdAt, b.createdAt);
}
