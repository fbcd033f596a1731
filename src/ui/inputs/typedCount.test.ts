import { expect, test } from 'vitest';
import { typedCount } from './typedCount';

test.each([
  ['12', 12],
  ['١٢', 12],
  ['۳۶۵', 365],
  ['', 0],
  ['-1', undefined],
  ['1w', undefined],
])('%j counts as %s', (typed, count) => {
  expect(typedCount(typed)).toBe(count);
});
