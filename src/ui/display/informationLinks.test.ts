import { expect, test } from 'vitest';
import { approvedReleaseUrl } from './informationLinks';

test.each([
  ['https://quonda.app/privacy', 'https://quonda.app/privacy'],
  ['HTTPS://Quonda.app', 'https://quonda.app/'],
  ['https://notexample.com/help', 'https://notexample.com/help'],
  ['http://quonda.app/privacy', undefined],
  ['https://user:word@quonda.app/', undefined],
  ['https://user@quonda.app/', undefined],
  ['https://example.org/', undefined],
  ['https://help.example.net/', undefined],
  ['https://localhost/privacy', undefined],
  ['/privacy.html', undefined],
  ['', undefined],
  [undefined, undefined],
])('%s is opened as %s', (value, expected) => {
  expect(approvedReleaseUrl(value)).toBe(expected);
});
