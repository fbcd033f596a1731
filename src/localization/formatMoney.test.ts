import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { currencyMinorDigits } from './currencies';
import { ISO_4217_FIAT_CURRENCIES } from './currencyData';
import { formatMinorMoney, MINUS } from './formatMoney';
import { decimalToMinor } from './money';

// Grouping by two, no grouping of thousands, other digits, signs and marks of direction on all sides.
const LOCALES = [
  'en-US',
  'en-IN',
  'es-ES',
  'pl-PL',
  'de-CH',
  'pt-CV',
  'sv-SE',
  'fa-IR',
  'ar-LB-u-ca-gregory-nu-arab',
  'ar-LB-u-ca-gregory-nu-latn',
  'fr-GB-u-ca-gregory-nu-latn',
  'ff-Adlm-GN',
];
const locale = fc.constantFrom(...LOCALES);
const currency = fc.constantFrom(...ISO_4217_FIAT_CURRENCIES);

// On an iPhone the platform itself gets signs and digits wrong.
test.runIf(Intl.DisplayNames)("an amount of any size has the platform's layout", async () => {
  const amount = fc.oneof(fc.maxSafeInteger(), fc.integer({ min: -20_000, max: 2_000_000 }), fc.bigInt());
  await fc.assert(
    fc.property(locale, currency, amount, fc.boolean(), fc.nat(3), (locale, currency, amount, alwaysSign, digits) => {
      const platform = new Intl.NumberFormat(locale, {
        style: 'currency',
        currency,
        signDisplay: alwaysSign ? 'always' : 'auto',
        minimumFractionDigits: digits,
        maximumFractionDigits: digits,
      });
      // This platform formats a decimal text of any length exactly. Phones don't.
      const expected = platform.format(`${amount}e-${digits}` as unknown as number);
      const shown = formatMinorMoney(amount, currency, locale, alwaysSign, digits);
      expect(shown).toBe(expected.replace('-', MINUS));
    }),
    { numRuns: 1000 },
  );
});

test('a formatted amount, read back, is the same amount', async () => {
  const readable = fc.constantFrom('en-GB-u-ca-gregory-nu-latn', 'ar-LB-u-ca-gregory-nu-arab');
  await fc.assert(
    fc.property(readable, currency, fc.maxSafeInteger(), (locale, currency, amount) => {
      const shown = formatMinorMoney(amount, currency, locale);
      const figure = shown.match(/[\d\u0660-\u0669][\d\u0660-\u0669.,\u066b\u066c]*/)?.[0] ?? '';
      const sign = shown.includes(MINUS) ? '-' : '';
      expect(decimalToMinor(sign + figure.replaceAll(',', ''), currency)).toBe(amount);
    }),
  );
});

test.each([
  [-5, 'USD', false, '−$0.05'],
  [5, 'USD', true, '+$0.05'],
  [0, 'USD', true, '+$0.00'],
  [7, 'KWD', false, 'KWD\u00a00.007'],
  [1234, 'JPY', false, '¥1,234'],
  [2n ** 63n, 'USD', false, '$92,233,720,368,547,758.08'],
])('shows %s %s', (amount, code, alwaysSign, text) => {
  expect(formatMinorMoney(amount, code, 'en-US', alwaysSign)).toBe(text);
});

test.each([
  [125_000, 'fr-FR-u-ca-gregory-nu-latn', '+1 250,00 €'],
  [-125_000, 'fr-FR-u-ca-gregory-nu-latn', '−1 250,00 €'],
  [125_000, 'fr-FR-u-ca-gregory-nu-arab', '+١٬٢٥٠٫٠٠ €'],
  [125_000, 'ar-AE-u-ca-gregory-nu-arab', '+١٬٢٥٠٫٠٠ €'],
  [125_000, 'ar-EG-u-ca-gregory-nu-latn', '+1,250.00 €'],
  [-5, 'ar-EG-u-ca-gregory-nu-latn', '−0.05 €'],
])('%i cents in %s keep sign, digits and currency: "%s"', (amount, locale, text) => {
  const shown = formatMinorMoney(amount, 'EUR', locale, true);
  expect(shown.replace(/\p{Cf}/gu, '').replace(/\s/g, ' ')).toBe(text);
});

test.each([
  [5021, false, '٥٠٫٢١ €'],
  [5021, true, '+٥٠٫٢١ €'],
  [-5021, false, '−٥٠٫٢١ €'],
])('among English words, Arabic digits are held in place on both sides: %i', (amount, alwaysSign, text) => {
  const shown = formatMinorMoney(amount, 'EUR', 'en-IE-u-ca-gregory-nu-arab', alwaysSign);
  // On iPhones, the sign of the euro stands before the number.
  if (Intl.DisplayNames) expect(shown.replace('\u00a0', ' ')).toBe(`\u200e${text}\u200e`);
  expect(shown).toMatch(/^\u200e[^\p{Cf}]+\u200e$/u);
});

test("decimal places are ours, not the platform's", () => {
  for (const code of ['LBP', 'PKR', 'IQD']) {
    const digits = formatMinorMoney(1, code, 'en-US').replace(/^.*\./, '');
    expect(digits).toHaveLength(currencyMinorDigits(code));
  }
});

test('refuses a fraction and a malformed locale', () => {
  expect(() => formatMinorMoney(1.5, 'USD', 'en-US')).toThrow('Invalid monetary amount.');
  expect(() => formatMinorMoney(1, 'USD', 'not a locale')).toThrow(RangeError);
});
