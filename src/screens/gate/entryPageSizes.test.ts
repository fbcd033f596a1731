/*
 * Checks the sizes from `entryPageSizes` against real limits: room for the buttons, smallest and
 * largest pictures, and a name that fits its pane.
 */
import { expect, test } from 'vitest';
import { entryPageSizes, WORDMARK_WIDTH } from './entryPageSizes';

test.each([
  [390, 664],
  [360, 664],
  [412, 780],
])('a welcome page of %i by %i has room for its buttons below the picture', (width, height) => {
  const { artwork, wordmark } = entryPageSizes('phone', true, { width, height });
  expect(artwork + wordmark).toBeLessThan(height - 250);
});

test('the pictures shrink with a short window, but stay recognisable', () => {
  // At 300 high the free height is 300 - 282 - 1.2 * 75 = -72, so the lower limit of 260 applies.
  // The window's width comes last and cuts it to 240 in the next case.
  expect(entryPageSizes('phone', true, { width: 390, height: 300 }).artwork).toBe(260);
  expect(entryPageSizes('phone', true, { width: 240, height: 300 }).artwork).toBe(240);
  expect(entryPageSizes('phone', false, { width: 390, height: 300 }).emblem).toBe(180);
  expect(entryPageSizes('phone', false, { width: 200, height: 300 }).emblem).toBe(160);
  expect(entryPageSizes('columns', false, { width: 1280, height: 400 }).emblem).toBe(200);
});

test.each([
  ['phone', 320],
  ['phone', 390],
  ['columns', 900],
  ['pages', 1280],
] as const)('on a page of kind %s the name fits into a window %i wide', (mode, width) => {
  // Wide modes give the name half of the window.
  const room = mode === 'phone' ? width : width / 2;
  expect(entryPageSizes(mode, true, { width, height: 800 }).wordmark * WORDMARK_WIDTH).toBeLessThan(room);
});
