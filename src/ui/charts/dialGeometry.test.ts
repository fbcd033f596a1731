import { expect, test } from 'vitest';
import { dialPaths, dialTickAt } from './dialGeometry';

const place = { radius: 92, center: 110, mirrored: false };
const RING = [62, 116] as const;

test.each([
  ['at its top', { x: 110, y: 20 }, false, 15],
  ['at the lower left end', { x: 45, y: 175 }, false, 0],
  ['at the lower right end', { x: 175, y: 175 }, false, 30],
  ['right of the open quarter', { x: 130, y: 200 }, false, 30],
  ['left of the open quarter', { x: 90, y: 200 }, false, 0],
  ['in the middle', { x: 110, y: 110 }, false, undefined],
  ['at the lower right end, for an Arabic reader', { x: 175, y: 175 }, true, 0],
])('a touch on the dial of a month %s', (_where, touch, mirrored, tick) => {
  expect(dialTickAt(touch, 31, { ...place, mirrored }, RING)).toBe(tick);
});

test('ticks of one look are one path, from the lower left on', () => {
  const ticks = [1, 1, 0.28].map((opacity) => ({ length: 12, color: 'green', opacity }));
  const paths = dialPaths(ticks, place);
  expect(paths.map(({ path }) => path.match(/M/g)?.length)).toEqual([2, 1]);
  const [x = 0, y = 0] = (paths[0]?.path.slice(1).split('L')[0] ?? '').split(' ').map(Number);
  expect([x < 110, y > 0]).toEqual([true, true]);
});
