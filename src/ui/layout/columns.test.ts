import { expect, test } from 'vitest';
import { fitsColumns } from './columns';

test.each([
  [900, 1, 900, true],
  [899, 1, 900, false],
  [1000, 1.2, 900, false],
  [900, 0.8, 900, true],
])('%i points at text size %f hold columns of %i: %s', (width, fontScale, minimum, fits) => {
  expect(fitsColumns(width, fontScale, minimum)).toBe(fits);
});
