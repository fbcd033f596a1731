import { expect, test } from 'vitest';
import { canonicalRate, crossRateText, exactRateRatio, parseDecimalJson } from './exactRates';

test.each([
  ['1.50', '1.5'],
  ['0001.2500', '1.25'],
  ['1,5', '1.5'],
  ['+3', '3'],
  ['1e3', '1000'],
  ['2.5E-3', '0.0025'],
  [0.1, '0.1'],
  ['1e-15', '0.000000000000001'],
  ['1E12', '1000000000000'],
  ['9007199254.740991', '9007199254.740991'],
])('the rate %j is kept as %s', (rate, text) => {
  expect(canonicalRate(rate)).toBe(text);
});

test.each([
  [0, 'Enter a rate greater than zero.'],
  ['-1.2', 'Enter a rate greater than zero.'],
  ['1000000000000.5', 'This rate is outside the supported range.'],
  ['9e-16', 'The amount is outside the supported range.'],
  ['1.2345678901234567', 'The amount is outside the supported range.'],
  ['', 'Enter a valid decimal number.'],
])('the rate %j is refused', (rate, message) => {
  expect(() => canonicalRate(rate)).toThrow(message);
});

test('a rate is a reduced fraction', () => {
  expect(exactRateRatio(1.25)).toEqual({ numerator: 5, denominator: 4 });
});

test.each([
  ['1.0876', '151.23', '139.049282825'],
  ['2', '1', '0.5'],
  ['3', '1', '0.333333333333'],
  ['3', '2', '0.666666666667'],
  ['1', '9.999999999995', '10'],
  ['1', '9.999999999994', '9.99999999999'],
  ['0.001', '987654', '987654000'],
  ['104250.7', '1', '0.0000095922617306'],
  ['104250.7', '0.3573', '0.000003427315116'],
])('with %s and %s per euro, one buys %s', (from, to, rate) => {
  expect(crossRateText(from, to)).toBe(rate);
});

test('numbers of an answer keep every digit', () => {
  const json = '{"rate": 1.08760000000000000001, "list": [-1, 2e-3], "text": "a \\"1.5\\" \\\\", "none": null}';
  expect(parseDecimalJson(json)).toEqual({
    rate: '1.08760000000000000001',
    list: ['-1', '2e-3'],
    text: 'a "1.5" \\',
    none: null,
  });
  expect(() => parseDecimalJson('[-]')).toThrow('Invalid rate response.');
  expect(() => parseDecimalJson('[01]')).toThrow(SyntaxError);
});
