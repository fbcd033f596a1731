import { expect, test } from 'vitest';
import { sortedBy } from '../../ledger/entryOrder';
import { sortedInTurns } from './sortedInTurns';

test('thousands of records come in the same order as at once', async () => {
  const list = Array.from({ length: 9001 }, (_, index) => ({ id: String((index * 7919) % 5003), index }));
  const idOf = ({ id }: (typeof list)[number]) => id;
  let turns = 0;
  const pace = async () => {
    turns += 1;
  };
  expect(await sortedInTurns(list, idOf, pace)).toEqual(sortedBy(list, idOf));
  expect(turns).toBeGreaterThan(5);
  expect(await sortedInTurns([], idOf, pace)).toEqual([]);
});
