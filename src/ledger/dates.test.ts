/*
 * Checks the calendar arithmetic at its edges: leap years, short months, week and year boundaries,
 * and the last supported year. One test changes the process's time zone to show that the steps
 * between days do not depend on it, and the hook after each test puts the zone back.
 */
import { afterEach, expect, test } from 'vitest';
import {
  addCalendarDays,
  addMonthsClamped,
  addYearsClamped,
  budgetPeriodBounds,
  dateKey,
  isCalendarDate,
  nextRecurringDate,
} from './dates';
import type { BudgetPeriod, DateKey, RecurringFrequency, RecurringInterval } from './types';

const { TZ } = process.env;
afterEach(() => {
  // Assigning undefined to an environment variable would store the text "undefined", so an unset
  // zone has to be deleted.
  if (TZ === undefined) delete process.env.TZ;
  else process.env.TZ = TZ;
});

test.each(['2024-02-29', '1000-01-01', '9999-12-31', '2000-02-29'])('%s is a day', (date) => {
  expect(isCalendarDate(date)).toBe(true);
});

// 1900 is divisible by 100 but not by 400, so it has no 29 February, unlike 2000 above. The text
// must match in full: a space, a line break or a time of day is enough to refuse it.
test.each([
  '2023-02-29',
  '1900-02-29',
  '2024-13-01',
  '2024-00-10',
  '2024-04-31',
  '0999-12-31',
  '2024-1-05',
  ' 2024-01-05',
  '2024-01-05\n',
  '2024-01-05T10:00',
  20240105,
])('%j is no day', (date) => {
  expect(isCalendarDate(date)).toBe(false);
});

test('a day that a time zone skipped is a day all the same', () => {
  process.env.TZ = 'Pacific/Apia';
  // In Apia this is 23:59 on the 29th, ten hours behind UTC; a minute later local clocks showed
  // the 31st. The line also proves that the zone took effect.
  expect(dateKey(new Date('2011-12-30T09:59:00Z'))).toBe('2011-12-29');
  expect(isCalendarDate('2011-12-30')).toBe(true);
  expect(nextRecurringDate('2011-12-29', 'daily')).toBe('2011-12-30');
  expect(nextRecurringDate('2011-12-23', 'weekly')).toBe('2011-12-30');
});

// The columns are start, frequency, anchor, expected date and custom interval. Without an anchor
// the start serves as one. With an anchor on the 31st, 29 February goes on to 31 March and not to
// the 29th.
test.each<[DateKey, RecurringFrequency, DateKey | undefined, DateKey, RecurringInterval?]>([
  ['2024-01-31', 'monthly', undefined, '2024-02-29'],
  ['2024-02-29', 'monthly', '2024-01-31', '2024-03-31'],
  ['2024-12-31', 'monthly', '2024-01-31', '2025-01-31'],
  ['2024-11-30', 'quarterly', undefined, '2025-02-28'],
  ['2024-02-29', 'yearly', undefined, '2025-02-28'],
  ['2027-02-28', 'yearly', '2024-02-29', '2028-02-29'],
  ['2024-03-30', 'daily', undefined, '2024-03-31'],
  ['2024-03-28', 'weekly', undefined, '2024-04-04'],
  ['2024-10-26', 'fortnightly', undefined, '2024-11-09'],
  ['2024-01-31', 'custom', undefined, '2024-03-31', { unit: 'month', count: 2 }],
])('%s, %s from %s, goes on to %s', (from, frequency, anchor, next, interval) => {
  expect(nextRecurringDate(from, frequency, anchor, interval)).toBe(next);
});

test('a schedule ends with the calendar', () => {
  // Each step lands in the year 10000, whose five digits isCalendarDate refuses.
  for (const [from, frequency] of [
    ['9999-12-31', 'daily'],
    ['9999-12-15', 'monthly'],
    ['9999-01-01', 'yearly'],
  ] as const) {
    expect(() => nextRecurringDate(from, frequency)).toThrow('A schedule cannot advance beyond');
  }
});

// A count must be a whole number from 1 to 366. A named frequency takes no interval at all, not
// even the one it stands for.
test.each<[RecurringFrequency, RecurringInterval | undefined]>([
  ['custom', undefined],
  ['custom', { unit: 'day', count: 0 }],
  ['custom', { unit: 'day', count: 367 }],
  ['custom', { unit: 'day', count: 1.5 }],
  ['weekly', { unit: 'week', count: 1 }],
])('%s with %j is no interval', (frequency, interval) => {
  expect(() => nextRecurringDate('2024-01-01', frequency, undefined, interval)).toThrow(
    'Choose a repeating interval from 1 to 366.',
  );
});

// The moments carry no zone, so they are read as local time and the rows hold wherever the tests
// run. 10 March 2024 is a Sunday, weekday 0, and goes back (0 + 6) % 7 = 6 days to Monday the 4th.
test.each<[BudgetPeriod, string, DateKey, DateKey]>([
  ['weekly', '2024-03-10T23:30', '2024-03-04', '2024-03-10'],
  ['weekly', '2024-03-11T00:30', '2024-03-11', '2024-03-17'],
  ['weekly', '2025-01-01T12:00', '2024-12-30', '2025-01-05'],
  ['monthly', '2024-02-10T12:00', '2024-02-01', '2024-02-29'],
  ['yearly', '2024-12-31T23:59', '2024-01-01', '2024-12-31'],
])('the %s period around %s', (period, moment, start, end) => {
  expect(budgetPeriodBounds(period, new Date(moment))).toEqual({ start, end });
});

test('months and years keep the day where they can', () => {
  expect(addMonthsClamped('2024-03-31', -1)).toBe('2024-02-29');
  // Thirteen months back from January crosses two year boundaries and ends in December 2022.
  expect(addMonthsClamped('2024-01-15', -13)).toBe('2022-12-15');
  expect(addYearsClamped('2024-02-29')).toBe('2025-02-28');
  expect(addCalendarDays('2024-01-01', -1)).toBe('2023-12-31');
});
