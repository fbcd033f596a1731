/*
 * Gives the browser's locale functions a stubbed `navigator.language` and checks the locale and
 * currency they derive.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { deviceCurrency, deviceLocale } from './locale.web';

afterEach(() => void vi.unstubAllGlobals());

// `de` gains its likeliest region, DE. `es-419` keeps 419, which no currency lists. `C` and
// undefined are no valid tags, so `en-US` and its USD apply.
test.each([
  ['de', 'de-DE', 'EUR'],
  ['fr-CH', 'fr-CH', 'CHF'],
  ['es-419', 'es-419', undefined],
  ['C', 'en-US', 'USD'],
  [undefined, 'en-US', 'USD'],
])('a browser in %s counts as %s and pays in %s', (language, locale, currency) => {
  vi.stubGlobal('navigator', { language });
  expect(deviceLocale()).toBe(locale);
  expect(deviceCurrency()).toBe(currency);
});
