import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import {
  assertTextByteLimit,
  assertWalletCapacity,
  BACKUP_CONTAINER_ALLOWANCE_BYTES,
  CHUNK_BYTES,
  MAX_BACKUP_BYTES,
  MAX_PORTABLE_PAYLOAD_BYTES,
  SEAL_BYTES,
  utf8ByteLength,
} from './limits';

test('the largest payload, once sealed, just fits into a backup file', () => {
  const sealed = MAX_PORTABLE_PAYLOAD_BYTES + Math.ceil(MAX_PORTABLE_PAYLOAD_BYTES / CHUNK_BYTES) * SEAL_BYTES;
  expect(sealed).toBe(MAX_BACKUP_BYTES - BACKUP_CONTAINER_ALLOWANCE_BYTES);
  expect(MAX_PORTABLE_PAYLOAD_BYTES).toBe(104_838_416);
});

test('bytes are counted as UTF-8 encodes them', async () => {
  await fc.assert(
    fc.property(fc.string({ unit: 'binary' }), fc.constantFrom('', '\ud83d', '\udc4d'), (text, surrogate) => {
      const broken = surrogate + text + surrogate;
      expect(utf8ByteLength(broken)).toBe(new TextEncoder().encode(broken).length);
    }),
  );
});

test('a text of exactly the limit passes', () => {
  assertTextByteLimit('é€', 5);
  expect(() => assertTextByteLimit('é€', 4)).toThrow('This backup is larger than Quonda supports.');
  expect(() => assertTextByteLimit('abc', 2, 'Too long.')).toThrow('Too long.');
});

const wallet = (records: object = {}) => ({ transactions: [], recurringEntries: [], budgets: [], ...records });
const many = (length: number) => Array.from({ length });
const TOO_MUCH = 'The wallet exceeds its supported collection capacity. No changes were saved.';
const INVALID = 'The backup contains an invalid wallet.';

test.each([
  [[], 'The backup has no wallets.'],
  [many(101), 'A vault can contain at most 100 wallets. No changes were saved.'],
  [[wallet(), null], INVALID],
  [
    [wallet({ transactions: many(60_000) }), wallet({ transactions: many(40_001) })],
    'The vault exceeds its supported record capacity. No changes were saved.',
  ],
  [[wallet({ budgets: many(10_001) }), wallet({ budgets: 1 })], TOO_MUCH],
  [[wallet({ categories: { income: many(10_001) } })], TOO_MUCH],
  [[wallet({ recurringEntries: [{ priceChanges: many(10_001) }] })], TOO_MUCH],
])('a vault beyond its capacity is refused (%#)', (wallets, message) => {
  expect(() => assertWalletCapacity(wallets)).toThrow(message);
});

test('a full vault is accepted', () => {
  assertWalletCapacity([wallet({ transactions: many(100_000), tombstones: many(100_000) })]);
});
