import { type ActivityScope, activityScopeBounds } from '../../../ledger/activity';
import { ListMemory } from '../../../ledger/listMemory';
import type { DateKey, Transaction } from '../../../ledger/types';
import { type DayFilter, type DayFilterOptions, dayFilter, type KeptDay } from './dayFilter';

type Day = readonly Transaction[];
type Pause = () => Promise<void>;

interface KnownDays {
  readonly days: ReadonlyMap<DateKey, Day>;
  readonly filter: DayFilter;
}

const memory = new ListMemory<Transaction, KnownDays>();

/** What is left of each day, latest first. Days that no change has touched are neither sorted nor filtered again. */
export async function keptDays(
  entries: readonly Transaction[],
  options: DayFilterOptions & { readonly scope: ActivityScope },
  pause: Pause,
): Promise<readonly KeptDay[]> {
  const change = memory.recall(entries);
  const days = await changedDays(change?.known.days, change ?? { added: entries, removed: [] }, pause);
  const filter = latestFilter(options, change?.known.filter);
  memory.keep(entries, { days, filter });

  const bounds = activityScopeBounds(options.scope, options.today);
  const dates = [...days.keys()].filter((date) => !bounds || (date >= bounds.start && date <= bounds.end));
  const kept: KeptDay[] = [];
  for (const [index, date] of dates.sort().reverse().entries()) {
    if (index % 32 === 0) await pause();
    const day = filter.keep(days.get(date) as Day);
    if (day.entries.length > 0 || day.planned) kept.push(day);
  }
  return kept;
}

/** The earlier filter, with all that it knows, where it keeps the same. */
function latestFilter(options: DayFilterOptions, earlier: DayFilter | undefined): DayFilter {
  const filter = dayFilter(options);
  return filter.key === earlier?.key ? earlier : filter;
}

async function changedDays(
  known: ReadonlyMap<DateKey, Day> | undefined,
  { added, removed }: { readonly added: readonly Transaction[]; readonly removed: readonly Transaction[] },
  pause: Pause,
): Promise<ReadonlyMap<DateKey, Day>> {
  if (known && added.length + removed.length === 0) return known;
  const arrivals = new Map<DateKey, Transaction[]>(removed.map(({ date }) => [date, []]));
  for (const [index, entry] of added.entries()) {
    if (index % 4096 === 0) await pause();
    const day = arrivals.get(entry.date);
    if (day) day.push(entry);
    else arrivals.set(entry.date, [entry]);
  }
  const gone = new Set(removed);
  const days = new Map(known);
  for (const [date, arrived] of arrivals) {
    const day = [...(days.get(date) ?? []).filter((entry) => !gone.has(entry)), ...arrived];
    if (day.length > 0) days.set(date, day);
    else days.delete(date);
  }
  return days;
}
