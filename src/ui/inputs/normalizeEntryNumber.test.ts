import { expect, test } from 'vitest';
import { normalizeEntryNumber } from './normalizeEntryNumber';

test.each([
  [' 12.50 ', 'en-US', '12.50'],
  ['-3', 'en-US', '-3'],
  ['+7', 'en-US', '+7'],
  ['5.', 'en-US', '5.'],
  ['12,5', 'fr-FR', '12.5'],
  ['12.5', 'fr-FR', '12.5'],
  ['١٢٫٥', 'ar-EG', '12.5'],
  ['۱۲', 'en-US', '12'],
  ['१२', 'en-US', '12'],
  ['１２', 'en-US', '12'],
])('reads %j in %s as %s', (typed, locale, plain) => {
  expect(normalizeEntryNumber(typed, locale)).toBe(plain);
});

test.each([
  ['', 'en-US'],
  ['.5', 'en-US'],
  ['1 000', 'en-US'],
  ['1,234.5', 'en-US'],
  ['12,5', 'en-US'],
  ['1.234,5', 'fr-FR'],
  ['12a', 'en-US'],
])('refuses %j in %s', (typed, locale) => {
  expect(() => normalizeEntryNumber(typed, locale)).toThrow('Use a decimal amount without thousands separators.');
});
