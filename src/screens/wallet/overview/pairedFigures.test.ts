import { expect, test } from 'vitest';
import { pairedFigures } from './pairedFigures';

test.each([
  ['€2,456.22', 390, 1, { stacked: false, size: 17 }],
  ['€2,456.22', 390, 1.2, { stacked: true, size: 17 }],
  ['€2,456.22', 320, 1, { stacked: true, size: 17 }],
  ['LBP 134,250,000.00', 390, 1, { stacked: true, size: 17 }],
])('%s has its line on a page of %i points with letters of %f', (amount, width, fontScale, expected) => {
  expect(pairedFigures(['€0.00', amount], width, fontScale)).toEqual(expected);
});
