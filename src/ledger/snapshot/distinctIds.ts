import { ListMemory } from '../listMemory';

interface Identified {
  readonly id: string;
}

/** The lists that passed one check together share its mark. */
interface Passed {
  readonly check: object;
}

/**
 * Tells whether no two records of some lists share an id. Lists that passed together before are asked only about the
 * records they have gained.
 */
export class DistinctIds<T extends Identified> {
  private readonly passed = new ListMemory<T, Passed>();

  test(...lists: readonly (readonly T[])[]): boolean {
    const filled = lists.filter((list) => list.length > 0);
    const changes = filled.map((list) => this.passed.recall(list));
    const marks = new Set(changes.map((change) => change?.known));
    // Two lists that grew from the same one hold its records twice, so each must have a mark of its own.
    const together = marks.size === filled.length && new Set([...marks].map((mark) => mark?.check)).size === 1;
    const known = together && changes.every((change) => change !== undefined);

    const added = known ? changes.flatMap((change) => change?.added ?? []) : filled.flat();
    const ids = new Set(added.map(({ id }) => id));
    if (ids.size !== added.length) return false;
    if (known && ids.size > 0 && countWithin(filled, ids) !== ids.size) return false;

    const check = {};
    for (const list of filled) this.passed.keep(list, { check });
    return true;
  }
}

function countWithin(lists: readonly (readonly Identified[])[], ids: ReadonlySet<string>): number {
  let count = 0;
  for (const list of lists) for (const { id } of list) if (ids.has(id)) count += 1;
  return count;
}
