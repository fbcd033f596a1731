/** Passes each record through `change`. The very same list comes back when no record changed. */
export function mapRecords<T>(list: readonly T[], change: (record: T) => T): readonly T[] {
  let copy: T[] | undefined;
  for (let index = 0; index < list.length; index += 1) {
    const record = list[index] as T;
    const changed = change(record);
    if (changed === record) continue;
    copy ??= list.slice();
    copy[index] = changed;
  }
  return copy ?? list;
}
