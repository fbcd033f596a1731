import { safeMoneyNumber } from '../localization/money';
import { budgetPeriodAround, calendarDaysBetween, isCalendarDate } from './dates';
import { omit } from './fields';
import { isRecord } from './recordFields';
import type { Budget, BudgetPeriod, BudgetRollover, DateKey } from './types';

/** What the editor asks for: carry on, start anew in the current period, or stop. */
export interface BudgetRolloverChoice {
  readonly enabled?: boolean;
  readonly reset?: boolean;
}

type LimitChange = BudgetRollover['limits'][number];

const MAX_LIMIT_CHANGES = 10_000;
const BUDGET_PERIODS: readonly unknown[] = ['weekly', 'monthly', 'yearly'] satisfies BudgetPeriod[];

export function isBudgetPeriod(value: unknown): value is BudgetPeriod {
  return BUDGET_PERIODS.includes(value);
}

export function budgetPeriodStart(period: BudgetPeriod, date: DateKey): DateKey {
  return budgetPeriodAround(period, date).start;
}

/** Whether the history tells one limit per period, from its first period to the budget's present limit. */
export function validBudgetRollover(budget: Budget): boolean {
  const { rollover, period } = budget;
  if (rollover === undefined) return true;
  if (!isRecord(rollover) || !Array.isArray(rollover.limits)) return false;
  const startsPeriod = (date: unknown) => isCalendarDate(date) && budgetPeriodStart(period, date) === date;
  const { since, limits } = rollover;
  return (
    limits.length >= 1 &&
    limits.length <= MAX_LIMIT_CHANGES &&
    startsPeriod(since) &&
    limits.every(
      (change, index) =>
        startsPeriod(change?.start) &&
        Number.isSafeInteger(change.limit) &&
        change.limit >= 0 &&
        (index === 0 ? change.start === since : change.start > (limits[index - 1] as LimitChange).start),
    ) &&
    limits.at(-1)?.limit === budget.limit
  );
}

/** Settles the history of an edited budget: a new limit holds from the current period on. */
export function updateBudgetRollover(
  next: Budget,
  previous: Budget | undefined,
  choice: BudgetRolloverChoice | undefined,
  today: DateKey,
): Budget {
  if (!isCalendarDate(today)) throw new Error('Choose a valid calendar date.');
  const withoutRollover = omit(next, ['rollover']);
  if (!(choice?.enabled ?? previous?.rollover !== undefined)) return withoutRollover;

  const change: LimitChange = { start: budgetPeriodStart(next.period, today), limit: next.limit };
  if (!previous?.rollover || choice?.reset) {
    return { ...withoutRollover, rollover: { since: change.start, limits: [change] } };
  }
  if (!validBudgetRollover(previous)) throw new Error('The backup contains an invalid budget.');
  const { since, limits } = previous.rollover;
  if (next.limit === previous.limit) return { ...withoutRollover, rollover: previous.rollover };
  if ((limits.at(-1) as LimitChange).start > change.start) {
    throw new Error('The budget has a later limit change. Check the device date before editing.');
  }
  const history = [...limits.filter(({ start }) => start !== change.start), change];
  assertHistoryLength(history);
  return { ...withoutRollover, rollover: { since, limits: history } };
}

/** What all whole periods before the one that begins at `start` were given. */
export function previousBudgetAllocations({ rollover, period }: Budget, start: DateKey): bigint {
  if (!rollover) return 0n;
  const earlier = rollover.limits.filter((change) => change.start < start);
  return earlier.reduce((total, change, index) => {
    const end = earlier[index + 1]?.start ?? start;
    return total + BigInt(periodsBetween(period, change.start, end)) * BigInt(change.limit);
  }, 0n);
}

function periodsBetween(period: BudgetPeriod, from: DateKey, to: DateKey): number {
  const monthNumber = (date: DateKey) => Number(date.slice(0, 4)) * 12 + Number(date.slice(5, 7));
  switch (period) {
    case 'yearly':
      return (monthNumber(to) - monthNumber(from)) / 12;
    case 'monthly':
      return monthNumber(to) - monthNumber(from);
    case 'weekly':
      return calendarDaysBetween(from, to) / 7;
  }
}

/** The limit in force on a day, as the history tells it. */
export function limitInForce(budget: Budget, date: DateKey): number {
  return budget.rollover?.limits.findLast(({ start }) => start <= date)?.limit ?? budget.limit;
}

/** The target's budget with both limits, when two categories become one. */
export function mergeBudgetLimits(target: Budget, source: Budget): Budget {
  const limit = addLimits(target.limit, source.limit);
  if (!target.rollover && !source.rollover) return { ...target, limit };
  if (!target.rollover || target.rollover.since !== source.rollover?.since) {
    throw new Error(
      'These categories have different rollover starts. Turn off rollover for both budgets before merging them.',
    );
  }
  const starts = [...target.rollover.limits, ...source.rollover.limits].map(({ start }) => start).sort();
  const limits = [...new Set(starts)].map((start) => ({
    start,
    limit: addLimits(limitInForce(target, start), limitInForce(source, start)),
  }));
  assertHistoryLength(limits);
  return { ...target, limit, rollover: { since: target.rollover.since, limits } };
}

function addLimits(first: number, second: number): number {
  return safeMoneyNumber(BigInt(first) + BigInt(second));
}

function assertHistoryLength(history: readonly LimitChange[]): void {
  if (history.length > MAX_LIMIT_CHANGES) {
    throw new Error('This budget has too many limit changes. Reset rollover before editing it.');
  }
}
