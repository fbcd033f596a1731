import { afterEach, expect, test, vi } from 'vitest';
import { keypadNumber } from './keypadNumber';

afterEach(() => {
  vi.unstubAllGlobals();
});

test.each([
  ['de-DE', 'en-US', '12', '12,', '12.'],
  ['de-DE', 'en-US', '125', '12,5', '12.5'],
  ['de-DE', 'en-US', '', '1,500', '1,500'],
  ['en-US', 'en-US', '1', '1,', '1,'],
  ['en-US', 'de-DE', '1', '1.', '1,'],
  ['en-US', 'de-DE', '1,5', '1,', '1,'],
])('on a phone in %s and a wallet in %s, %j and then %j is %j', (language, locale, before, typed, expected) => {
  vi.stubGlobal('navigator', { language });
  expect(keypadNumber(typed, before, locale)).toBe(expected);
});
