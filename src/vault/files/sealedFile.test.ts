/*
 * Seals one short payload and then checks that a changed file either fails with `damaged` or still
 * yields that payload, never something else. `seal` and `open` use the same purpose by default,
 * and `withHeader` rebuilds the archive around an altered header while it keeps the encrypted
 * part. The keys and the file are made once and shared, so tests work on copies and leave `file`
 * untouched. The last two groups need no file: they cover the wiping of decrypted JSON and the
 * active wallet's second copy in a snapshot.
 */
import * as fc from 'fast-check';
import { beforeAll, describe, expect, test } from 'vitest';
import type { VaultSnapshot } from '../../ledger/types';
import { secureRandomBytes } from '../../platform/crypto';
import { createVaultKeys, type VaultKeys } from '../keys';
import {
  openSealedFile,
  parseJsonBytes,
  readSealedFile,
  restoreActiveCopy,
  withoutActiveCopy,
  writeSealedFile,
} from './sealedFile';
import { readArchive, writeArchive } from './zipArchive';

const damaged = () => new Error('damaged');
const PAYLOAD = 'rent 1200, bread 3.50';
let keys: VaultKeys;
let file: Uint8Array;

beforeAll(async () => {
  // The keys must come first, because `seal` reads them.
  keys = await createVaultKeys('violet harbour tractor lemonade');
  file = await seal({});
});

function seal(meta: object, extras: [string, Uint8Array][] = []): Promise<Uint8Array> {
  const payload = new TextEncoder().encode(PAYLOAD);
  return writeSealedFile({ format: 'test', header: keys.header, ...meta }, keys.dataKey, 'test-v1', payload, extras);
}

/**
 * `readSealedFile` throws at once, and `openSealedFile` rejects. Inside an async function both
 * become a rejection, so callers can expect one kind of failure.
 */
async function open(bytes: Uint8Array, purpose = 'test-v1'): Promise<string> {
  const contents = readSealedFile(bytes, damaged);
  return new TextDecoder().decode(await openSealedFile(contents, keys.dataKey, purpose, damaged));
}

/** The file with another "header.json" and the same payload. */
function withHeader(change: (json: string) => string | Uint8Array): Promise<Uint8Array> {
  const entries = readArchive(file, () => true, 2, damaged);
  const header = change(new TextDecoder().decode(entries.get('header.json')));
  // Text can't express bytes that are not UTF-8, so a change may also return the bytes themselves.
  const bytes = typeof header === 'string' ? new TextEncoder().encode(header) : header;
  return writeArchive([
    ['header.json', bytes],
    ['payload.enc', entries.get('payload.enc') as Uint8Array],
  ]);
}

test('a sealed file opens with its own key and purpose', async () => {
  expect(await open(file)).toBe(PAYLOAD);
  // The payload contains this word, so finding it would mean that plaintext reached the file.
  expect(Buffer.from(file).includes('bread')).toBe(false);
  await expect(open(file, 'test-v2')).rejects.toThrow('damaged');
  const contents = readSealedFile(file, damaged);
  const otherKey = secureRandomBytes(32) as typeof keys.dataKey;
  await expect(openSealedFile(contents, otherKey, 'test-v1', damaged)).rejects.toThrow('damaged');
});

test('extra entries need an allowed name and number', async () => {
  const extras: [string, Uint8Array][] = [
    ['extra-1', new Uint8Array([1])],
    ['extra-2', new Uint8Array([2])],
  ];
  const bytes = await seal({}, extras);
  expect([...readSealedFile(bytes, damaged, { pattern: /^extra-\d$/, max: 2 }).extras]).toEqual(extras);
  // In turn: no extras allowed, two where one is allowed, and a name that the pattern doesn't
  // match.
  for (const options of [undefined, { pattern: /^extra-\d$/, max: 1 }, { pattern: /^extra-1$/, max: 2 }]) {
    expect(() => readSealedFile(bytes, damaged, options)).toThrow('damaged');
  }
  // `max` is an upper limit, so a file without extras passes too.
  expect(() => readSealedFile(file, damaged, { pattern: /^extra-\d$/, max: 2 })).not.toThrow();
});

