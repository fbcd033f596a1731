import { expect, test } from 'vitest';
import { isDeckStacked, shellLayout } from './shellLayout';

test.each([
  { width: 999, inset: 0, fontScale: 1, sidebar: false, contentWidth: 999 },
  { width: 1000, inset: 0, fontScale: 1, sidebar: true, contentWidth: 780 },
  { width: 1000, inset: 0, fontScale: 0.8, sidebar: true, contentWidth: 780 },
  { width: 1499, inset: 0, fontScale: 1.5, sidebar: false, contentWidth: 1499 },
  { width: 1500, inset: 0, fontScale: 1.5, sidebar: true, contentWidth: 1280 },
  { width: 1060, inset: 40, fontScale: 1, sidebar: false, contentWidth: 1060 },
])('a shell $width wide, insets $inset, text at $fontScale', ({ width, inset, fontScale, ...layout }) => {
  expect(shellLayout(width, { left: inset, right: inset }, fontScale)).toEqual(layout);
});

test.each([
  [299, 1, true],
  [300, 1, false],
  [599, 2, true],
  [600, 2, false],
])('on %d points with text at %d the deck is stacked: %s', (usableWidth, fontScale, stacked) => {
  expect(isDeckStacked(usableWidth, fontScale)).toBe(stacked);
});
