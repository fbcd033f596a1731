import { safeMoneyNumber } from '../localization/money';
import {
  addCalendarDays,
  addMonthsClamped,
  dateKey,
  firstDayOf,
  isCalendarDate,
  type MonthKey,
  monthOf,
} from './dates';
import { entryAction, isPosted } from './entryFields';
import { pausesWhileWanted } from './pausesWhileWanted';
import { categoryAllocations } from './splits';
import type { DateKey, Minor, Transaction } from './types';

/** Both days belong to it. */
export interface DateRange {
  readonly from: DateKey;
  readonly to: DateKey;
}

export interface ComparisonPeriods {
  readonly current: DateRange;
  readonly previous: DateRange;
}

/** What can be compared. Spending is less what was refunded. */
export interface PeriodAmounts {
  readonly income: Minor;
  readonly spending: Minor;
  readonly net: Minor;
}

interface PeriodFigures extends PeriodAmounts {
  /** Of entries. */
  readonly count: number;
}

export interface PeriodComparison {
  readonly current: PeriodFigures;
  readonly previous: PeriodFigures;
  /** Current less previous. */
  readonly change: PeriodAmounts;
  /** The spending of each category that either period has, by name. */
  readonly categories: readonly CategoryComparison[];
}

export interface CategoryComparison {
  readonly category: string;
  readonly current: Minor;
  readonly previous: Minor;
  readonly change: Minor;
}

/** This month so far, and as much of the month before. */
export function defaultComparisonPeriods(now = new Date()): ComparisonPeriods {
  const today = dateKey(now);
  const lastMonth = addMonthsClamped(today, -1);
  return {
    current: { from: firstDayOf(monthOf(today)), to: today },
    previous: { from: firstDayOf(monthOf(lastMonth)), to: lastMonth },
  };
}

/** A whole month, and the whole month before. */
export function wholeMonthPeriods(month: MonthKey): ComparisonPeriods {
  const start = firstDayOf(month);
  const previousStart = addMonthsClamped(start, -1);
  return {
    current: { from: start, to: addCalendarDays(addMonthsClamped(start), -1) },
    previous: { from: previousStart, to: addCalendarDays(start, -1) },
  };
}

/**
 * What was earned and spent in two ranges of days, up to today. A wallet can hold 100,000 entries, so the work pauses for
 * input and drawing, and stops when the signal says that nobody waits for it any more.
 */
export async function comparePeriods(
  entries: readonly Transaction[],
  current: DateRange,
  previous: DateRange,
  today: DateKey = dateKey(new Date()),
  signal?: AbortSignal,
): Promise<PeriodComparison> {
  if (!isCalendarDate(today) || !isDateRange(current) || !isDateRange(previous)) {
    throw new Error('Choose a valid date range.');
  }
  const pause = pausesWhileWanted(signal, 'Period comparison cancelled.');
  const sums = { current: new PeriodSums(current), previous: new PeriodSums(previous) };
  for (const [index, entry] of entries.entries()) {
    if (index % 1000 === 0) await pause();
    const counted = entry.date <= today ? countedAs(entry) : undefined;
    if (!counted) continue;
    sums.current.add(entry, counted);
    sums.previous.add(entry, counted);
  }
  await pause();
  return comparisonOf(sums.current, sums.previous);
}

function isDateRange({ from, to }: DateRange): boolean {
  return isCalendarDate(from) && isCalendarDate(to) && from <= to;
}

type Counted = 'income' | 'purchase' | 'refund';

function countedAs(entry: Transaction): Counted | undefined {
  const counted = isPosted(entry) ? kindOf(entry) : undefined;
  if (counted && !(Number.isSafeInteger(entry.amount) && entry.amount >= 0)) throw new Error('Invalid money amount.');
  return counted;
}

/** Transfers and balance corrections are neither earned nor spent. */
function kindOf(entry: Transaction): Counted | undefined {
  const action = entryAction(entry);
  if (entry.type === 'expense') return action === 'spent' ? 'purchase' : undefined;
  if (action === 'received') return 'income';
  return action === 'refunded' ? 'refund' : undefined;
}

class PeriodSums {
  readonly categories = new Map<string, bigint>();
  private count = 0;
  private income = 0n;
  private spending = 0n;

  constructor(private readonly range: DateRange) {}

  add(entry: Transaction, counted: Counted): void {
    if (entry.date < this.range.from || entry.date > this.range.to) return;
    this.count += 1;
    if (counted === 'income') {
      this.income += BigInt(entry.amount);
      return;
    }
    const sign = counted === 'refund' ? -1n : 1n;
    this.spending += sign * BigInt(entry.amount);
    for (const { category, amount } of categoryAllocations(entry)) {
      this.categories.set(category, (this.categories.get(category) ?? 0n) + sign * BigInt(amount));
    }
  }

  result(): PeriodFigures {
    return {
      income: safeMoneyNumber(this.income),
      spending: safeMoneyNumber(this.spending),
      net: safeMoneyNumber(this.income - this.spending),
      count: this.count,
    };
  }
}

function comparisonOf(currentSums: PeriodSums, previousSums: PeriodSums): PeriodComparison {
  const current = currentSums.result();
  const previous = previousSums.result();
  const names = new Set([...currentSums.categories.keys(), ...previousSums.categories.keys()]);
  return {
    current,
    previous,
    change: {
      income: safeMoneyNumber(current.income - previous.income),
      spending: safeMoneyNumber(current.spending - previous.spending),
      net: safeMoneyNumber(current.net - previous.net),
    },
    categories: [...names].sort().map((category) => {
      const now = safeMoneyNumber(currentSums.categories.get(category) ?? 0n);
      const before = safeMoneyNumber(previousSums.categories.get(category) ?? 0n);
      return { category, current: now, previous: before, change: safeMoneyNumber(now - before) };
    }),
  };
}
