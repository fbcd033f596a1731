import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { completeRecords, everyRecord, ListMemory, ListSelection, ListTotals } from './listMemory';
import { DistinctIds } from './snapshot/distinctIds';

interface Item {
  readonly id: string;
  readonly amount: number;
  readonly done?: true;
}

/** Lists as they follow one another: each changes a part of an earlier one, or records here and there in it. */
const anyHistory = fc
  .array(
    fc.record({
      from: fc.nat(),
      start: fc.nat(8),
      remove: fc.nat(3),
      amounts: fc.array(fc.integer({ min: -3, max: 6 }), { maxLength: 3 }),
      sameId: fc.boolean(),
      moved: fc.boolean(),
      everyOther: fc.boolean(),
    }),
    { maxLength: 25 },
  )
  .map((edits) => {
    const lists: Item[][] = [[]];
    for (const [round, { from, start, remove, amounts, sameId, moved, everyOther }] of edits.entries()) {
      const earlier = lists[from % 3 === 0 ? from % lists.length : lists.length - 1] as Item[];
      const added = amounts.map((amount, index) => ({ id: sameId ? `same-${amount}` : `${round}-${index}`, amount }));
      const kept = moved && earlier[0] ? [...added, earlier[0]] : added;
      const next = [...earlier.slice(0, start), ...kept, ...earlier.slice(start + remove)];
      lists.push(next);
      if (everyOther)
        lists.push(next.map((item, index) => (index % 2 === 0 ? { ...item, amount: item.amount + 1 } : item)));
    }
    return lists;
  });

test('what is known about a list and its difference to the next is what looking at all of it would tell', () => {
  fc.assert(
    fc.property(anyHistory, (lists) => {
      const totals = new ListTotals<Item>(({ amount }, add) => add(amount < 0 ? 'out' : 'in', amount));
      const large = new ListSelection<Item>(({ amount }) => amount > 4);
      const passed = new ListMemory<Item, string>();
      const completed = new ListMemory<Item, string>();
      const ids = new DistinctIds<Item>();
      for (const [index, list] of lists.entries()) {
        const sum = (items: readonly Item[]) => BigInt(items.reduce((total, { amount }) => total + amount, 0));
        expect(totals.of(list).get('in') ?? 0n).toBe(sum(list.filter(({ amount }) => amount >= 0)));
        expect(totals.of(list).get('out') ?? 0n).toBe(sum(list.filter(({ amount }) => amount < 0)));
        expect(large.of(list)).toEqual(list.filter(({ amount }) => amount > 4));
        const basis = index % 4 === 0 ? 'other' : 'usual';
        const test = ({ amount }: Item) => amount > (basis === 'other' ? -2 : -3);
        expect(everyRecord(passed, list, basis, test)).toBe(list.every(test));
        const complete = (item: Item): Item => (item.done || item.amount < 2 ? item : { ...item, done: true });
        expect(completeRecords(completed, list, basis, complete)).toEqual(list.map(complete));
        expect(ids.test(list)).toBe(new Set(list.map(({ id }) => id)).size === list.length);
      }
    }),
    { numRuns: 500 },
  );
});

test('ids are told apart across lists that change together', () => {
  fc.assert(
    fc.property(anyHistory, anyHistory, (first, second) => {
      const ids = new DistinctIds<Item>();
      for (const [index, list] of first.entries()) {
        const other = second[index % second.length] as Item[];
        const all = [...list, ...other].map(({ id }) => id);
        expect(ids.test(list, other)).toBe(new Set(all).size === all.length);
      }
    }),
    { numRuns: 500 },
  );
});

test('only new records are looked at, and the very same list comes back when nothing changed', () => {
  const seen: string[] = [];
  const memory = new ListMemory<Item, string>();
  const judge = (list: readonly Item[]) => everyRecord(memory, list, 'basis', ({ id }) => seen.push(id) > 0);
  const list = ['a', 'b', 'c'].map((id) => ({ id, amount: 1 }));
  judge(list);
  judge([{ id: 'new', amount: 1 }, ...list]);
  expect(seen).toEqual(['a', 'b', 'c', 'new']);
  expect(completeRecords(new ListMemory<Item, string>(), list, '', (item) => item)).toBe(list);
});

test('totals stay exact beyond what a number holds', () => {
  const totals = new ListTotals<Item>(({ amount }, add) => add('all', amount));
  const most = Number.MAX_SAFE_INTEGER;
  const list = [most, most, 1].map((amount, index) => ({ id: String(index), amount }));
  expect(totals.of(list).get('all')).toBe(2n * BigInt(most) + 1n);
  expect(totals.of(list.slice(1)).get('all')).toBe(BigInt(most) + 1n);
});
