import { addCalendarDays, type MonthKey } from '../../ledger/dates';
import type { DateKey } from '../../ledger/types';

const STRIP_RADIUS = 30;
const FIRST_YEAR = 1000;
const LAST_YEAR = 9999;
const A_MONDAY: DateKey = '2026-09-07';

/** The 61 days of the strip: around today while the selected day is among them, else around the selected day. */
export function stripDays(selected: DateKey, today: DateKey): readonly DateKey[] {
  const near = selected >= addCalendarDays(today, -STRIP_RADIUS) && selected <= addCalendarDays(today, STRIP_RADIUS);
  const center = near ? today : selected;
  return Array.from({ length: 2 * STRIP_RADIUS + 1 }, (_, index) => addCalendarDays(center, index - STRIP_RADIUS));
}

/** The month in whole weeks, `undefined` for the blanks around it. `firstWeekday` is 1 (Monday) to 7 (Sunday). */
export function monthCells(month: MonthKey, firstWeekday: number): readonly (DateKey | undefined)[] {
  const [year = 0, number = 0] = month.split('-').map(Number);
  const blanks = (new Date(Date.UTC(year, number - 1, 1)).getUTCDay() - (firstWeekday % 7) + 7) % 7;
  const length = new Date(Date.UTC(year, number, 0)).getUTCDate();
  return Array.from({ length: Math.ceil((blanks + length) / 7) * 7 }, (_, cell) => {
    const day = cell - blanks + 1;
    return day >= 1 && day <= length ? (`${month}-${String(day).padStart(2, '0')}` as DateKey) : undefined;
  });
}

/** Seven days whose weekdays stand above the columns of `monthCells`. */
export function headingDays(firstWeekday: number): readonly DateKey[] {
  return Array.from({ length: 7 }, (_, column) => addCalendarDays(A_MONDAY, firstWeekday - 1 + column));
}

/** The month that many months away, or nothing outside the years 1000 to 9999. */
export function stepMonth(month: MonthKey, months: number): MonthKey | undefined {
  const [year = 0, number = 0] = month.split('-').map(Number);
  const count = year * 12 + number - 1 + months;
  const steppedYear = Math.floor(count / 12);
  return steppedYear < FIRST_YEAR || steppedYear > LAST_YEAR ? undefined : monthKey(steppedYear, (count % 12) + 1);
}

export function monthsOfYear(month: MonthKey): readonly MonthKey[] {
  return Array.from({ length: 12 }, (_, index) => monthKey(Number(month.slice(0, 4)), index + 1));
}

function monthKey(year: number, month: number): MonthKey {
  return `${year}-${String(month).padStart(2, '0')}` as MonthKey;
}
