import { expect, test } from 'vitest';
import { headingDays, monthCells, stepMonth, stripDays } from './calendarDays';

const today = '2026-03-31';

test.each([
  ['today', '2026-03-31', '2026-03-01', '2026-04-30'],
  ['30 days ago', '2026-03-01', '2026-03-01', '2026-04-30'],
  ['31 days ago', '2026-02-28', '2026-01-29', '2026-03-30'],
  ['31 days ahead', '2026-05-01', '2026-04-01', '2026-05-31'],
] as const)('the strip with the selected day %s', (_, selected, first, last) => {
  const days = stripDays(selected, today);
  expect(days).toHaveLength(61);
  expect([days[0], days[60]]).toEqual([first, last]);
  expect(days).toContain(selected);
});

test.each([
  ['2027-02', 1, 0, 28], // four full weeks
  ['2026-03', 1, 6, 42], // begins on a Sunday
  ['2026-03', 7, 0, 35],
  ['2024-02', 6, 5, 35],
] as const)('%s with weeks from day %i: %i blanks, %i cells', (month, firstWeekday, blanks, count) => {
  const cells = monthCells(month, firstWeekday);
  expect(cells.findIndex(Boolean)).toBe(blanks);
  expect(cells[blanks]).toBe(`${month}-01`);
  expect(cells).toHaveLength(count);
});

test('the headings begin with the first day of the week', () => {
  expect(headingDays(7)[0]).toBe('2026-09-13');
  expect(headingDays(1)[6]).toBe('2026-09-13');
});

test.each([
  ['2026-01', -1, '2025-12'],
  ['2026-12', 12, '2027-12'],
  ['1000-01', -1, undefined],
  ['9999-12', 1, undefined],
  ['9999-03', 12, undefined],
] as const)('%s stepped by %i months is %s', (month, months, expected) => {
  expect(stepMonth(month, months)).toBe(expected);
});
