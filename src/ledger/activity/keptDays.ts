import { entriesByDay } from '../entriesByDay';
import { ListMemory } from '../listMemory';
import type { Transaction } from '../types';
import { type ActivityScope, activityScopeBounds } from './activity';
import { type DayFilter, type DayFilterOptions, dayFilter, type KeptDay } from './dayFilter';

const filters = new ListMemory<Transaction, DayFilter>();

/** What is left of each day, latest first. Days that no change has touched are neither sorted nor filtered again. */
export async function keptDays(
  entries: readonly Transaction[],
  options: DayFilterOptions & { readonly scope: ActivityScope },
  pause: () => Promise<void>,
): Promise<readonly KeptDay[]> {
  const days = entriesByDay(entries);
  const filter = latestFilter(options, filters.recall(entries)?.known);
  filters.keep(entries, filter);

  const bounds = activityScopeBounds(options.scope, options.today);
  const dates = [...days.keys()].filter((date) => !bounds || (date >= bounds.start && date <= bounds.end));
  const kept: KeptDay[] = [];
  for (const [index, date] of dates.sort().reverse().entries()) {
    if (index % 32 === 0) await pause();
    const day = filter.keep(days.get(date) ?? []);
    if (day.entries.length > 0 || day.planned) kept.push(day);
  }
  return kept;
}

/** The earlier filter, with all that it knows, where it keeps the same. */
function latestFilter(options: DayFilterOptions, earlier: DayFilter | undefined): DayFilter {
  const filter = dayFilter(options);
  return filter.key === earlier?.key ? earlier : filter;
}
