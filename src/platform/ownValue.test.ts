import { expect, test } from 'vitest';
import { ownValue } from './ownValue';

test('names that every object seems to have are looked up like any other', () => {
  expect(ownValue({}, 'constructor')).toBeUndefined();
  expect(ownValue(JSON.parse('{"__proto__":"#000000"}'), '__proto__')).toBe('#000000');
});
