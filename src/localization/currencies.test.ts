import { afterEach, expect, test, vi } from 'vitest';
import {
  assertCurrencyPrecision,
  assertNewCurrency,
  canUseEntryCurrency,
  currencyAvailability,
  currencyDisplayName,
  currencyMark,
  currencyMinorDigits,
  currencySymbol,
  legacyRuntimeMinorDigits,
  precisionDigits,
  standardCurrencyPrecision,
} from './currencies';

afterEach(() => vi.unstubAllGlobals());

const UNSUPPORTED = 'This currency is not supported. The wallet has not been changed.';
const INVALID = 'The saved decimal settings are invalid. No amounts were changed.';

test.each([
  ['JPY', undefined, 0],
  ['KWD', undefined, 3],
  ['BGN', undefined, 2],
  ['USD', 3, 3],
])('%s with %s pinned digits has %i', (code, pinned, digits) => {
  expect(currencyMinorDigits(code, pinned)).toBe(digits);
});

test('digits are refused for what is no currency, and where they are no digits', () => {
  for (const code of ['usd', 'XYZ', 'constructor']) expect(() => currencyMinorDigits(code)).toThrow(UNSUPPORTED);
  for (const digits of [4, -1, 2.5]) expect(() => currencyMinorDigits('USD', digits)).toThrow(INVALID);
});

test("a wallet's record decides over the standard digits", () => {
  const record = { ...standardCurrencyPrecision(), overrides: { USD: 3 } };
  expect([precisionDigits(record, 'USD'), precisionDigits(record, 'EUR'), precisionDigits(undefined, 'USD')]).toEqual([
    3, 2, 2,
  ]);
  expect(() => precisionDigits(record, 'XYZ')).toThrow(UNSUPPORTED);
  expect(() => precisionDigits({ ...record, version: 2 as 1 }, 'USD')).toThrow(INVALID);
});

test.each([
  [null],
  [{ version: 1, origin: 'standard' }],
  [{ version: 1, origin: 'standard', overrides: [] }],
  [{ version: 1, origin: 'device', overrides: {} }],
  [{ version: 1, origin: 'standard', overrides: { XYZ: 2 } }],
  [{ version: 1, origin: 'standard', overrides: { USD: '2' } }],
])('refuses the record %j', (record) => {
  expect(() => assertCurrencyPrecision(record)).toThrow(INVALID);
});

test('a currency that is no longer offered stays usable where it already stands', () => {
  expect(canUseEntryCurrency('EGP', 'EGP')).toBe(true);
  expect(canUseEntryCurrency('EGP', 'USD')).toBe(false);
  expect(canUseEntryCurrency('EGP', 'USD', 'EGP')).toBe(true);
  expect(canUseEntryCurrency('XYZ', 'XYZ', 'XYZ')).toBe(false);
  expect(['BGN', 'USD', 'MUR', 'XYZ'].map(currencyAvailability)).toEqual([
    'historical',
    'enabled',
    'disabled',
    'disabled',
  ]);
  expect(() => assertNewCurrency('EGP')).toThrow('Choose a currency available for new wallets.');
});

test.each([
  ['SAR', 'ar-LB', { symbol: 'ر.س' }],
  ['SAR', 'en', { symbol: 'SR' }],
  ['AED', 'fr', { symbol: 'د.إ' }],
  ['USD', 'en', { symbol: '$' }],
  ['MXN', 'en', { symbol: '$', code: 'MXN' }],
  ['NGN', 'en', { symbol: '₦' }],
  ['MXN', 'not a locale', { symbol: 'MXN' }],
])('%s in %s is marked %j', (code, locale, mark) => {
  expect(currencyMark(code, locale)).toEqual(mark);
  expect(currencySymbol(code, locale)).toBe(mark.symbol);
});

test('names come from the platform, else from our table, else from the code', () => {
  if (Intl.DisplayNames) expect(currencyDisplayName('MUR', 'fr')).toBe('roupie mauricienne');
  vi.stubGlobal('Intl', Object.create(Intl, { DisplayNames: { value: undefined } }));
  expect(currencyDisplayName('EGP', 'ar-EG')).toBe('جنيه مصري');
  expect(currencyDisplayName('USD', 'fr-CA')).toBe('Dollar américain');
  expect(currencyDisplayName('MUR', 'en')).toBe('MUR');
});

test("the device's own digits are taken for old wallets, unless they can't be", () => {
  expect(legacyRuntimeMinorDigits('LBP')).toBe(0);
  class FourDigits {
    resolvedOptions = () => ({ maximumFractionDigits: 4 });
  }
  vi.stubGlobal('Intl', Object.create(Intl, { NumberFormat: { value: FourDigits } }));
  expect(() => legacyRuntimeMinorDigits('CLP')).toThrow('The saved decimal settings need review.');
});
