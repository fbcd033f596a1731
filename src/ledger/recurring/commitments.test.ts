/*
 * Pins the monthly cost of schedules: the conversion from each repeat to an average month, the
 * single rounding at the end, and which rules and prices count. Amounts are in minor units and
 * results are bigints.
 */
import { expect, test } from 'vitest';
import { testRule } from '../testing/records';
import type { RecurringFrequency, RecurringRule } from '../types';
import { monthlyCommitments } from './commitments';

// Weekly 100 gives 100 × 52 / 12 = 433.33, so 433, and fortnightly half of that, 216.67, so 217.
// The yearly pair marks the rounding edge: 6 / 12 is exactly a half and goes up, 5 / 12 goes down.
test.each<[RecurringFrequency, RecurringRule['interval'], amount: number, perMonth: bigint]>([
  ['monthly', undefined, 100, 100n],
  ['quarterly', undefined, 300, 100n],
  ['weekly', undefined, 100, 433n],
  ['fortnightly', undefined, 100, 217n],
  ['daily', undefined, 10, 304n],
  ['custom', { unit: 'month', count: 2 }, 500, 250n],
  ['custom', { unit: 'day', count: 3 }, 30, 304n],
  ['yearly', undefined, 6, 1n],
  ['yearly', undefined, 5, 0n],
])('%s %j costs %i as %i a month', (frequency, interval, amount, perMonth) => {
  expect(monthlyCommitments([testRule({ frequency, amount, ...(interval && { interval }) })])).toBe(perMonth);
});

test('only the sum is rounded, and it can be larger than any amount', () => {
  const weekly = testRule({ frequency: 'weekly', amount: 1 });
  // Three times 52 / 12 is exactly 13; rounding each schedule to 4 first would give 12.
  expect(monthlyCommitments([weekly, weekly, weekly])).toBe(13n);
  const largest = testRule({ amount: Number.MAX_SAFE_INTEGER });
  expect(monthlyCommitments([largest, largest])).toBe(2n * BigInt(Number.MAX_SAFE_INTEGER));
});

test('what brings no expense costs nothing, whatever it holds', () => {
  // The amount is invalid on purpose: these rules must be skipped before it is looked at.
  const broken = { frequency: 'custom', amount: Number.NaN } as const;
  const rules = [
    testRule({ ...broken, active: false }),
    testRule({ ...broken, type: 'income' }),
    testRule({ ...broken, nextDate: '2025-03-01', endDate: '2025-02-28' }),
  ];
  expect(monthlyCommitments(rules)).toBe(0n);
  expect(() => monthlyCommitments([testRule(broken)])).toThrow('Invalid recurring amount.');
});

test('a price counts from the next date on which it is paid', () => {
  const rule = testRule({ amount: 100, nextDate: '2025-03-31' });
  const dearer = (effectiveDate: '2025-03-31' | '2025-04-01') => {
    const { id, ...money } = testRule({ amount: 150 });
    return monthlyCommitments([{ ...rule, priceChanges: [{ ...money, effectiveDate }] }]);
  };
  expect([dearer('2025-03-31'), dearer('2025-04-01')]).toEqual([150n, 100n]);
});
