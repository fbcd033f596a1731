import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { formatUiDecimal } from '../../localization/formatDates';
import { SUPPORTED_LANGUAGES } from '../../localization/languages';
import { setNumberPresentation, uiLocale } from '../../localization/presentation';
import { REGION_OPTIONS } from '../../localization/regions';
import { entryNumberText, normalizeEntryNumber } from './normalizeEntryNumber';
import { typedNumber } from './typedNumber';

test.each([
  [' 12.50 ', 'en-US', '12.50'],
  ['-3', 'en-US', '-3'],
  ['+7', 'en-US', '+7'],
  ['5.', 'en-US', '5.'],
  ['12,5', 'fr-FR', '12.5'],
  ['12.5', 'fr-FR', '12.5'],
  ['١٢٫٥', 'ar-EG', '12.5'],
  ['١٢،٥', 'ar-EG', '12.5'],
  ['12،50', 'en-US', '12.50'],
  ['۱۲', 'en-US', '12'],
  ['\u200e−١٢٫٥\u200e', 'en-US-u-ca-gregory-nu-arab', '-12.5'],
  ['१२', 'en-US', '12'],
  ['１２', 'en-US', '12'],
  ['12.50', 'de-DE', '12.50'],
  ['0.125', 'de-DE', '0.125'],
  ['1500.125', 'de-DE', '1500.125'],
  ['1,500', 'de-DE', '1.500'],
  ['1.500', 'fr-FR', '1.500'],
  ['1.500', 'en-DE', '1.500'],
  ['12,5', 'en-DE', '12.5'],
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
  ['١،٥٠٠', 'ar-EG'],
  ['1.500', 'de-DE'],
  ['-12.500', 'it-IT'],
  ['+150.000', 'es-ES'],
  ['1.500.000', 'de-DE'],
  ['1.500', 'de-AT'],
  ['1,500', 'en-DE'],
])('refuses %j in %s', (typed, locale) => {
  expect(() => normalizeEntryNumber(typed, locale)).toThrow('Use a decimal amount without thousands separators.');
});

test('a rate of three decimals reads back as it is shown, in every language and region', () => {
  const unread: string[] = [];
  for (const language of SUPPORTED_LANGUAGES) {
    for (const [, region] of REGION_OPTIONS) {
      for (const digits of ['latn', 'arab'] as const) {
        setNumberPresentation(region, digits);
        const locale = uiLocale(language);
        const read = typedNumber(formatUiDecimal('1.085', language), { locale });
        if (read !== '1.085') unread.push(`${locale} ${formatUiDecimal('1.085', language)} ${read}`);
      }
    }
  }
  expect(unread).toEqual([]);
});

test('what fills a field reads back unchanged, wherever it is', async () => {
  const locales = fc.constantFrom(
    'en-US',
    'de-DE',
    'de-CH',
    'de-AT',
    'en-DE',
    'fr-CH',
    'es-ES',
    'pt-BR',
    'ar-EG',
    'ar-MA',
    'hi-IN',
  );
  const decimals = fc.stringMatching(/^-?(0|[1-9]\d{0,6})(\.\d{1,6})?$/);
  await fc.assert(
    fc.property(locales, decimals, (locale, plain) => {
      expect(normalizeEntryNumber(entryNumberText(plain, locale), locale)).toBe(plain);
    }),
  );
  expect(entryNumberText('-1234.50', 'de-DE')).toBe('-1234,50');
  expect(entryNumberText('12.50', 'ar-EG')).toBe('١٢٫٥٠');
});
