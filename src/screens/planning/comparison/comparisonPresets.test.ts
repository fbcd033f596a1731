/*
 * Holds the clock at the evening of 31 March 2026 and checks which preset and which two periods
 * monthChoice gives for no month, the running month, the last one and an older one.
 */
import { expect, test } from 'vitest';
import type { MonthKey } from '../../../ledger/dates';
import { monthChoice } from './comparisonPresets';

test.each<[MonthKey | undefined, string]>([
  [undefined, 'month: 2026-03-01 2026-03-31, 2026-02-01 2026-02-28'],
  ['2026-03', 'month: 2026-03-01 2026-03-31, 2026-02-01 2026-02-28'],
  ['2026-02', 'last: 2026-02-01 2026-02-28, 2026-01-01 2026-01-31'],
  ['2026-01', 'custom: 2026-01-01 2026-01-31, 2025-12-01 2025-12-31'],
])('on 31 March, the report that is opened from %s begins with %s', (month, expected) => {
  // Without an offset the string is read as local time, so it is the evening of the 31st in
  // whatever time zone the test runs.
  const { preset, periods } = monthChoice(month, new Date('2026-03-31T20:00'));
  const { current, previous } = periods;
  expect(`${preset}: ${current.from} ${current.to}, ${previous.from} ${previous.to}`).toBe(expected);
});
