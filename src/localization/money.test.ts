import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { currencyMinorDigits } from './currencies';
import { ISO_4217_FIAT_CURRENCIES } from './currencyData';
import { convertCurrencyMinor, decimalToMinor, minorToDecimal, shareOfMoney, sumMoney } from './money';

const currency = fc.constantFrom(...ISO_4217_FIAT_CURRENCIES);
const amount = fc.maxSafeInteger();

test('text becomes minor units and text again without loss, in every currency and with pinned digits', async () => {
  await fc.assert(
    fc.property(currency, amount, fc.option(fc.nat(3), { nil: undefined }), (code, minor, digits) => {
      const text = minorToDecimal(minor, code, digits);
      expect(text).toMatch(/^-?\d+(\.\d+)?$/);
      expect(decimalToMinor(text, code, 'reject', digits)).toBe(minor);
    }),
  );
});

test('money converted there and back stays within one unit', async () => {
  // Only 2 and 5 divide a power of ten, so these rates have an exact inverse.
  const rate = fc.tuple(fc.integer({ min: -8, max: 8 }), fc.integer({ min: -8, max: 8 })).map(([twos, fives]) => ({
    there: powerProduct(twos, fives),
    back: powerProduct(-twos, -fives),
  }));
  await fc.assert(
    fc.property(currency, currency, fc.integer({ min: -1e9, max: 1e9 }), rate, (from, to, minor, { there, back }) => {
      const unitsForOne = Number(there) * 10 ** (currencyMinorDigits(to) - currencyMinorDigits(from));
      fc.pre(unitsForOne >= 1 && unitsForOne < 1e6);
      const converted = convertCurrencyMinor(minor, from, to, there);
      expect(Math.abs(convertCurrencyMinor(converted, to, from, back) - minor)).toBeLessThanOrEqual(1);
    }),
  );
});

/** The exact decimal text of 2 to one power times 5 to the other, each from -8 to 8. */
function powerProduct(twos: number, fives: number): string {
  const scaled = BigInt(2 ** (twos + 8)) * BigInt(5 ** (fives + 8));
  const digits = scaled.toString().padStart(9, '0');
  return `${digits.slice(0, -8)}.${digits.slice(-8)}`;
}

test.each([
  ['12.5', 'EUR', 1250],
  ['1.25', 'KWD', 1250],
  ['1e2', 'JPY', 100],
  ['12.340', 'USD', 1234],
  ['1,5', 'USD', 150],
  ['1,000', 'USD', 100],
  ['١٬٠٠٠', 'USD', 100_000],
  ['۱۲٫۵', 'USD', 1250],
  ['5.', 'USD', 500],
  [' +7 ', 'USD', 700],
  [0.1, 'USD', 10],
  ['-0', 'USD', 0],
  ['90071992547409.91', 'USD', Number.MAX_SAFE_INTEGER],
])('reads %j %s as %i', (value, code, minor) => {
  expect(decimalToMinor(value, code)).toBe(minor);
});

test('three typed decimals are no amount of a currency with fewer, since they could mean thousands', () => {
  expect(() => decimalToMinor('1.500', 'EUR', 'typed')).toThrow('EUR supports 2 decimal places.');
  expect(() => decimalToMinor('1.000', 'JPY', 'typed')).toThrow('JPY supports 0 decimal places.');
  expect(decimalToMinor('1.500', 'KWD', 'typed')).toBe(1500);
});

test.each([
  ['.5', 'USD', 'Enter a valid decimal number.'],
  ['1 000', 'USD', 'Enter a valid decimal number.'],
  ['1,000.50', 'USD', 'Enter a valid decimal number.'],
  ['', 'USD', 'Enter a valid decimal number.'],
  ['1.5e-30', 'USD', 'The number is outside the supported range.'],
  ['1e999999999999', 'USD', 'The number is outside the supported range.'],
  ['1e30', 'JPY', 'The amount is outside the supported range.'],
  ['90071992547409.92', 'USD', 'The amount is outside the supported range.'],
  [`${'0'.repeat(100)}1`, 'USD', 'The number is too long.'],
  ['1.235', 'USD', 'USD supports 2 decimal places.'],
  ['1.5', 'JPY', 'JPY supports 0 decimal places.'],
  ['x', 'XYZ', 'Enter a valid decimal number.'],
  ['1', 'XYZ', 'This currency is not supported. The wallet has not been changed.'],
])('refuses %j %s', (value, code, message) => {
  expect(() => decimalToMinor(value, code)).toThrow(message);
});

test.each([
  ['1.235', 124],
  ['-1.235', -124],
  ['1.2349', 123],
  ['-0.004', 0],
])('rounds %s half away from zero', (value, minor) => {
  expect(decimalToMinor(value, 'USD', 'round')).toBe(minor);
});

test.each([
  [100, 'USD', 'JPY', '151.237', 151],
  [1, 'JPY', 'USD', '0.005', 1],
  [-1, 'JPY', 'USD', '0.005', -1],
  [1, 'USD', 'KWD', '0.305', 3],
  [1, 'EUR', 'USD', '0.5', 1],
])('converts %i %s to %s at %s', (minor, from, to, rate, expected) => {
  expect(convertCurrencyMinor(minor, from, to, rate)).toBe(expected);
});

test('a conversion follows the decimals that a wallet gives its currencies', () => {
  expect(convertCurrencyMinor(1250, 'EUR', 'USD', '2', 3, 0)).toBe(3); // 1.250 EUR in whole dollars
  expect(convertCurrencyMinor(5, 'USD', 'EUR', '0.5', 0, 3)).toBe(2500);
});

test('a conversion refuses what it cannot convert', () => {
  expect(() => convertCurrencyMinor(1, 'EUR', 'USD', '0')).toThrow('Exchange rate must be positive.');
  expect(() => convertCurrencyMinor(1.5, 'EUR', 'USD', '1')).toThrow('Invalid monetary amount.');
  expect(() => convertCurrencyMinor(Number.MAX_SAFE_INTEGER, 'EUR', 'USD', '2')).toThrow(
    'The amount is outside the supported range.',
  );
});

test('a sum is exact, also where it leaves the safe range on its way', async () => {
  const exact = (amounts: readonly number[]) => amounts.reduce((total, next) => total + BigInt(next), 0n);
  await fc.assert(
    fc.property(fc.array(amount), (amounts) => {
      const total = exact(amounts);
      if (Number.isSafeInteger(Number(total))) expect(BigInt(sumMoney(amounts))).toBe(total);
      else expect(() => sumMoney(amounts)).toThrow('The amount is outside the supported range.');
    }),
  );
  expect(sumMoney([Number.MAX_SAFE_INTEGER, 1, -1])).toBe(Number.MAX_SAFE_INTEGER);
  expect(() => sumMoney([1.5])).toThrow('Invalid monetary amount.');
});

test.each([
  [1000, 1, 3, 333],
  [5, 1, 2, 3],
  [-5, 1, 2, -2],
  [-7, 1, 2, -3],
  [-8, 2, 3, -5],
  [Number.MAX_SAFE_INTEGER, 30, 31, 8716644440071927],
])('%i shared out, %i of %i parts', (whole, parts, of, share) => {
  expect(shareOfMoney(whole, parts, of)).toBe(share);
});
