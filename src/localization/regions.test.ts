import { afterEach, expect, test, vi } from 'vitest';
import { REGION_NAMES } from './regionNameData';
import { regionName } from './regionNames';
import { REGION_OPTIONS, regionalDateOrder, regionalFirstDay, regionCode } from './regions';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['zh-Hant-TW', 'TW'],
  ['es-419', '419'],
  ['en-US-POSIX', 'US'],
  ['EN-gb', 'GB'],
  ['ar-LB-u-nu-latn', 'LB'],
  ['zh-yue-HK', 'HK'],
  ['en', undefined],
  ['en-Latn', undefined],
  ['en_US', undefined],
  ['', undefined],
])('the region of %j is %s', (tag, region) => {
  expect(regionCode(tag)).toBe(region);
});

test.each([
  ['ru-KG', 'ydm', 1],
  ['en-US', 'mdy', 7],
  ['en-IE', 'dmy', 1],
  ['en-ZA', 'dmy', 7],
  ['en-CA', 'ymd', 7],
  ['de-DE', 'dmy', 1],
  ['ar-EG', 'dmy', 6],
  ['es-419', undefined, 1],
  ['en', undefined, 1],
])('%s orders dates %s and starts weeks on day %i', (locale, order, firstDay) => {
  expect([regionalDateOrder(locale), regionalFirstDay(locale)]).toEqual([order, firstDay]);
});

test('every region has a name in every language, none twice', () => {
  expect(REGION_OPTIONS).toHaveLength(249);
  for (const [language, names] of Object.entries(REGION_NAMES)) {
    const shown = REGION_OPTIONS.map(([code]) => names[code]);
    expect(new Set(shown.filter(Boolean)).size, language).toBe(249);
  }
});

test('a region is named in the language, by the platform where we have no table, else by its code', () => {
  expect(regionName('en-HK', 'fr')).toBe('R.A.S. chinoise de Hong Kong');
  expect(regionName('en-US', 'ja')).toBe('アメリカ合衆国');
  expect(regionName('en', 'fr')).toBe('');
  vi.stubGlobal('Intl', Object.create(Intl, { DisplayNames: { value: undefined } }));
  expect(regionName('en-US', 'ko')).toBe('US');
});
