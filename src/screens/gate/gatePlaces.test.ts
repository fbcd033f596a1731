/*
 * Follows `placeBehind` from the last setup step until nothing lies behind.
 */
import { expect, test } from 'vitest';
import { type GatePlace, placeBehind } from './gatePlaces';

test('back leads step by step to the first page, and from there out of the app', () => {
  const way: (GatePlace | undefined)[] = [{ page: 'setup', step: 2 }];
  // The closing `undefined` is pushed too, before it ends the loop.
  for (let place = way[0]; place; place = placeBehind(place, 'missing')) way.push(placeBehind(place, 'missing'));
  expect(way.slice(1)).toEqual([
    { page: 'setup', step: 1 },
    { page: 'setup', step: 0 },
    { page: 'welcome' },
    undefined,
  ]);
});
