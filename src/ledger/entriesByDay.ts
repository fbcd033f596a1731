import { ListMemory } from './listMemory';
import type { DateKey, Transaction } from './types';

type Days = ReadonlyMap<DateKey, readonly Transaction[]>;

const memory = new ListMemory<Transaction, Days>();

/** The entries of each day, in the order of the list. A day that no change has touched stays the very same list. */
export function entriesByDay(entries: readonly Transaction[]): Days {
  const change = memory.recall(entries);
  const days = change ? changedDays(change.known, entries, change) : grouped(entries);
  memory.keep(entries, days);
  return days;
}

interface Change {
  readonly added: readonly Transaction[];
  readonly removed: readonly Transaction[];
}

function changedDays(known: Days, entries: readonly Transaction[], { added, removed }: Change): Days {
  if (added.length + removed.length === 0) return known;
  const touched = new Set([...added, ...removed].map(({ date }) => date));
  const untouched = [...known].filter(([date]) => !touched.has(date));
  return new Map([...untouched, ...grouped(entries.filter(({ date }) => touched.has(date)))]);
}

function grouped(entries: readonly Transaction[]): Days {
  const days = new Map<DateKey, Transaction[]>();
  for (const entry of entries) {
    const day = days.get(entry.date);
    if (day) day.push(entry);
    else days.set(entry.date, [entry]);
  }
  return days;
}
