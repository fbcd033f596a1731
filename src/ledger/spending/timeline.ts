import {
  addCalendarDays,
  addMonthsClamped,
  budgetPeriodAround,
  calendarDaysBetween,
  firstDayOf,
  type MonthKey,
  monthOf,
} from '../dates';
import { entriesByDay } from '../entriesByDay';
import { compareTexts } from '../entryOrder';
import type { DateKey, Minor, Transaction } from '../types';
import { daySpending, Spending } from './daySpending';

/** One month, or all that was ever recorded. */
export type SpendingPeriod = MonthKey | 'all';

export interface CategoryAmount {
  readonly category: string;
  readonly amount: Minor;
}

export interface SpendingTick {
  /** A day, or a month where ticks are months. */
  readonly key: DateKey | MonthKey;
  readonly amount: Minor;
  /** What each category took, the largest first. */
  readonly segments: readonly CategoryAmount[];
}

/** Spending over time. Refunds are subtracted throughout. */
export interface SpendingTimeline {
  readonly unit: 'day' | 'month';
  readonly ticks: readonly SpendingTick[];
  /** The tick of today, the last one of a past month, and -1 in a month to come. */
  readonly elapsed: number;
  readonly total: Minor;
  readonly categories: ReadonlyMap<string, Minor>;
  /** The month before, day by day. Absent for all time, as are the two below. */
  readonly previousDays?: readonly Minor[];
  /** Of the month before, up to the same day while the month still runs. */
  readonly previousTotal?: Minor;
  readonly previousCategories?: ReadonlyMap<string, Minor>;
  /** The month of the first entry of any kind. */
  readonly firstMonth: MonthKey;
}

type Days = ReturnType<typeof entriesByDay>;

const MOST_MONTHS = 24;
/** More months than these are shown as one tick each. */
const MONTHS_IN_DAYS = 3;

export function shiftMonth(month: MonthKey, months: number): MonthKey {
  return monthOf(addMonthsClamped(firstDayOf(month), months));
}

export function spendingTimeline(
  entries: readonly Transaction[],
  period: SpendingPeriod,
  today: DateKey,
): SpendingTimeline {
  const days = entriesByDay(entries);
  const firstMonth = monthOf([...days.keys()].reduce((first, day) => (day < first ? day : first), today));
  return { ...(period === 'all' ? allTime(days, firstMonth, today) : oneMonth(days, period, today)), firstMonth };
}

function allTime(days: Days, firstMonth: MonthKey, today: DateKey): Omit<SpendingTimeline, 'firstMonth'> {
  const months = monthsBackTo(firstMonth, today, MOST_MONTHS).reverse(); // not more than can be told apart
  const unit = months.length > MONTHS_IN_DAYS ? 'month' : 'day';
  const keys: readonly SpendingTick['key'][] = unit === 'month' ? months : months.flatMap(daysOf);
  const ticks = new Map<string, Spending>(keys.map((key) => [key, new Spending()]));
  const total = new Spending();
  for (const [day, entries] of days) {
    const spending = daySpending(entries);
    total.include(spending);
    ticks.get(unit === 'month' ? monthOf(day) : day)?.include(spending);
  }
  return {
    unit,
    ticks: keys.map((key) => tickOf(key, ticks.get(key) as Spending)),
    elapsed: unit === 'month' ? keys.length - 1 : keys.indexOf(today),
    total: total.amount,
    categories: total.categories,
  };
}

/** The running month, and those before it back to the first, as far as there is room for them. */
export function monthsBackTo(first: MonthKey, today: DateKey, most: number): MonthKey[] {
  const months: MonthKey[] = [];
  for (let month = monthOf(today); month >= first && months.length < most; month = shiftMonth(month, -1)) {
    months.push(month);
  }
  return months;
}

function oneMonth(days: Days, month: MonthKey, today: DateKey): Omit<SpendingTimeline, 'firstMonth'> {
  const spendingOn = (day: DateKey) => daySpending(days.get(day) ?? NO_ENTRIES);
  const keys = daysOf(month);
  const previous = daysOf(shiftMonth(month, -1));
  const total = sumOf(keys.map(spendingOn));
  const comparable = monthOf(today) === month ? previous.slice(0, Number(today.slice(-2))) : previous;
  const before = sumOf(comparable.map(spendingOn));
  return {
    unit: 'day',
    ticks: keys.map((key) => tickOf(key, spendingOn(key))),
    elapsed: elapsedDays(keys, today) - 1,
    total: total.amount,
    categories: total.categories,
    previousDays: previous.map((day) => spendingOn(day).amount),
    previousTotal: before.amount,
    previousCategories: before.categories,
  };
}

const NO_ENTRIES: readonly Transaction[] = [];

function elapsedDays(days: readonly DateKey[], today: DateKey): number {
  return days.filter((day) => day <= today).length;
}

function sumOf(parts: readonly Spending[]): Spending {
  const sum = new Spending();
  for (const part of parts) sum.include(part);
  return sum;
}

function tickOf(key: SpendingTick['key'], { amount, categories }: Spending): SpendingTick {
  return { key, amount, segments: largestFirst(categories).filter((segment) => segment.amount > 0) };
}

/** Equal amounts stand in the order of their names, so that they keep their places when an entry comes. */
export function largestFirst(categories: ReadonlyMap<string, Minor>): readonly CategoryAmount[] {
  return [...categories]
    .map(([category, amount]) => ({ category, amount }))
    .sort((a, b) => b.amount - a.amount || compareTexts(a.category, b.category));
}

export function daysOf(month: MonthKey): readonly DateKey[] {
  const { start, end } = budgetPeriodAround('monthly', firstDayOf(month));
  return Array.from({ length: calendarDaysBetween(start, end) + 1 }, (_, day) => addCalendarDays(start, day));
}
