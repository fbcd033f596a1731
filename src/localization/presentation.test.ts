import { afterEach, expect, test } from 'vitest';
import {
  currentLanguage,
  fieldSide,
  firstDayOfWeek,
  inputDirectionStyle,
  isRtl,
  presentationLocale,
  setLanguage,
  setNumberPresentation,
} from './presentation';

afterEach(() => {
  setLanguage('en');
  setNumberPresentation('');
});

test.each([
  ['en-GB', 'fr', 'auto', 'fr-GB-u-ca-gregory-nu-latn'],
  ['en-LB', 'ar', 'auto', 'ar-LB-u-ca-gregory-nu-arab'],
  ['en-LB', 'ar', 'latn', 'ar-LB-u-ca-gregory-nu-latn'],
  ['en-US', 'en', 'arab', 'en-US-u-ca-gregory-nu-arab'],
  ['', 'en', 'auto', 'en-u-ca-gregory-nu-latn'],
  ['', 'pt-BR', 'auto', 'pt-BR-u-ca-gregory-nu-latn'],
  ['fr-CH', 'pt-BR', 'auto', 'pt-CH-u-ca-gregory-nu-latn'],
  ['en-US', 'zh-Hans', 'auto', 'zh-Hans-US-u-ca-gregory-nu-latn'],
  ['de-DE-u-nu-arab', 'en', 'auto', 'en-DE-u-ca-gregory-nu-latn'],
] as const)('the region of %j in %s with %s digits is written in %s', (locale, language, digits, expected) => {
  expect(presentationLocale(locale, language, digits)).toBe(expected);
});

test('Arabic turns the layout, and its region starts the week', () => {
  setLanguage('ar-EG');
  setNumberPresentation('ar-EG');
  expect([currentLanguage(), isRtl(), firstDayOfWeek()]).toEqual(['ar', true, 6]);
  expect(inputDirectionStyle()).toEqual({ textAlign: 'start', writingDirection: 'rtl' });
  expect([fieldSide(), fieldSide('ltr')]).toEqual(['right', 'left']);
  expect(inputDirectionStyle('fr')).toEqual({ textAlign: 'start', writingDirection: 'ltr' });
});
