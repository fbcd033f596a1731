import { expect, test } from 'vitest';
import { changeTypedNumber } from './normalizeEntryNumber';
import { stepAmount } from './stepAmount';

test.each([
  ['12.5', 1, 2, '13.5'],
  ['12.5', -1, 2, '11.5'],
  ['0.5', -1, 2, '-0.5'],
  ['.5', -1, 2, '-0.5'],
  ['', 1, 2, '1'],
  ['5.', 1, 2, '6'],
  ['1,5', 1, 2, '2.5'],
  ['١٢٫٥', 1, 2, '13.5'],
  ['7', -1, 0, '6'],
  ['7.5', 1, 0, undefined],
  ['12.345', 1, 2, undefined],
  ['1,234.5', 1, 2, undefined],
  ['lunch', 1, 2, undefined],
  ['9'.repeat(101), 1, 2, undefined],
  ['90071992547409.91', -1, 2, '90071992547408.91'],
  ['90071992547409.91', 1, 2, undefined],
  ['90071992547409.92', -1, 2, undefined],
  ['1', 1, 4, undefined],
] as const)('%j stepped by %i with %i decimals gives %j', (text, direction, digits, expected) => {
  expect(stepAmount(text, direction, digits)).toBe(expected);
});

test.each([
  ['0', -1, undefined],
  ['0.4', -1, '0'],
  ['-3', 1, '0'],
  ['-3', -1, undefined],
] as const)('%j stepped by %i stays at the minimum of 0 or above: %j', (text, direction, expected) => {
  expect(stepAmount(text, direction, 2, 1, 0)).toBe(expected);
});

test('small steps stay exact', () => {
  expect(stepAmount('1.2', 1, 3, 0.005)).toBe('1.205');
  expect(stepAmount('1.2', 1, 3, 0)).toBeUndefined();
});

test.each([
  ['1,000', 'en-US', undefined],
  ['1.000', 'de-DE', undefined],
  ['1000', 'en-US', '1001'],
  ['12,5', 'de-DE', '13,5'],
  ['١٢٫٥', 'ar-EG', '١٣٫٥'],
  [' ', 'en-US', '1'],
])('%j, as it is typed in %s, becomes %j', (typed, locale, expected) => {
  expect(changeTypedNumber(typed, locale, (plain) => stepAmount(plain, 1, 2))).toBe(expected);
});
