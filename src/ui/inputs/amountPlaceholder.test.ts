import { expect, test } from 'vitest';
import { amountPlaceholder, ratePlaceholder } from './amountPlaceholder';

test.each([
  ['USD', 'en', undefined, '0.00'],
  ['JPY', 'en', undefined, '0'],
  ['KWD', 'ar-EG-u-nu-arab', undefined, '٠٫٠٠٠'],
  ['USD', 'de', 0, '0'],
])('an empty amount of %s in %s shows how to type it', (currency, locale, digits, expected) => {
  expect(amountPlaceholder(currency, locale, digits)).toBe(expected);
  expect(ratePlaceholder('de')).toBe('0,000000');
});
