import { expect, test } from 'vitest';
import { secureRandomBytes } from '../platform/crypto';
import type { DataKey } from './keys';
import { openJson, recordCipher, sealJson } from './recordCipher';

const dataKey = secureRandomBytes(32) as DataKey;

test('a record opens only under its key, scope and purpose', async () => {
  const value = { title: 'Café 🍰 \ud800', amount: 1250, tags: ['a', null] };
  const text = await sealJson(dataKey, 'vault-1', value, 'head');
  expect(text).not.toContain(Buffer.from('Caf').toString('hex'));
  expect(await openJson(dataKey, 'vault-1', text, 'head')).toEqual(value);
  await expect(openJson(dataKey, 'vault-1', text, 'tail')).rejects.toThrow();
  await expect(openJson(dataKey, 'vault-2', text, 'head')).rejects.toThrow();
  await expect(openJson(secureRandomBytes(32) as DataKey, 'vault-1', text, 'head')).rejects.toThrow();
});

test('a record changed in any digit, cut or lengthened does not open', async () => {
  const cipher = recordCipher(dataKey, 'vault-1');
  const text = await cipher.seal({ amount: 1 }, 'head');
  for (let index = 0; index < text.length; index += 1) {
    const digit = text[index] === '0' ? '1' : '0';
    await expect(cipher.open(text.slice(0, index) + digit + text.slice(index + 1), 'head')).rejects.toThrow();
    await expect(cipher.open(text.slice(0, index), 'head')).rejects.toThrow();
  }
  await expect(cipher.open(`${text}00`, 'head')).rejects.toThrow();
  cipher.dispose();
});

test.each([['a'.repeat(55)], ['a'.repeat(57)], ['g'.repeat(56)], ['é'.repeat(56)], [undefined], [7]])(
  '%j is no sealed record',
  async (text) => {
    const opening = openJson(dataKey, 'vault-1', text, 'head');
    await expect(opening).rejects.toThrow('The encrypted data envelope is malformed.');
  },
);

test('a disposed cipher seals nothing', async () => {
  const cipher = recordCipher(dataKey, 'vault-1');
  cipher.dispose();
  await expect(cipher.seal('secret', 'head')).rejects.toThrow();
});
