import { expect, test } from 'vitest';
import { nameIssue, optionalText, requiredName, safeUnicodeText } from './names';

const EMPTY = 'Enter a category name.';
const LONG = 'Keep the category name to 100 characters or fewer.';
const UNSAFE = 'Remove invisible controls or unsupported characters from this name.';

test.each([
  ['Food', undefined],
  ['🧁'.repeat(100), undefined],
  ['👩\u200d🍳', undefined],
  [undefined, EMPTY],
  ['   ', EMPTY],
  ['\u200b\u3164', EMPTY],
  ['a'.repeat(101), LONG],
  [` ${'a'.repeat(100)}`, LONG],
  ['Fo\u202eod', UNSAFE],
  ['Fo\tod', UNSAFE],
  ['Fo\u0085od', UNSAFE],
  ['Fo\ud83dod', UNSAFE],
  ['Fo\ufffeod', UNSAFE],
  ['Fo\u{10ffff}od', UNSAFE],
])('the category name %j: %s', (name, issue) => {
  expect(nameIssue(name, 'category')).toBe(issue);
});

test('a name loses the white space around it', () => {
  expect(requiredName('\u3000 Food \ufeff', 'category')).toBe('Food');
  expect(() => requiredName(' ', 'wallet')).toThrow('Enter a wallet name.');
});

test('a memo keeps its lines, and one that shows nothing is dropped', () => {
  expect(optionalText(' one\n\ttwo ')).toBe(' one\n\ttwo ');
  for (const nothing of [undefined, '', ' \n ']) expect(optionalText(nothing)).toBeUndefined();
  for (const refused of ['a'.repeat(10_001), 'a\u0000', null]) {
    expect(() => optionalText(refused)).toThrow('This text is too long or contains unsupported characters.');
  }
  expect(safeUnicodeText('one\ntwo', 100)).toBe(false);
});
