/** The spending of a period by category, as a few meters whose entries can be stepped through. */
import { tr } from '../../localization/translate';
import { expenseContribution } from '../balances';
import { entriesByDay } from '../entriesByDay';
import { compareTexts } from '../entryOrder';
import type { DateKey, Minor, Transaction } from '../types';
import { daysOf, largestFirst, type SpendingPeriod } from './timeline';

export interface MeterGroup {
  readonly names: readonly string[];
  readonly amount: Minor;
  /** All that has no meter of its own. */
  readonly other: boolean;
}

export interface MeterEntry extends Pick<Transaction, 'id' | 'title' | 'date'> {
  /** What went to the meter's categories. */
  readonly amount: Minor;
}

/** The ticks of a meter that one entry fills; the last one is not among them. */
export interface MeterSlice {
  readonly start: number;
  readonly end: number;
}

/** The largest categories by themselves, and the rest as one where that is more than one. */
export function meterGroups(
  categories: ReadonlyMap<string, Minor>,
  excluded: ReadonlySet<string>,
  limit: number,
): readonly MeterGroup[] {
  const spent = largestFirst(categories).filter(({ category, amount }) => amount !== 0 && !excluded.has(category));
  if (spent.length <= limit + 1) return spent.map(alone);
  // A category that is itself called "Other" would stand beside the group of that name.
  const named = spent.filter(({ category }) => category !== 'Other' && category !== tr('Other')).slice(0, limit);
  const rest = spent.filter((candidate) => !named.includes(candidate));
  const amount = rest.reduce((sum, other) => sum + other.amount, 0);
  return [...named.map(alone), { names: rest.map(({ category }) => category), amount, other: true }];
}

const alone = ({ category, amount }: { readonly category: string; readonly amount: Minor }): MeterGroup => ({
  names: [category],
  amount,
  other: false,
});

/** What a meter is made of, the earliest first. */
export function meterEntries(
  entries: readonly Transaction[],
  period: SpendingPeriod,
  names: ReadonlySet<string>,
): readonly MeterEntry[] {
  const days = entriesByDay(entries);
  const wanted: readonly DateKey[] = period === 'all' ? [...days.keys()].sort() : daysOf(period);
  const found: MeterEntry[] = [];
  for (const day of wanted) {
    const counted = (days.get(day) ?? []).filter((entry) => counts(entry, names));
    if (counted.length > 1) counted.sort((a, b) => compareTexts(a.createdAt, b.createdAt));
    for (const entry of counted) {
      const amount = amountIn(entry, names);
      if (amount !== 0) found.push({ id: entry.id, title: entry.title, date: day, amount });
    }
  }
  return found;
}

function counts({ category, splits }: Transaction, names: ReadonlySet<string>): boolean {
  return splits ? splits.some((share) => names.has(share.category)) : names.has(category);
}

function amountIn(entry: Transaction, names: ReadonlySet<string>): Minor {
  const contribution = expenseContribution(entry);
  if (contribution === 0 || !entry.splits) return contribution;
  const shares = entry.splits.filter(({ category }) => names.has(category));
  const amount = shares.reduce((sum, share) => sum + share.amount, 0);
  return contribution < 0 ? -amount : amount;
}

/** Which of the filled ticks each entry stands for. Every expense has at least one, refunds have none. */
export function meterSlices(entries: readonly MeterEntry[], count: number): readonly (MeterSlice | undefined)[] {
  const total = entries.reduce((sum, { amount }) => sum + Math.max(0, amount), 0);
  let running = 0;
  return entries.map(({ amount }) => {
    if (amount <= 0 || count === 0) return undefined;
    const start = Math.min(count - 1, Math.floor((running / total) * count));
    running += amount;
    return { start, end: Math.min(count, Math.max(start + 1, Math.round((running / total) * count))) };
  });
}
