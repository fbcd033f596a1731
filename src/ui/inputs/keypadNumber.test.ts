import { afterEach, expect, test, vi } from 'vitest';
import { keypadNumber } from './keypadNumber';
import { typedNumber } from './typedNumber';

afterEach(() => {
  vi.unstubAllGlobals();
});

/** What a field holds after one key after the other, and how that is read. */
function readTyped(keys: Iterable<string>, phone: string, locale: string, decimals?: number): string {
  vi.stubGlobal('navigator', { language: phone });
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  let field = '';
  for (const key of keys) field = keypadNumber({ typed: field + key, before: field, locale, decimals });
  return typedNumber(field, { locale });
}

test.each([
  ['12,50', 'en-US', '12.50'],
  ['12,5', 'en-DE', '12.5'],
  ['12.5', 'de-DE', '12.5'],
  ['0,500', 'en-US', '0.500'],
  ['1500,5', 'en-US', '1500.5'],
  ['1,500', 'en-US', '1500'],
  ['1,234,567', 'en-US', '1234567'],
  ['1.500', 'en-US', '1.500'],
  ['١٬٥٠٠', 'ar-EG', '1500'],
  ['١٢،٥', 'ar-EG', '12.5'],
  ['١،٥٠٠', 'ar-EG', '1500'],
  ['١٬٥٠٠', 'fr-FR', '1500'],
  ['-1,500', 'en-US', '-1500'],
  ['1,500', 'ar-EG', '1500'],
  ['12.500', 'ar-EG', '12.500'],
  ['12.500', 'fr-FR', '12.500'],
])('an amount typed as %s on a keypad in %s is %s', (keys, locale, read) => {
  expect(readTyped(keys, 'en-US', locale, 2)).toBe(read);
});

test('the mark that a keypad has for decimals parts no thousands, and another one does', () => {
  expect(readTyped('12,500', 'de-DE', 'en-DE', 2)).toBe('12.500');
  expect(readTyped('1.500', 'de-DE', 'de-DE', 2)).toBe('1500');
});

test.each([
  ['1,085', 'de-DE', 'en-US', '1.085'],
  ['1.085', 'en-US', 'de-DE', '1.085'],
  ['1،085', 'ar-EG', 'ar-EG', '1.085'],
  ['0,9215', 'en-US', 'en-US', '0.9215'],
  ['89,500', 'en-US', 'en-US', 'NaN'], // what is meant cannot be told
])('a rate typed as %s on a phone in %s and a wallet in %s is %s', (keys, phone, locale, read) => {
  expect(readTyped(keys, phone, locale)).toBe(read);
  expect(readTyped([keys], phone, locale)).toBe(/[.,،]\d{3}$/.test(keys) ? 'NaN' : read); // pasted
});

test('a point that counts as the decimal mark becomes that of the wallet', () => {
  vi.stubGlobal('matchMedia', () => ({ matches: true }));
  expect(keypadNumber({ typed: '1.500', before: '1.50', locale: 'fr-BE', decimals: 2 })).toBe('1,500');
});

test('a currency without decimals has thousands behind any mark but the decimal one', () => {
  expect(readTyped('1.500', 'fr-FR', 'fr-FR', 0)).toBe('1500');
  expect(readTyped('1,500', 'en-US', 'en-US', 0)).toBe('1500');
});
