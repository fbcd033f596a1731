import { expect, test, vi } from 'vitest';
import type { CurrencyPrecision } from './currencies';
import { formatUiNumber } from './formatDates';
import {
  configureFormatting,
  formatCurrency,
  formatDate,
  formatMonth,
  formatOriginalCurrency,
} from './formattingStore';
import { getFormattingRevision, setLanguage, subscribeFormatting } from './presentation';

test('formats follow the configuration, and a change is told once', () => {
  expect([formatCurrency(123456), getFormattingRevision()]).toEqual(['$1,234.56', 0]);

  const changed = vi.fn();
  const unsubscribe = subscribeFormatting(changed);
  const precision: CurrencyPrecision = { version: 1, origin: 'reviewed-import', overrides: { EUR: 3 } };
  configureFormatting('en-GB', 'EUR', 'fr', 'auto', precision);
  configureFormatting('en-GB', 'EUR', 'fr', 'auto', structuredClone(precision));
  expect([changed.mock.calls.length, getFormattingRevision()]).toEqual([1, 1]);
  expect(formatCurrency(-1250)).toBe('−1,250\u00a0€');
  expect(formatOriginalCurrency(1250, 'USD')).toBe('12,50\u00a0$US');
  expect([formatDate('2026-02-03'), formatMonth('2026-02-03')]).toEqual(['3 févr. 2026', 'février 2026']);

  expect(() => configureFormatting('en-GB', 'eur', 'fr')).toThrow('This currency is not supported.');
  expect(formatCurrency(1250)).toBe('1,250\u00a0€');

  unsubscribe();
  configureFormatting('en-US', 'USD');
  expect(changed).toHaveBeenCalledTimes(1);
});

test("fixed Western digits are a change even where the language's own are Western", () => {
  configureFormatting('en-US', 'USD', 'en', 'auto');
  const before = getFormattingRevision();
  configureFormatting('en-US', 'USD', 'en', 'latn');
  expect(getFormattingRevision()).toBe(before + 1);
  expect(formatUiNumber(3, 'ar')).toBe('3');
});

test('a dollar sign stays behind its letters in lines that run from the right', () => {
  configureFormatting('ar-EG', 'USD', 'ar');
  expect([formatCurrency(1250), formatOriginalCurrency(-5, 'CAD')]).toEqual([
    expect.stringMatching(/US\$\u200e$/),
    expect.stringMatching(/CA\$\u200e$/),
  ]);
});

test('amounts follow the language that is chosen while no wallet is open', () => {
  configureFormatting('', 'USD');
  setLanguage('fr');
  expect(formatOriginalCurrency(123456, 'EUR')).toBe('1\u202f234,56\u00a0€');
});
