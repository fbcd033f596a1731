/** What a list has gained and lost since an earlier version of it, and what was known about that version. */
export interface ListChange<T, Known> {
  readonly known: Known;
  readonly added: readonly T[];
  readonly removed: readonly T[];
}

/**
 * Knowledge about whole lists that carries over to their later versions.
 *
 * Records are never changed in place, so the next version of a list of 100,000 shares nearly all of them with the one
 * before. Whoever checked or summed up a list keeps the result here and judges only the difference the next time.
 */
export class ListMemory<T extends object, Known> {
  // Found by the records at its two ends, since nearly every change leaves one of them in place. Held weakly: when the
  // records are gone, so is what was known about them.
  private readonly versions = new WeakMap<T, { readonly list: readonly T[]; readonly known: Known }>();

  keep(list: readonly T[], known: Known): void {
    const version = { list, known };
    for (const end of [list[0], list[list.length - 1]]) if (end) this.versions.set(end, version);
  }

  /** Nothing when no earlier version is remembered; then all of the list is new. */
  recall(list: readonly T[]): ListChange<T, Known> | undefined {
    const first = list[0];
    const last = list[list.length - 1];
    const version = (last && this.versions.get(last)) ?? (first && this.versions.get(first));
    if (!version) return undefined;
    const { list: earlier, known } = version;
    if (earlier === list) return { known, added: [], removed: [] };

    const shorter = Math.min(earlier.length, list.length);
    let start = 0;
    while (start < shorter && earlier[start] === list[start]) start++;
    let tail = 0;
    while (tail < shorter - start && earlier[earlier.length - 1 - tail] === list[list.length - 1 - tail]) tail++;
    return {
      known,
      added: list.slice(start, list.length - tail),
      removed: earlier.slice(start, earlier.length - tail),
    };
  }
}

/**
 * Whether every record passes the test, asked only about records that are new since the list last passed it. The key
 * names what else the answer depends on, such as the wallet's currency.
 */
export function everyRecord<T extends object>(
  passed: ListMemory<T, string>,
  list: readonly T[],
  key: string,
  test: (record: T) => boolean,
): boolean {
  const change = passed.recall(list);
  const unjudged = change?.known === key ? change.added : list;
  if (!unjudged.every(test)) return false;
  passed.keep(list, key);
  return true;
}
