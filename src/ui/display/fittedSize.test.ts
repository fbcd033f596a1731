import { expect, test } from 'vitest';
import { fittedSize, wordSize } from './fittedSize';

test.each([
  ['€21.30 over', 21, 134, 21],
  ['€3,527.06', 38, 200, 38],
  ['€12,345,678.90', 38, 200, 27],
  ['€12,345,678,901.23', 38, 150, 18],
])('"%s" of size %i is drawn in %i points at %i', (amount, size, width, expected) => {
  expect(Math.floor(fittedSize(amount, size, width))).toBe(expected);
});

test.each([
  ['€26.43 over', 36],
  ['LBP\u00a02,750,000.00 over', 13],
])('the words of "%s" keep to a dial at %i', (text, expected) => {
  expect(Math.floor(wordSize(text, 116))).toBe(expected);
});
