import { expect, test } from 'vitest';
import { swipeEnd } from './swipe';

test.each([
  ['a slow pull past half of the button', { distance: 49 }, 'open'],
  ['a shorter one', { distance: 48 }, 'closed'],
  ['a shorter one that ends in a fling', { distance: 48, velocity: 0.6 }, 'open'],
  ['a pull past half of the row', { distance: 181 }, 'removed'],
  ['a tap on the open row', { distance: 96, moved: [6, -6] as const }, 'closed'],
])('%s', (_, swipe, end) => {
  expect(swipeEnd({ velocity: 0, moved: [60, 0], width: 360, ...swipe })).toBe(end);
});
