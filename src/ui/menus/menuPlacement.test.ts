/*
 * Checks menuPlacement with fixed anchors, first for side and alignment, then for the height
 * limits. The rows name only the fields they are about, since toMatchObject ignores the rest.
 */
import { expect, test } from 'vitest';
import { menuPlacement } from './menuPlacement';

const window = { width: 390, height: 800 };
const menu = { width: 220, height: 300 };

// For the anchor at y 700, 48 points are free below and 688 above, so the menu ends 4 above it:
// 700 - 4 - 300 = 396.
test.each([
  ['below its anchor', { x: 20, y: 100, width: 100, height: 40 }, false, { x: 20, y: 144, width: 220, height: 300 }],
  ['above where there is more room', { x: 20, y: 700, width: 100, height: 40 }, false, { x: 20, y: 396 }],
  ['to the end of an anchor at the far edge', { x: 290, y: 100, width: 80, height: 40 }, false, { x: 150 }],
  ['to the end of an anchor in the far half', { x: 160, y: 100, width: 80, height: 40 }, false, { x: 20 }],
  ['inside the far edge', { x: 180, y: 100, width: 20, height: 40 }, false, { x: 162 }],
  ['from the right in Arabic', { x: 250, y: 100, width: 100, height: 40 }, true, { x: 130 }],
  ['to the end of an anchor at the far edge in Arabic', { x: 20, y: 100, width: 80, height: 40 }, true, { x: 20 }],
  ['inside the far edge in Arabic', { x: 190, y: 100, width: 20, height: 40 }, true, { x: 8 }],
])('opens %s', (_case, anchor, rtl, place) => {
  expect(menuPlacement(anchor, menu, window, rtl)).toMatchObject(place);
});

// In the last row 138 points are free below and 300 - 4 - 64 = 232 above, so the menu opens
// upwards and is cut to 232.
test.each([
  ['a long menu scrolls below its anchor', { x: 20, y: 100, width: 100, height: 40 }, { y: 144, height: 320 }],
  ['one at the foot scrolls above it', { x: 20, y: 700, width: 100, height: 40 }, { y: 376, height: 320 }],
  ['the header stays free', { x: 20, y: 300, width: 100, height: 300 }, { y: 64, height: 232 }],
])('%s', (_case, anchor, place) => {
  const low = { width: 390, height: 750, header: 64 };
  expect(menuPlacement(anchor, { width: 220, height: 2000 }, low, false)).toMatchObject(place);
});
