import { sumMoney } from '../../localization/money';
import { entryAction, entryCategoryType, entryStatus, isPosted, signedAmount } from '../entryFields';
import { earliestFirst, latestFirst } from '../entryOrder';
import { categoryAllocations } from '../splits';
import type { DateKey, Minor, Transaction } from '../types';
import { matchesActivityNoteFilter } from './activity';
import type { ActivityQuery } from './activityTypes';

/** What a query keeps of one day. */
export interface KeptDay {
  readonly date: DateKey;
  readonly entries: readonly Transaction[];
  /** What those of the entries that have happened brought in or took. */
  readonly net: Minor;
  /** Entries still to come, where the query keeps them apart, and what they will bring in or take. */
  readonly planned?: { readonly entries: readonly Transaction[]; readonly net: Minor };
  readonly earned: Minor;
  readonly spent: Minor;
}

export type DayFilterOptions = Omit<ActivityQuery, 'scope'> & { readonly today: DateKey };

export interface DayFilter {
  /** The same for filters that keep the same. */
  readonly key: string;
  /** Filters, sorts and sums up a day, the first time that it is asked about it. */
  readonly keep: (day: readonly Transaction[]) => KeptDay;
}

interface Counted {
  readonly entry: Transaction;
  readonly amount: Minor;
}

export function dayFilter(options: DayFilterOptions): DayFilter {
  const { type, status, notes, order, days, today, categories } = options;
  const needle = options.query.trim().toLowerCase();
  const selections = categories?.selections.map((selection) => selection.type + selection.category);
  const compare = order === 'oldest' ? earliestFirst : latestFirst;
  const keepsPlansApart = days === true && (order === 'newest' || order === 'oldest');

  const selected = selections && new Set(selections);
  const isPlan = (entry: Transaction) => keepsPlansApart && !isPosted(entry) && entry.date > today;
  /** The amount that counts, or nothing when the entry is not kept. */
  const countedAmount = (entry: Transaction): Minor | undefined => {
    if (type !== 'all' && entry.type !== type) return undefined;
    if (!hasStatus(entry, status, today) || !matchesActivityNoteFilter(entry, notes)) return undefined;
    if (needle && !searchText(entry).includes(needle)) return undefined;
    if (!selected) return entry.amount;
    const side = entryCategoryType(entry);
    const shares = categoryAllocations(entry).filter(({ category }) => selected.has(side + category));
    return shares.length > 0 ? sumMoney(shares.map(({ amount }) => amount)) : undefined;
  };

  const results = new WeakMap<readonly Transaction[], KeptDay>();
  const keep = (day: readonly Transaction[]): KeptDay => {
    const known = results.get(day);
    if (known) return known;
    const counted: Counted[] = [];
    for (const entry of day) {
      const amount = countedAmount(entry);
      if (amount !== undefined) counted.push({ entry, amount });
    }
    counted.sort((a, b) => compare(a.entry, b.entry));
    const plans = counted.filter(({ entry }) => isPlan(entry));
    const kept = {
      ...summary(plans.length > 0 ? counted.filter(({ entry }) => !isPlan(entry)) : counted),
      date: (day[0] as Transaction).date,
      ...(plans.length > 0 && { planned: { entries: entriesOf(plans), net: sumMoney(plans.map(signed)) } }),
    };
    results.set(day, kept);
    return kept;
  };
  return { key: JSON.stringify([needle, type, status, notes, selections, today, order, keepsPlansApart]), keep };
}

function summary(counted: readonly Counted[]): Pick<KeptDay, 'entries' | 'net' | 'earned' | 'spent'> {
  const posted = counted.filter(({ entry }) => isPosted(entry));
  const total = (action: string) =>
    sumMoney(posted.flatMap(({ entry, amount }) => (entryAction(entry) === action ? [amount] : [])));
  return {
    entries: entriesOf(counted),
    net: sumMoney(posted.map(signed)),
    earned: total('received'),
    spent: total('spent') - total('refunded'),
  };
}

const entriesOf = (counted: readonly Counted[]) => counted.map(({ entry }) => entry);
const signed = ({ entry, amount }: Counted) => signedAmount({ type: entry.type, amount });

function hasStatus(entry: Transaction, wanted: ActivityQuery['status'], today: DateKey): boolean {
  if (wanted === 'all') return true;
  if (wanted === 'posted') return isPosted(entry);
  return entryStatus(entry) === 'pending_confirmation' && (wanted === 'pending' || entry.date <= today);
}

/** Categories are searched by their stored names. */
function searchText(entry: Transaction): string {
  const categories = categoryAllocations(entry).map(({ category }) => category);
  return [entry.title, ...categories, entry.memo ?? ''].join(' ').toLowerCase();
}
