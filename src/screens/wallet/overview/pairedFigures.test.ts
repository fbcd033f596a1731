import { expect, test } from 'vitest';
import { pairedFigures } from './pairedFigures';

test.each([
  ['€2,456.22', 390, 1, 'beside the other', 17],
  ['€2,456.22', 390, 1.2, 'on its own', 17],
  ['€2,456.22', 320, 1, 'on its own', 17],
  ['€1,238,697.89', 390, 1, 'beside the other', 14],
  ['LBP 134,250,000.00', 390, 1, 'on its own', 17],
])(
  '%s has its line on a page of %i points with letters of %f: %s, at %i',
  (amount, width, fontScale, place, points) => {
    const { stacked, size } = pairedFigures(['€0.00', amount], width, fontScale);
    expect([stacked ? 'on its own' : 'beside the other', Math.floor(size)]).toEqual([place, points]);
  },
);
