import { monthOf } from '../../../ledger/dates';
import type { SpendingTick, SpendingTimeline } from '../../../ledger/spending/timeline';
import type { DateKey, Minor } from '../../../ledger/types';
import { startsWeek } from '../../budgets/budgetTicks';
import { isEmpty, type ShownSpending } from './spendingWords';

export interface RulerBar {
  readonly height: number;
  /** What the categories took, from the foot up. Without any, the bar is pale. */
  readonly parts: readonly BarPart[];
  /** The same day of the month before. */
  readonly previousHeight: number | undefined;
}

export interface BarPart {
  /** Absent for all smaller categories together. */
  readonly category: string | undefined;
  readonly height: number;
}

const QUIET = 8;
const TO_COME = 3;
const MARKER = 14;
const LEAST = 12;
const GROWTH = 52;
/** The largest categories have a part of their own. */
const PARTS = 3;
/** Between the parts. */
export const BAR_GAP = 1;
const LEAST_PART = 2;

/** A bar for each day or month. Its area and not its height tells the amount, so that small days show beside the rent. */
export function rulerBars({ timeline }: ShownSpending): readonly RulerBar[] {
  const { ticks, previousDays = [], elapsed } = timeline;
  const scale = Math.max(1, ...ticks.map(({ amount }) => amount), ...previousDays);
  const grown = (amount: Minor) => (amount > 0 ? LEAST + Math.sqrt(amount / scale) * GROWTH : QUIET);
  const marked = isEmpty(timeline);
  return ticks.map((tick, index) => {
    const before = previousDays[index];
    const previousHeight = before === undefined ? undefined : grown(before);
    if (index > elapsed) return { height: TO_COME, parts: [], previousHeight };
    const height = marked && startsPart(timeline, tick) ? MARKER : grown(tick.amount);
    return { height, parts: tick.amount > 0 ? barParts(tick, height) : [], previousHeight };
  });
}

/** Shares out the bar's height. Refunds can make the amount less than its parts. */
function barParts({ segments }: SpendingTick, height: number): readonly BarPart[] {
  const rest = segments.slice(PARTS).reduce((sum, { amount }) => sum + amount, 0);
  const shares = [...segments.slice(0, PARTS), ...(rest > 0 ? [{ category: undefined, amount: rest }] : [])];
  const total = shares.reduce((sum, { amount }) => sum + amount, 0);
  const free = height - (shares.length - 1) * BAR_GAP - shares.length * LEAST_PART;
  return shares.map(({ category, amount }) => ({ category, height: LEAST_PART + (amount / total) * free }));
}

/** A year of months, a month, or a week. */
export function startsPart({ unit }: SpendingTimeline, { key }: SpendingTick): boolean {
  return key.endsWith('-01') || (unit === 'day' && startsWeek(key as DateKey));
}

/** The bar that today has, where the days run up to it. */
export function todaysBar({ period, today, timeline }: ShownSpending): number | undefined {
  const runs = period === monthOf(today) || (period === 'all' && timeline.unit === 'day');
  return runs ? timeline.elapsed : undefined;
}
