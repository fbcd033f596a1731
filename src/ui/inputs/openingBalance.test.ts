import { expect, test } from 'vitest';
import { openingBalance } from './openingBalance';

test.each([
  ['12.50', 'USD', 'en-US', '12.50'],
  ['-20', 'USD', 'en-US', '-20'],
  ['0', 'USD', 'en-US', '0'],
  ['1,5', 'EUR', 'fr-FR', '1.5'],
  ['١٢٫٥', 'LBP', 'ar-LB', '12.5'],
  ['1,000', 'USD', 'en-US', undefined],
  ['12.345', 'USD', 'en-US', undefined],
  ['1.500', 'EUR', 'en-DE', undefined],
  ['1.500', 'KWD', 'en-US', '1.500'],
  ['1.5', 'JPY', 'en-US', undefined],
  ['', 'USD', 'en-US', undefined],
])('a starting balance of "%s" %s typed in %s is read as %s', (balance, currency, locale, expected) => {
  expect(openingBalance({ balance, currency }, locale)).toBe(expected);
});
