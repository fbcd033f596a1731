import { expect, test } from 'vitest';
import { currencyEntries, matchingCurrencies } from './currencyEntries';

test.each([
  ['USD', 21],
  ['SEK', 22],
  ['nothing', 21],
])('with %s selected there are %i currencies', (selected, count) => {
  expect(currencyEntries('en', selected)).toHaveLength(count);
});

test('a wallet’s own currency comes last', () => {
  expect(currencyEntries('en', 'SEK').at(-1)).toMatchObject({ code: 'SEK', name: 'Swedish Krona' });
});

test.each([
  [' Dollar ', ['USD', 'CAD', 'AUD', 'HKD', 'SGD']],
  ['€', ['EUR']],
  ['gbp', ['GBP']],
  ['shells', []],
])('a search for %j finds %j', (search, codes) => {
  expect(matchingCurrencies(currencyEntries('en', 'USD'), search).map(({ code }) => code)).toEqual(codes);
});
