import { afterEach, expect, test, vi } from 'vitest';
import { setLanguage, setNumberPresentation } from './presentation';
import { addMessages, hasTranslation, listed, type TranslationParams, textWithValues, tr } from './translate';

vi.mock('../catalogs/ar', () => ({ ARABIC_CATALOG: {} }));
vi.mock('../catalogs/fr', () => ({ FRENCH_CATALOG: {} }));

afterEach(() => {
  setLanguage('en');
  setNumberPresentation('');
});

addMessages({
  ar: {
    '{count} spoons': { zero: 'zero', one: 'one', two: 'two', few: 'few', many: 'many', other: 'other {count}' },
    '{currency} supports {digits} decimal places.': '[{currency}] [{digits}]',
    'Missing spoons: {count}.': '[{count}]',
  },
  fr: {
    Spoon: 'Cuillère',
    '{count} spoons': { one: '{count} cuillère', other: '{count} cuillères' },
    'Invalid transaction field: {field}.': 'Champ {field} invalide.',
  },
  en: { Fork: 'A fork' },
});

test('a text falls back from its language to English to itself', () => {
  setLanguage('fr-CH');
  expect([tr('Spoon'), tr('Fork'), tr('constructor')]).toEqual(['Cuillère', 'A fork', 'constructor']);
  expect(tr('The vault header is too large.')).toBe('The protection details are too large. No new backup was created.');
  expect([hasTranslation('Spoon', 'fr'), hasTranslation('Spoon', 'ar'), hasTranslation('Spoon', 'en')]).toEqual([
    true,
    false,
    true,
  ]);
});

test.each([
  ['ar', 0, 'zero'],
  ['ar', 2, 'two'],
  ['ar', 5, 'few'],
  ['ar', 11, 'many'],
  ['ar', 100, 'other ١٠٠'],
  ['fr', Number.POSITIVE_INFINITY, '∞ cuillères'],
  ['fr', 0, '0 cuillère'],
  ['fr', 2, '2 cuillères'],
  ['fr', 1_000_000, '1\u202f000\u202f000 cuillères'],
  ['en', 1, '1 spoons'],
])('counted in %s, %d gives "%s"', (language, count, text) => {
  expect(tr('{count} spoons', language, { count })).toBe(text);
});

test('an English plural serves another language by that language’s rules', () => {
  expect(tr('{count} entries', 'ar', { count: 5 })).toBe('٥ entries');
  expect(tr('{count} entries', 'fr', { count: 0 })).toBe('0 entry');
  expect(tr('{count} entries', 'en', { count: '1' })).toBe('1 entries');
});

test.each<[string, TranslationParams | undefined, string]>([
  ['{a} and {b}', undefined, '{a} and {b}'],
  ['{a} and {b}', { a: '$& {b}', b: 'B' }, '$& {b} and B'],
  ['{1} {} {no one} {missing} {toString}', { a: 'A' }, '{1} {} {no one} {missing} {toString}'],
  ['Selected file: {name}', { name: { kind: 'user', value: 'ملف' } }, 'Selected file: \u2068ملف\u2069'],
  ['On {day}', { day: { kind: 'date', value: '2026-09-06' } }, 'On Sep 6, 2026'],
  ['Pay {sum}', { sum: { kind: 'money', minor: 1250, currency: 'USD' } }, 'Pay $12.50'],
  ['Left: {sum}', { sum: '−€5.00' }, 'Left: −\u2060€5.00'],
  ['Left: {sum}', { sum: '$−5.00' }, 'Left: $\u2060−5.00'],
  [
    'Pay {sum}',
    { sum: { kind: 'money', minor: 10n ** 20n, currency: 'JPY', minorDigits: 0 } },
    'Pay ¥100,000,000,000,000,000,000',
  ],
])('fills "%s"', (message, params, text) => {
  expect(tr(message, 'en', params)).toBe(text);
});

test('texts in a row run in the direction of the language, whatever they begin with', () => {
  expect(listed('EUR', undefined, '3 entries')).toBe('EUR, 3 entries');
  setLanguage('ar');
  expect(listed('EUR', '', '٣ معاملات')).toBe('\u200fEUR، \u200f٣ معاملات');
  expect(listed('EUR', undefined)).toBe('EUR');
});

test('errors that carry values are translated as templates', () => {
  expect(tr('USD supports 2 decimal places.', 'ar')).toBe('[USD] [٢]');
  expect(tr('USD supports 2 decimal places.', 'en')).toBe('USD supports 2 decimal places.');
  expect(tr('Invalid transaction field: amount.minor.', 'fr')).toBe('Champ \u2066amount.minor\u2069 invalide.');
  expect(tr('Invalid transaction field: amount.', 'de')).toBe('Invalid transaction field: \u2066amount\u2069.');
  const missing = textWithValues('Missing spoons: {count}.', { count: 12 });
  expect([tr(missing, 'en'), tr(missing, 'ar')]).toEqual(['Missing spoons: 12.', '[١٢]']);
});
