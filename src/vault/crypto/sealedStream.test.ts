/*
 * Checks sealStream and openStream over whole payloads, wrong bindings, impossible lengths and
 * rearranged chunks. The tests share one random key and salt, and each refusal must surface as the
 * error made by damaged, whatever went wrong underneath.
 */
import { describe, expect, test } from 'vitest';
import { secureRandomBytes } from '../../platform/crypto';
import { openStream, sealedStreamBytes, sealStream } from './sealedStream';

const MIB = 1_048_576;
const SEALED = MIB + 28;
const key = secureRandomBytes(32);
const salt = secureRandomBytes(32);
const damaged = () => new Error('damaged');

const seal = (plaintext: Uint8Array) => sealStream(key, 'vault-1', 'backup', salt, plaintext);
const open = (sealed: Uint8Array) => openStream(key, 'vault-1', 'backup', salt, sealed, damaged);

/** Bytes that differ from chunk to chunk. */
function payload(length: number): Uint8Array {
  // Chunks are 65536 * 16 bytes long, so index >> 16 adds 16 from one chunk to the next. index *
  // 31 alone repeats every 256 bytes and would make the chunks equal.
  return new Uint8Array(length).map((_, index) => (index * 31 + (index >> 16)) & 255);
}

// Each chunk grows by 28 bytes. MIB + 1 bytes need two chunks, so 1048577 + 56 = 1048633; exactly
// 2 * MIB still needs two, and 0 bytes still need one.
test.each([
  [0, 28],
  [1, 29],
  [MIB, SEALED],
  [MIB + 1, 1048633],
  [2 * MIB, 2097208],
])('%i bytes seal to %i and open again', async (length, sealedLength) => {
  const plaintext = payload(length);
  const sealed = await seal(plaintext);
  expect(sealed.length).toBe(sealedLength);
  expect(sealedStreamBytes(length)).toBe(sealedLength);
  expect(Buffer.compare(await open(sealed), plaintext)).toBe(0);
});

test('a stream opens only under its own key, salt, vault and purpose', async () => {
  const sealed = await seal(payload(100));
  const other = secureRandomBytes(32);
  const wrong: [Uint8Array, string, string, Uint8Array][] = [
    [other, 'vault-1', 'backup', salt],
    [key, 'vault-2', 'backup', salt],
    [key, 'vault-1', 'sync', salt],
    [key, 'vault-1', 'backup', other],
  ];
  for (const binding of wrong) await expect(openStream(...binding, sealed, damaged)).rejects.toThrow('damaged');
});

// These fail on length alone: 0 has no chunk, 27 is shorter than a seal, SEALED + 1 leaves a last
// chunk of 1 byte, and SEALED + 28 ends a longer stream with an empty chunk.
test.each([0, 27, SEALED + 1, SEALED + 28])('%i bytes are no sealed stream', async (length) => {
  await expect(open(new Uint8Array(length))).rejects.toThrow('damaged');
});

describe('a stream of three chunks', async () => {
  const sealed = await seal(payload(2 * MIB + 10));
  const chunk = (index: number) => sealed.subarray(index * SEALED, (index + 1) * SEALED);
  const [first, second, last] = [chunk(0), chunk(1), chunk(2)];

  // Position and end are part of what a chunk is sealed with. Without the last chunk, second is
  // opened as the end though it was not sealed as one. The cut chunk keeps 30 bytes, enough to
  // pass the length check, so it is opening that refuses it.
  test.each([
    ['with two chunks exchanged', [second, first, last]],
    ['without its last chunk', [first, second]],
    ['without its first chunk', [second, last]],
    ['with a chunk repeated', [first, second, second, last]],
    ['with a second end', [first, second, last, last]],
    ['cut inside its last chunk', [first, second, last.subarray(0, 30)]],
  ])('%s is refused', async (_, chunks) => {
    await expect(open(Buffer.concat(chunks))).rejects.toThrow('damaged');
  });
});
