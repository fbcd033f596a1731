import { expect, test } from 'vitest';
import { matchingOptions, shownOptions } from './pickerOptions';

const options = Array.from({ length: 100 }, (_, index) => ({ value: `${index}`, label: `Region ${index}` }));

test('the chosen option stands first when it would be out of sight', () => {
  expect(shownOptions(options, '5', 40)).toEqual(options.slice(0, 40));
  expect(shownOptions(options, '60', 40)).toEqual([options[60], ...options.slice(0, 40)]);
});

test('a search finds the label and the further text', () => {
  const lebanon = { value: 'lb', label: 'Lebanon', search: 'LB' };
  expect(matchingOptions([...options, lebanon], ' lb ')).toEqual([lebanon]);
  expect(matchingOptions(options, 'REGION 7')).toHaveLength(11);
  expect(shownOptions(matchingOptions(options, 'none'), '5', 40)).toEqual([]);
});

test.each([
  ['عُمان', 'عمان'],
  ['فرع ٣', 'فرع 3'],
  ['فرع ٣', 'فرع ۳'],
  ['الإمارات العربية المتحدة', 'الامارات'],
  ['Algérie', 'algerie'],
  ['Œuvres', 'oeuvres'],
  ['Côte d’Ivoire', "cote d'ivoire"],
])('%s is found as people type it: %s', (label, typed) => {
  expect(matchingOptions([...options, { value: 'found', label }], typed)).toHaveLength(1);
});
