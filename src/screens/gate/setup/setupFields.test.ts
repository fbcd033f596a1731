import { expect, test } from 'vitest';
import { newSetupFields } from './setupFields';

test('a device with a currency that wallets are not made in gets US dollars', () => {
  expect(newSetupFields('JPY').currency).toBe('JPY');
  expect(newSetupFields('SEK').currency).toBe('USD');
  expect(newSetupFields(undefined).currency).toBe('USD');
});
