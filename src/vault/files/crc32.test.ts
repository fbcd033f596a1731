/*
 * Compares the checksum with Node's own on random bytes, cut at a random place so that the second
 * call continues the first.
 */
import { crc32 as reference } from 'node:zlib';
import * as fc from 'fast-check';
import { test } from 'vitest';
import { crc32 } from './crc32';

test('the checksum is the one of all ZIP archives, also when it is taken in parts', () => {
  fc.assert(
    fc.property(fc.uint8Array({ maxLength: 60 }), fc.nat(60), (bytes, cut) => {
      return crc32(bytes.subarray(cut), crc32(bytes.subarray(0, cut))) === reference(bytes);
    }),
  );
});
