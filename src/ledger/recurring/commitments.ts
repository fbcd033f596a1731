import { recurringInterval } from '../dates';
import { recurringMoneyAtDate } from '../occurrences';
import type { RecurringInterval, RecurringRule } from '../types';

/** An average year, in which fortnights count as two of its weeks. */
const PER_YEAR: Readonly<Record<RecurringInterval['unit'], bigint>> = { day: 365n, week: 52n, month: 12n, year: 1n };

export function scheduleEnded({ endDate, nextDate }: RecurringRule): boolean {
  return endDate !== undefined && nextDate > endDate;
}

/** It brings entries: neither paused nor ended. */
export function scheduleRuns(rule: RecurringRule): boolean {
  return rule.active && !scheduleEnded(rule);
}

/** What the running expenses cost in an average month, each at the price of its next date. Rounded once, at the end. */
export function monthlyCommitments(rules: readonly RecurringRule[]): bigint {
  let sum = 0n;
  let parts = 1n;
  for (const rule of rules) {
    if (!scheduleRuns(rule) || rule.type !== 'expense') continue;
    const { amount } = recurringMoneyAtDate(rule, rule.nextDate);
    if (!Number.isSafeInteger(amount) || amount < 0) throw new Error('Invalid recurring amount.');
    const { unit, count } = recurringInterval(rule.frequency, rule.interval);
    const months = BigInt(count) * 12n;
    sum = sum * months + BigInt(amount) * PER_YEAR[unit] * parts;
    parts *= months;
    const common = greatestCommonDivisor(sum, parts); // or the numbers grew with every schedule
    sum /= common;
    parts /= common;
  }
  return (sum + parts / 2n) / parts;
}

function greatestCommonDivisor(a: bigint, b: bigint): bigint {
  return b === 0n ? a : greatestCommonDivisor(b, a % b);
}
