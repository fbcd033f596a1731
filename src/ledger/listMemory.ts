/**
 * Knowledge about whole lists that carries over to their later versions.
 *
 * Records are never changed in place, so the next version of a list of 100,000 shares nearly all of them with the one
 * before. Whoever judged, completed or summed up a list keeps the result here and looks only at the difference the next
 * time. Nothing here keeps a record alive.
 */
import { mapRecords } from './mapRecords';

/** What a list has gained and lost since an earlier version of it. */
export interface Difference<T> {
  readonly added: readonly T[];
  readonly removed: readonly T[];
  /** The part of the list between what both versions begin and end with. Some of it may have stayed in its place. */
  readonly part: { readonly start: number; readonly records: readonly T[]; readonly replaced: number };
}

interface ListChange<T, Known> extends Difference<T> {
  /** About the earlier version. */
  readonly known: Known;
}

interface ListVersion<T, Known> {
  readonly list: readonly T[];
  readonly known: Known;
}

export class ListMemory<T extends object, Known> {
  // Found by the records at the list's two ends, since nearly every change leaves one of them in place.
  private readonly versions = new WeakMap<T, ListVersion<T, Known>>();

  keep(list: readonly T[], known: Known): void {
    const version = { list, known };
    for (const end of endsOf(list)) {
      // The end of an earlier version lives on within the new one, and would keep that whole list alive with it.
      for (const earlierEnd of endsOf(this.versions.get(end)?.list ?? [])) this.versions.delete(earlierEnd);
    }
    for (const end of endsOf(list)) this.versions.set(end, version);
  }

  /** Nothing when no earlier version is remembered; then all of the list is new. */
  recall(list: readonly T[]): ListChange<T, Known> | undefined {
    const [last, first] = endsOf(list).map((end) => this.versions.get(end));
    const version = last ?? first;
    return version && { known: version.known, ...difference(version.list, list) };
  }
}

function endsOf<T>(list: readonly T[]): readonly T[] {
  return list.length > 0 ? [list[list.length - 1] as T, list[0] as T] : [];
}

/** The last comparison of each list, because one save asks for it a dozen times. */
const comparisons = new WeakMap<
  readonly unknown[],
  { readonly earlier: object; readonly found: Difference<unknown> }
>();
/** Stand for lists without keeping them alive. */
const marks = new WeakMap<readonly unknown[], object>();

export function difference<T>(earlier: readonly T[], list: readonly T[]): Difference<T> {
  if (earlier === list) return { added: [], removed: [], part: { start: 0, records: [], replaced: 0 } };
  const mark = marks.get(earlier) ?? {};
  marks.set(earlier, mark);
  const known = comparisons.get(list);
  if (known?.earlier === mark) return known.found as Difference<T>;
  const found = compare(earlier, list);
  comparisons.set(list, { earlier: mark, found });
  return found;
}

function compare<T>(earlier: readonly T[], list: readonly T[]): Difference<T> {
  const shorter = Math.min(earlier.length, list.length);
  let start = 0;
  while (start < shorter && earlier[start] === list[start]) start++;
  let tail = 0;
  while (tail < shorter - start && earlier[earlier.length - 1 - tail] === list[list.length - 1 - tail]) tail++;
  const records = list.slice(start, list.length - tail);
  const replaced = earlier.slice(start, earlier.length - tail);
  return { ...exchanged(replaced, records), part: { start, records, replaced: replaced.length } };
}

/** A renamed category changes entries here and there in the list. All others have stayed where they were. */
function exchanged<T>(removed: readonly T[], added: readonly T[]): Pick<Difference<T>, 'added' | 'removed'> {
  if (removed.length !== added.length) return { added, removed };
  return {
    added: added.filter((record, index) => record !== removed[index]),
    removed: removed.filter((record, index) => record !== added[index]),
  };
}

/**
 * Whether every record passes the test, asked only about records that are new since the list last passed it. The basis
 * is what else the answer depends on, such as the wallet's currency.
 */
export function everyRecord<T extends object, Basis>(
  passed: ListMemory<T, Basis>,
  list: readonly T[],
  basis: Basis,
  test: (record: T) => boolean,
): boolean {
  const change = passed.recall(list);
  const unjudged = change && change.known === basis ? change.added : list;
  if (!unjudged.every(test)) return false;
  passed.keep(list, basis);
  return true;
}

/**
 * The list with every record completed. `complete` returns a complete record itself, so it is asked only about records
 * that are new since the list was last completed on the same basis. The very same list comes back when none changed.
 */
export function completeRecords<T extends object, Basis>(
  completed: ListMemory<T, Basis>,
  list: readonly T[],
  basis: Basis,
  complete: (record: T) => T,
): readonly T[] {
  const change = completed.recall(list);
  const { start, records } = change && change.known === basis ? change.part : { start: 0, records: list };
  const finished = mapRecords(records, complete);
  const result = finished === records ? list : replaced(list, start, finished);
  completed.keep(result, basis);
  return result;
}

function replaced<T>(list: readonly T[], start: number, records: readonly T[]): readonly T[] {
  const copy = list.slice();
  for (const [index, record] of records.entries()) copy[start + index] = record;
  return copy;
}

/** The few records of a long list that matter to somebody, found again only when one of them came or went. */
export class ListSelection<T extends object> {
  private readonly memory = new ListMemory<T, readonly T[]>();
  constructor(private readonly matters: (record: T) => boolean) {}

  of(list: readonly T[]): readonly T[] {
    const change = this.memory.recall(list);
    const untouched = change && !change.added.some(this.matters) && !change.removed.some(this.matters);
    const selected = untouched ? change.known : list.filter(this.matters);
    this.memory.keep(list, selected);
    return selected;
  }
}

type Count<T> = (record: T, add: (name: string, amount: number) => void) => void;

/** Exact totals over a list, each under a name. `count` tells what one record adds to them. */
export class ListTotals<T extends object> {
  private readonly memory = new ListMemory<T, ReadonlyMap<string, bigint>>();
  constructor(private readonly count: Count<T>) {}

  of(list: readonly T[]): ReadonlyMap<string, bigint> {
    const change = this.memory.recall(list);
    if (change && change.added.length + change.removed.length === 0) return change.known;
    const gained = sums(change?.added ?? list, this.count);
    const lost = sums(change?.removed ?? [], this.count);
    const totals = new Map(change?.known);
    for (const [name, sum] of gained) totals.set(name, (totals.get(name) ?? 0n) + sum);
    for (const [name, sum] of lost) totals.set(name, (totals.get(name) ?? 0n) - sum);
    this.memory.keep(list, totals);
    return totals;
  }
}

/** Adds numbers while they are exact, since most sums never need more. */
function sums<T>(records: readonly T[], count: Count<T>): ReadonlyMap<string, bigint> {
  const running = new Map<string, number>();
  const beyond = new Map<string, bigint>();
  const add = (name: string, amount: number) => {
    if (!Number.isSafeInteger(amount)) throw new Error('Invalid monetary amount.');
    const sum = (running.get(name) ?? 0) + amount;
    if (Number.isSafeInteger(sum)) {
      running.set(name, sum);
    } else {
      beyond.set(name, (beyond.get(name) ?? 0n) + BigInt(running.get(name) ?? 0));
      running.set(name, amount);
    }
  };
  for (const record of records) count(record, add);
  return new Map([...running].map(([name, sum]) => [name, (beyond.get(name) ?? 0n) + BigInt(sum)]));
}
