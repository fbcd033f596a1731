/**
 * Date keys and the steps between them. Everything but "today" is pure calendar arithmetic, because a time zone
 * can skip a whole day (Samoa had no 30 December 2011) that is a date all the same.
 */
import type { BudgetPeriod, DateKey, RecurringFrequency, RecurringInterval } from './types';

export const RECURRING_FREQUENCIES = [
  'daily',
  'weekly',
  'fortnightly',
  'monthly',
  'quarterly',
  'yearly',
  'custom',
] as const satisfies readonly RecurringFrequency[];

const FIXED_INTERVALS: Record<Exclude<RecurringFrequency, 'custom'>, RecurringInterval> = {
  daily: { unit: 'day', count: 1 },
  weekly: { unit: 'week', count: 1 },
  fortnightly: { unit: 'week', count: 2 },
  monthly: { unit: 'month', count: 1 },
  quarterly: { unit: 'month', count: 3 },
  yearly: { unit: 'year', count: 1 },
};

const INTERVAL_UNITS = ['day', 'week', 'month', 'year'];

/** The local calendar day of a moment. */
export function dateKey(moment: Date): DateKey {
  return keyOf(moment.getFullYear(), moment.getMonth() + 1, moment.getDate());
}

/** A calendar month such as "2026-03". */
export type MonthKey = `${number}-${number}`;

export function monthOf(day: DateKey): MonthKey {
  return day.slice(0, 7) as MonthKey;
}

export function firstDayOf(month: MonthKey): DateKey {
  return `${month}-01` as DateKey;
}

export function isCalendarDate(value: unknown): value is DateKey {
  if (typeof value !== 'string' || !/^[1-9]\d{3}-\d\d-\d\d$/.test(value)) return false;
  const { year, month, day } = partsOf(value);
  return month >= 1 && month <= 12 && day >= 1 && day <= daysInMonth(year, month);
}

export function addCalendarDays(date: DateKey, days: number): DateKey {
  const { year, month, day } = partsOf(date);
  const moved = new Date(Date.UTC(year, month - 1, day + days));
  return keyOf(moved.getUTCFullYear(), moved.getUTCMonth() + 1, moved.getUTCDate());
}

export function calendarDaysBetween(from: DateKey, to: DateKey): number {
  const dayNumber = (date: DateKey) => {
    const { year, month, day } = partsOf(date);
    return Date.UTC(year, month - 1, day) / 86_400_000;
  };
  return dayNumber(to) - dayNumber(from);
}

/** The same day of a later month, or that month's last day. */
export function addMonthsClamped(date: DateKey, months = 1): DateKey {
  const { year, month, day } = partsOf(date);
  return clampedKey(year, month + months, day);
}

export function addYearsClamped(date: DateKey): DateKey {
  return addMonthsClamped(date, 12);
}

export function validRecurringInterval(frequency: unknown, interval?: unknown): boolean {
  if (!RECURRING_FREQUENCIES.includes(frequency as RecurringFrequency)) return false;
  if (frequency !== 'custom') return interval === undefined;
  const { unit, count } = (interval ?? {}) as Partial<RecurringInterval>;
  return (
    INTERVAL_UNITS.includes(unit as string) && Number.isInteger(count) && Number(count) >= 1 && Number(count) <= 366
  );
}

export function recurringInterval(frequency: RecurringFrequency, interval?: RecurringInterval): RecurringInterval {
  if (!validRecurringInterval(frequency, interval)) throw new Error('Choose a repeating interval from 1 to 366.');
  return frequency === 'custom' ? (interval as RecurringInterval) : FIXED_INTERVALS[frequency];
}

/**
 * The occurrence after the one on `from`. Month and year steps aim at the anchor's day of the month, so that a schedule
 * begun on the 31st returns to it after every short month.
 */
export function nextRecurringDate(
  from: DateKey,
  frequency: RecurringFrequency,
  anchor: DateKey = from,
  interval?: RecurringInterval,
): DateKey {
  const next = stepFrom(from, anchor, recurringInterval(frequency, interval));
  if (!isCalendarDate(next) || next <= from) {
    throw new Error('A schedule cannot advance beyond its supported date range. Review its end date.');
  }
  return next;
}

/** The first and the last day of the week (from Monday), month or year around a moment. */
export function budgetPeriodBounds(period: BudgetPeriod, moment = new Date()): { start: DateKey; end: DateKey } {
  return budgetPeriodAround(period, dateKey(moment));
}

export function budgetPeriodAround(period: BudgetPeriod, date: DateKey): { start: DateKey; end: DateKey } {
  const { year, month, day } = partsOf(date);
  switch (period) {
    case 'weekly': {
      const weekday = new Date(Date.UTC(year, month - 1, day)).getUTCDay();
      const start = addCalendarDays(date, -((weekday + 6) % 7));
      return { start, end: addCalendarDays(start, 6) };
    }
    case 'yearly':
      return { start: keyOf(year, 1, 1), end: keyOf(year, 12, 31) };
    case 'monthly':
      return { start: keyOf(year, month, 1), end: keyOf(year, month, daysInMonth(year, month)) };
  }
}

function stepFrom(from: DateKey, anchor: DateKey, { unit, count }: RecurringInterval): DateKey {
  const { year, month } = partsOf(from);
  const aimedDay = partsOf(anchor).day;
  switch (unit) {
    case 'day':
      return addCalendarDays(from, count);
    case 'week':
      return addCalendarDays(from, 7 * count);
    case 'month':
      return clampedKey(year, month + count, aimedDay);
    case 'year':
      return clampedKey(year + count, month, aimedDay);
  }
}

/** A month beyond December, or before January, moves the year. */
function clampedKey(year: number, month: number, day: number): DateKey {
  const months = year * 12 + month - 1;
  const targetYear = Math.floor(months / 12);
  const targetMonth = (months % 12) + 1;
  return keyOf(targetYear, targetMonth, Math.min(day, daysInMonth(targetYear, targetMonth)));
}

function daysInMonth(year: number, month: number): number {
  if (month === 2) return year % 4 === 0 && (year % 100 !== 0 || year % 400 === 0) ? 29 : 28;
  return month === 4 || month === 6 || month === 9 || month === 11 ? 30 : 31;
}

function partsOf(date: string) {
  // Read from the end, because a step can reach the year 10000.
  return { year: Number(date.slice(0, -6)), month: Number(date.slice(-5, -3)), day: Number(date.slice(-2)) };
}

/** Texts are compared, so a step to before the year 1000 keeps its four digits. */
function keyOf(year: number, month: number, day: number): DateKey {
  return `${String(year).padStart(4, '0')}-${twoDigits(month)}-${twoDigits(day)}` as DateKey;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