describe('the plain header', () => {
  // The first two rows keep the same JSON value and change just its bytes, so comparing parsed
  // values would not be enough. A replacement that matched nothing would leave a file that opens,
  // and its row would fail.
  test.each<[string, (json: string) => string | Uint8Array]>([
    ['with other spacing', (json) => json.replace(':', ': ')],
    ['with another order', (json) => json.replace(/^\{("format":"test"),(.*)\}$/, '{$2,$1}')],
    ['with another vault', (json) => json.replace(keys.header.vaultId, `${keys.header.vaultId}0`)],
    ['without a vault', (json) => json.replace('"header"', '"heading"')],
    ['with a byte order mark', (json) => `\ufeff${json}`],
    ['that is a number', () => '1'],
    ['that is null', () => 'null'],
    ['that is no JSON', () => '{'],
    [
      'that is no UTF-8',
      (json) => Buffer.concat([Buffer.from(json.slice(0, -2)), Buffer.from([0xff]), Buffer.from('"}')]),
    ],
  ])('%s is refused', async (_, change) => {
    const bytes = await withHeader(change);
    await expect(open(bytes)).rejects.toThrow('damaged');
  });

  test.each([{ chunk: 65536 }, { cipher: 'aes-128-gcm' }, { salt: 'A'.repeat(64) }, { salt: 7 }, { header: null }])(
    'with %j is refused whatever it is bound to',
    async (change) => {
      const contents = readSealedFile(file, damaged);
      // The archive stays intact and the parsed header is altered after reading, which leaves the
      // refusal to `openSealedFile` alone.
      const changed = { ...contents, meta: { ...contents.meta, ...change } };
      await expect(openSealedFile(changed, keys.dataKey, 'test-v1', damaged)).rejects.toThrow('damaged');
    },
  );

  test('takes at most 16384 bytes', async () => {
    const { meta } = readSealedFile(await seal({ note: '' }), damaged);
    // The empty note already counts its name and quotes, and each `x` adds one byte, so `free` of
    // them fill the header to exactly 16384.
    const free = 16384 - JSON.stringify(meta).length;
    expect(await open(await seal({ note: 'x'.repeat(free) }))).toBe(PAYLOAD);
    await expect(seal({ note: 'x'.repeat(free + 1) })).rejects.toThrow('The vault header is too large.');
    // Trailing spaces are valid JSON, so the length is the reason for the refusal, and it comes on
    // reading, before any key is used.
    const spaced = await withHeader((json) => json.padEnd(16385));
    expect(() => readSealedFile(spaced, damaged)).toThrow('damaged');
  });
});

describe('a damaged file is refused, or reads exactly as before,', () => {
  async function check(bytes: Uint8Array): Promise<void> {
    const result = await open(bytes).catch((error: Error) => error.message);
    // An error with another message fails here as well, such as a `TypeError` from a parser that
    // trips over the bytes.
    if (result !== 'damaged') expect(result).toBe(PAYLOAD);
  }

  test('with any byte changed', async () => {
    for (let index = 0; index < file.length; index += 1) {
      for (const bit of [1, 8, 128]) {
        // `slice` copies, whereas `subarray` would share its memory with `file` and spoil it for
        // the tests that follow.
        const copy = file.slice();
        copy[index] = (file[index] as number) ^ bit;
        await check(copy);
      }
    }
  });

  test('cut or lengthened anywhere', async () => {
    for (let index = 0; index < file.length; index += 1) {
      // A file cut short must be refused outright, while an inserted zero byte may also leave the
      // payload readable.
      await expect(open(file.subarray(0, index))).rejects.toThrow('damaged');
      await check(Buffer.concat([file.subarray(0, index), Buffer.alloc(1), file.subarray(index)]));
    }
  });

  test('with its parts in another order', async () => {
    const places = fc.tuple(fc.nat(file.length), fc.nat(file.length), fc.nat(file.length));
    const reordered = places.map((cuts) => {
      // Swaps two neighbouring parts and keeps the length: cuts 9, 2, 5 become 2, 5, 9, and bytes
      // 5 to 8 move before bytes 2 to 4. Equal cuts can give back the same file, which `check`
      // accepts. Without the comparison function the numbers would sort as text, 10 before 9.
      const [a, b, c] = cuts.toSorted((left, right) => left - right) as [number, number, number];
      return Buffer.concat([file.subarray(0, a), file.subarray(b, c), file.subarray(a, b), file.subarray(c)]);
    });
    await fc.assert(fc.asyncProperty(reordered, check), { numRuns: 2000 });
  });
});

test('decrypted JSON leaves no plain bytes behind', () => {
  const good = new TextEncoder().encode('{"a":1}');
  const bad = new TextEncoder().encode('{"a":');
  expect(parseJsonBytes(good, damaged)).toEqual({ a: 1 });
  expect(() => parseJsonBytes(bad, damaged)).toThrow('damaged');
  // Looks at the arrays that were passed in, after both calls: they are zeroed whether parsing
  // succeeds or throws.
  expect([...good, ...bad].every((byte) => byte === 0)).toBe(true);
});

describe('the active wallet', () => {
  const wallet = (walletId: string) => ({ settings: { walletId } });
  const wallets = [wallet('a'), wallet('b')];
  // `wallet` is the same record as the second in the list, so leaving it out loses nothing as long
  // as `activeWalletId` stays.
  const snapshot = { wallet: wallets[1], wallets, activeWalletId: 'b' } as unknown as VaultSnapshot;

  test('is written once and found again', () => {
    const portable = withoutActiveCopy(snapshot);
    expect(portable).not.toHaveProperty('wallet');
    expect(restoreActiveCopy(portable, damaged)).toEqual(snapshot);
  });

  test('of a vault of one wallet stays in place', () => {
    const single = { wallet: wallets[0] } as unknown as VaultSnapshot;
    // Without a list, `wallet` is the sole copy and must not be dropped.
    expect(withoutActiveCopy(single)).toBe(single);
    expect(restoreActiveCopy(single, damaged)).toBe(single);
  });

  // A `null` in the list must end in `damaged` too, not in a `TypeError` from reading its
  // settings.
  test.each([[null], ['text'], [{ wallets, activeWalletId: 'c' }], [{ wallets: [null], activeWalletId: 'a' }]])(
    'is missing in %j',
    (value) => expect(() => restoreActiveCopy(value, damaged)).toThrow('damaged'),
  );
});
