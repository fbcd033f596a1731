import { ListMemory } from './listMemory';
import type { DateKey, Transaction } from './types';

type Days = ReadonlyMap<DateKey, readonly Transaction[]>;

const memory = new ListMemory<Transaction, Days>();

/** The entries of each day. A day that no change has touched stays the very same list. */
export function entriesByDay(entries: readonly Transaction[]): Days {
  const change = memory.recall(entries);
  const days = change ? changedDays(change.known, change) : grouped(entries);
  memory.keep(entries, days);
  return days;
}

interface Change {
  readonly added: readonly Transaction[];
  readonly removed: readonly Transaction[];
}

function changedDays(known: Days, { added, removed }: Change): Days {
  if (added.length + removed.length === 0) return known;
  const arrivals = grouped(added);
  const gone = new Set(removed);
  const days = new Map(known);
  for (const date of new Set([...arrivals.keys(), ...removed.map((entry) => entry.date)])) {
    const stayed = known.get(date)?.filter((entry) => !gone.has(entry)) ?? [];
    const day = [...stayed, ...(arrivals.get(date) ?? [])];
    if (day.length > 0) days.set(date, day);
    else days.delete(date);
  }
  return days;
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
