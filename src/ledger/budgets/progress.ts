import { safeMoneyNumber } from '../../localization/money';
import { addCalendarDays, budgetPeriodAround, dateKey, isCalendarDate } from '../dates';
import { entriesByDay } from '../entriesByDay';
import { pausesWhileWanted } from '../pausesWhileWanted';
import { isBudgetPeriod, limitInForce, previousBudgetAllocations, validBudgetRollover } from '../rollover';
import { daySpending } from '../spending/daySpending';
import type { Budget, BudgetPeriod, DateKey, Minor, Transaction } from '../types';

/** Where a budget stands in its current period. Amounts are in minor units of the wallet's currency. */
export interface BudgetProgress {
  readonly budget: Budget;
  readonly start: DateKey;
  readonly end: DateKey;
  readonly spent: Minor;
  /** What earlier periods left over, or overspent. */
  readonly carry: Minor;
  readonly allowance: Minor;
  readonly remaining: Minor;
  readonly percentage: number;
  readonly overspent: boolean;
  /** The spending from the start of the period to the end of each tick. */
  readonly ticks: readonly BudgetTick[];
  /** The sums are still being worked out: all that is known are the ticks. */
  readonly awaited?: true;
}

export interface BudgetTick {
  readonly start: DateKey;
  readonly end: DateKey;
  readonly spent: Minor;
}

type DateRange = Pick<BudgetTick, 'start' | 'end'>;

/**
 * Works out every budget's current period. A wallet can hold 100,000 entries, so the work pauses for input and drawing,
 * and stops when the signal says that nobody waits for it any more.
 */
export async function queryBudgetProgress(
  budgets: readonly Budget[],
  transactions: readonly Transaction[],
  today: DateKey = dateKey(new Date()),
  signal?: AbortSignal,
): Promise<BudgetProgress[]> {
  if (!isCalendarDate(today)) throw new Error('Choose a valid calendar date.');
  const pause = pausesWhileWanted(signal, 'Budget calculation cancelled.');
  await pause();
  if (budgets.length === 0) return [];
  const spending = await collectSpending(budgets, transactions, today, pause);
  const periods = new Map<BudgetPeriod, PeriodTicks>();
  const results: BudgetProgress[] = [];
  for (const budget of budgets) {
    await pause();
    if (!validBudget(budget)) throw new Error('The backup contains an invalid budget.');
    const period = periods.get(budget.period) ?? periodTicks(budget.period, today);
    periods.set(budget.period, period);
    results.push(budgetProgress(budget, period, spending.get(budget.category)));
  }
  await pause();
  return results;
}

/** Stands for a budget until its sums are known. */
export function awaitedProgress(budget: Budget, today: DateKey): BudgetProgress {
  const { start, end, ranges } = periodTicks(budget.period, today);
  return {
    budget,
    start,
    end,
    spent: 0,
    carry: 0,
    allowance: budget.limit,
    remaining: budget.limit,
    percentage: 0,
    overspent: false,
    ticks: ranges.map((range) => ({ ...range, spent: 0 })),
    awaited: true,
  };
}

function validBudget(budget: Budget): boolean {
  return (
    Number.isSafeInteger(budget.limit) &&
    budget.limit >= 0 &&
    isBudgetPeriod(budget.period) &&
    validBudgetRollover(budget)
  );
}

/** One category's spending, day by day, so that the total before any day is found by halving. */
class CategorySpending {
  private readonly dates: DateKey[] = [];
  private readonly sums: bigint[] = [0n];

  /** Days come in their order. */
  add(date: DateKey, amount: Minor): void {
    this.dates.push(date);
    this.sums.push((this.sums.at(-1) as bigint) + BigInt(amount));
  }

  before(date: DateKey): bigint {
    let low = 0;
    let high = this.dates.length;
    while (low < high) {
      const middle = (low + high) >>> 1;
      if ((this.dates[middle] as DateKey) < date) low = middle + 1;
      else high = middle;
    }
    return this.sums[low] as bigint;
  }
}

/** Days whose entries have not changed are summed up already, also for whoever else asks. */
async function collectSpending(
  budgets: readonly Budget[],
  transactions: readonly Transaction[],
  today: DateKey,
  pause: () => Promise<void>,
): Promise<ReadonlyMap<string, CategorySpending>> {
  const spending = new Map(budgets.map(({ category }) => [category, new CategorySpending()]));
  const days = entriesByDay(transactions);
  const past = [...days.keys()].filter((date) => date <= today).sort();
  for (const [index, date] of past.entries()) {
    if (index % 20 === 0) await pause();
    const { categories } = daySpending(days.get(date) ?? []);
    for (const [category, sums] of spending) {
      const amount = categories.get(category);
      if (amount) sums.add(date, amount);
    }
  }
  return spending;
}

/** A period with its ticks, the same for all budgets of one kind. */
interface PeriodTicks extends DateRange {
  readonly ranges: readonly DateRange[];
}

function periodTicks(period: BudgetPeriod, today: DateKey): PeriodTicks {
  const { start, end } = budgetPeriodAround(period, today);
  return { start, end, ranges: budgetTickRanges(period, start, end) };
}

/** Days, or weeks of a year; the last tick takes what is left over. */
export function budgetTickRanges(period: BudgetPeriod, start: DateKey, end: DateKey): DateRange[] {
  const days = period === 'yearly' ? 7 : 1;
  const ranges: DateRange[] = [];
  for (let from = start; from <= end; from = addCalendarDays(from, days)) {
    if (addCalendarDays(from, 2 * days - 1) > end) return [...ranges, { start: from, end }];
    ranges.push({ start: from, end: addCalendarDays(from, days - 1) });
  }
  return ranges;
}

const NO_SPENDING = new CategorySpending();

function budgetProgress(budget: Budget, period: PeriodTicks, spending = NO_SPENDING): BudgetProgress {
  const { start, end, ranges } = period;
  const since = budget.rollover?.since;
  const before = spending.before(start);
  // Nothing after today was collected, so a date beyond the period's end counts up to today.
  const spentThrough = (date: DateKey) => spending.before(addCalendarDays(date, 1)) - before;

  const spent = spentThrough(end);
  const carried = since && since < start ? before - spending.before(since) : 0n;
  const carry = previousBudgetAllocations(budget, start) - carried;
  const allowance = BigInt(limitInForce(budget, start)) + carry;
  return {
    budget,
    start,
    end,
    spent: safeMoneyNumber(spent),
    carry: safeMoneyNumber(carry),
    allowance: safeMoneyNumber(allowance),
    remaining: safeMoneyNumber(allowance - spent),
    percentage: allowance > 0n && spent > 0n ? Number((spent * 100n + allowance / 2n) / allowance) : 0,
    overspent: spent > allowance,
    ticks: ranges.map((range) => ({ ...range, spent: safeMoneyNumber(spentThrough(range.end)) })),
  };
}
