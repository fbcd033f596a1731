/** How the spending of a budget runs, compared with the days of its period. */
import { shareOfMoney } from '../../localization/money';
import type { DateKey, Minor } from '../types';
import type { BudgetProgress } from './progress';

type Ticks = Pick<BudgetProgress, 'ticks'>;
/** Of one budget, or of several together. */
export type Allowance = Pick<BudgetProgress, 'allowance' | 'spent' | 'remaining' | 'awaited'>;

/** How far spending runs ahead of the calendar: above 0 is too fast, above 1 too much. */
export function budgetUrgency(row: BudgetProgress, today: DateKey): number {
  const { allowance, spent, overspent, ticks } = row;
  if (allowance <= 0) return spent > 0 ? 2 : -1;
  return spent / allowance - elapsedTicks(row, today) / ticks.length + (overspent ? 1 : 0);
}

/** The most urgent first. Equal ones keep their order. */
export function byUrgency(rows: readonly BudgetProgress[], today: DateKey): readonly BudgetProgress[] {
  const urgency = new Map(rows.map((row) => [row, budgetUrgency(row, today)]));
  return [...rows].sort((a, b) => (urgency.get(b) ?? 0) - (urgency.get(a) ?? 0));
}

/** The ticks that have begun, that of today included. */
export function elapsedTicks({ ticks }: Ticks, today: DateKey): number {
  return ticks.filter(({ start }) => start <= today).length;
}

/** The ticks that have not ended, that of today included. */
export function ticksLeft({ ticks }: Ticks, today: DateKey): number {
  return ticks.filter(({ end }) => end >= today).length;
}

/** How many of the ticks the spending fills, in full or in part. */
export function filledTicks({ allowance, spent }: Omit<Allowance, 'remaining'>, count: number): number {
  if (allowance <= 0) return spent > 0 ? count : 0;
  return Math.min(count, Math.max(0, (spent * count) / allowance));
}

/** What would be spent by the end of a tick if every tick took the same. */
export function evenPace(allowance: Minor, tick: number, count: number): Minor {
  return allowance <= 0 ? 0 : shareOfMoney(allowance, tick + 1, count);
}

/** What each of the ticks left may take, in whole minor units. */
export function affordablePerTick({ allowance, remaining }: Allowance, left: number): Minor {
  if (allowance <= 0 || remaining <= 0 || left === 0) return 0;
  return (remaining - (remaining % left)) / left;
}
