import { expect, test } from 'vitest';
import { findServiceNames, SERVICE_NAMES } from './serviceNames';

test.each([
  ['ne', ['Netflix', 'Google One']],
  ['  CLOUD ', ['iCloud+', 'Adobe Creative Cloud']],
  ['آبل', ['Apple Music']],
  ['ابل', ['Apple Music']],
  ['ｎｅｔｆｌｉｘ', ['Netflix']],
  ['o', ['Microsoft 365', 'Spotify', 'Globoplay', 'iCloud+', 'Google One', 'YouTube Premium']],
  ['rent', []],
  [' '.repeat(257), []],
])('%j finds %j', (query, names) => {
  expect(findServiceNames(query).map(({ name }) => name)).toEqual(names);
});

test('without a name there are all services, in their order', () => {
  expect(findServiceNames(' ', 12)).toEqual(SERVICE_NAMES);
});
