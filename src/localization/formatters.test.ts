import { afterEach, expect, test, vi } from 'vitest';
import {
  BoundedCache,
  cardinalRules,
  dateFormatter,
  FORMATTER_CACHE_LIMIT,
  formatterCacheSizes,
  numberFormatter,
  pluralRules,
} from './formatters';
import { SUPPORTED_LANGUAGES } from './languages';

afterEach(() => vi.unstubAllGlobals());

test('a full cache gives up what was used least recently', () => {
  const cache = new BoundedCache<{ key: number }>();
  const get = (key: number) => cache.get(String(key), () => ({ key }));
  const first = get(0);
  const second = get(1);
  for (let key = 2; key < FORMATTER_CACHE_LIMIT; key += 1) get(key);
  expect(get(0)).toBe(first);
  get(FORMATTER_CACHE_LIMIT);
  expect(cache.size).toBe(FORMATTER_CACHE_LIMIT);
  expect(get(0)).toBe(first);
  expect(get(1)).not.toBe(second);
});

test('options in another order share a formatter, other values do not', () => {
  const formatter = dateFormatter('en', { hour: 'numeric', minute: '2-digit' });
  expect(dateFormatter('en', { minute: '2-digit', hour: 'numeric' })).toBe(formatter);
  expect(dateFormatter('en', { minute: 'numeric', hour: 'numeric' })).not.toBe(formatter);
});

test('a malformed locale fails and leaves nothing behind', () => {
  const before = formatterCacheSizes();
  expect(() => numberFormatter('not a locale')).toThrow(RangeError);
  expect(formatterCacheSizes()).toEqual(before);
});

test('the built-in plural rules agree with CLDR', () => {
  const counts = [0, 1, 1.5, 2, 3, 10, 11, 99, 100, 102, 103, 111, 1000, 1_000_000, 2_000_000, -1, -5, 0.5];
  for (const locale of [...SUPPORTED_LANGUAGES, 'es', 'pt', 'pt-BR', 'pt-PT']) {
    const platform = new Intl.PluralRules(locale);
    const ours = cardinalRules(locale);
    const answers = (rules: { select(count: number): string }) =>
      counts.map((count) => `${count} ${rules.select(count)}`);
    expect(answers(ours), locale).toEqual(answers(platform));
    expect(ours.select(Number.NaN)).toBe('other');
  }
});

test('an engine without plural rules gets ours', () => {
  vi.stubGlobal('Intl', Object.create(Intl, { PluralRules: { value: undefined } }));
  expect(pluralRules('ar-LB').select(3)).toBe('few');
  expect(() => pluralRules('de')).toThrow(new RangeError('Unsupported count language: de'));
});
