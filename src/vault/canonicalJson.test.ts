/*
 * Compares the text from exactJson with worked cases, then checks on generated values that it
 * parses to what the text of JSON.stringify parses to.
 */
import { assert, jsonValue, property } from 'fast-check';
import { expect, test } from 'vitest';
import { exactJson } from './canonicalJson';

test.each<[unknown, string]>([
  [{ b: 1, a: { d: undefined, c: [undefined, Number.NaN] } }, '{"a":{"c":[null,null]},"b":1}'],
  [{ 9: 1, 10: 2, a: 3, B: 4, é: 5, z: 6 }, '{"10":2,"9":1,"B":4,"a":3,"z":6,"é":5}'],
  ['"\\\b\t\n\f\r\u0001\ud800é😀/', '"\\"\\\\\\b\\t\\n\\f\\r\\u0001\\ud800é😀/"'],
  [[1e21, 1.5e-7, 0.000001, -0, 100000000000000000000], '[1e+21,1.5e-7,0.000001,0,100000000000000000000]'],
])('%j', (value, text) => {
  expect(exactJson(value)).toBe(text);
});

test('reads back as the same value', async () => {
  const readsBack = property(jsonValue(), (value) => {
    // A generated -0 is written as 0, and toEqual tells them apart, so the expected side takes the
    // same round trip.
    expect(JSON.parse(exactJson(value))).toEqual(JSON.parse(JSON.stringify(value)));
  });
  await assert(readsBack);
});
