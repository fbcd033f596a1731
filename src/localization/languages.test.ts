import { expect, test } from 'vitest';
import { languageDirection, languageName, resolveLanguage, supportedLanguage, walletLanguage } from './languages';

test.each([
  ['fr-CA', 'fr'],
  ['AR', 'ar'],
  ['pt-BR', 'en'],
  ['', 'en'],
  [undefined, 'en'],
  [7, 'en'],
])('%j is served in %s', (tag, language) => {
  expect(resolveLanguage(tag)).toBe(language);
});

test('only enabled languages, by their exact code, are supported', () => {
  expect(['fr', 'AR', 'es'].map(supportedLanguage)).toEqual([true, false, false]);
  expect(resolveLanguage('es', 'fr')).toBe('fr');
});

test.each([
  ['ar', 'rtl'],
  ['ur', 'rtl'],
  ['fa-IR', 'rtl'],
  ['ku-Arab', 'rtl'],
  ['ku', 'ltr'],
  ['arn', 'ltr'],
  ['zh-Hans', 'ltr'],
])('%s is written %s', (code, direction) => {
  expect(languageDirection(code)).toBe(direction);
});

test('an unknown language goes by its code', () => {
  expect([languageName('ja'), languageName('xx')]).toEqual(['日本語', 'xx']);
});

test.each([
  [{ languageOverride: 'fr', language: 'en' }, 'ar', 'fr'],
  [{ languageOverride: 'app', language: 'en' }, 'ar', 'ar'],
  [{ language: 'fr' }, undefined, 'fr'],
  [{ language: 'es' }, undefined, 'en'],
])('a wallet with %j in an app in %s shows %s', (settings, appLanguage, language) => {
  expect(walletLanguage(settings, appLanguage)).toBe(language);
});
