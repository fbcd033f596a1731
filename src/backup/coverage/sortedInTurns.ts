import { sortedBy } from '../../ledger/entryOrder';

const RUN_LENGTH = 2000;

/** Sorts by code units of a text, and lets the interface have its turns: `pace` is called between the steps. */
export async function sortedInTurns<T>(
  list: readonly T[],
  textOf: (item: T) => string,
  pace: () => Promise<void>,
): Promise<readonly T[]> {
  let runs: (readonly T[])[] = [];
  for (let start = 0; start < list.length; start += RUN_LENGTH) {
    runs.push(sortedBy(list.slice(start, start + RUN_LENGTH), textOf));
    await pace();
  }
  while (runs.length > 1) {
    const longer: (readonly T[])[] = [];
    for (let index = 0; index < runs.length; index += 2) {
      longer.push(merged(runs[index] ?? [], runs[index + 1] ?? [], textOf));
      await pace();
    }
    runs = longer;
  }
  return runs[0] ?? [];
}

function merged<T>(first: readonly T[], second: readonly T[], textOf: (item: T) => string): readonly T[] {
  const result: T[] = [];
  let other = 0;
  for (const item of first) {
    const text = textOf(item);
    for (let next = second[other]; next !== undefined && textOf(next) < text; next = second[other]) {
      result.push(next);
      other += 1;
    }
    result.push(item);
  }
  return result.concat(second.slice(other));
}
