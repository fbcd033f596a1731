import { expect, test } from 'vitest';
import { fittedSize } from './fittedSize';

test.each([
  ['€21.30 over', 21, 134, 21],
  ['€3,527.06', 38, 200, 38],
  ['€12,345,678.90', 38, 200, 27],
  ['€12,345,678,901.23', 38, 150, 18],
])('"%s" of size %i is drawn in %i points at %i', (amount, size, width, expected) => {
  expect(Math.floor(fittedSize(amount, size, width))).toBe(expected);
});
