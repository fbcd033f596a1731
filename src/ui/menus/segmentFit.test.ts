/*
 * Tries widths, text sizes and label widths around the limits at which the layout changes.
 */
import { expect, test } from 'vitest';
import { stacksOptions, tooNarrow } from './segmentFit';

test.each([
  [184, 2, 1, false],
  [250, 3, 1, true],
  [0, 3, 1, false],
  [600, 2, 1.3, false],
  [600, 2, 1.31, true],
  [0, 2, 1.31, true],
])('%i points for %i options at text size %f: too narrow is %s', (width, count, fontScale, expected) => {
  expect(tooNarrow(width, count, fontScale)).toBe(expected);
});

// The share is (250 - 6) / 2 - 16 = 106, plus one point of tolerance.
test('a label wider than its share stacks the options', () => {
  expect(stacksOptions(250, 2, 1, 107)).toBe(false);
  expect(stacksOptions(250, 2, 1, 108)).toBe(true);
});
