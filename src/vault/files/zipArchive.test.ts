import { describe, expect, test } from 'vitest';
import { isZipArchive, readArchive, writeArchive } from './zipArchive';

const damaged = () => new Error('damaged');
const read = (bytes: Uint8Array, maxEntries = 2) =>
  readArchive(bytes, (name) => name === 'a.json' || name === 'b.enc', maxEntries, damaged);

test('an archive gives back what was put in, in order', async () => {
  const large = new Uint8Array(2.5 * 1_048_576).map((_, index) => index % 251);
  const archive = await writeArchive([
    ['b.enc', new Uint8Array(0)],
    ['a.json', large],
  ]);
  expect(isZipArchive(archive)).toBe(true);
  // The reader must work on a view that begins anywhere in its buffer.
  const shifted = new Uint8Array(archive.length + 3).subarray(3);
  shifted.set(archive);
  const entries = read(shifted);
  expect([...entries.keys()]).toEqual(['b.enc', 'a.json']);
  expect(entries.get('b.enc')).toHaveLength(0);
  expect(Buffer.compare(entries.get('a.json') as Uint8Array, large)).toBe(0);
});

test.each(['', 'PK\u0003', '%PDF-1.7', '{"format":1}'])('%j is no archive', (text) => {
  const bytes = new TextEncoder().encode(text);
  expect(isZipArchive(bytes)).toBe(false);
  expect(() => read(bytes)).toThrow('damaged');
});

describe('an archive of another shape', async () => {
  const archive = Buffer.from(
    await writeArchive([
      ['a.json', new Uint8Array(10)],
      ['b.enc', new Uint8Array(20)],
    ]),
  );
  const end = archive.length - 22;
  const first = archive.readUInt32LE(end + 16);
  const second = archive.indexOf('PK\u0001\u0002', first + 1);

  function changed(change: (copy: Buffer) => void): Buffer {
    const copy = Buffer.from(archive);
    change(copy);
    return copy;
  }

  test.each<[string, Buffer]>([
    ['with a comment', Buffer.concat([changed((copy) => copy.writeUInt16LE(1, end + 20)), Buffer.alloc(1)])],
    ['followed by a byte', Buffer.concat([archive, Buffer.alloc(1)])],
    ['with a byte before its end', Buffer.concat([archive.subarray(0, end), Buffer.alloc(1), archive.subarray(end)])],
    ['without entries', changed((copy) => copy.fill(0, end + 8, end + 12))],
    ['of two disks', changed((copy) => copy.writeUInt16LE(1, end + 4))],
    ['with a compressed entry', changed((copy) => copy.writeUInt16LE(8, first + 10))],
    ['with an encrypted entry', changed((copy) => [6, first + 8].map((at) => copy.writeUInt16LE(9, at)))],
    ['with differing flags', changed((copy) => copy.writeUInt16LE(0, 6))],
    ['with two different sizes', changed((copy) => copy.writeUInt32LE(9, first + 24))],
    [
      'with data that runs into the directory',
      changed((copy) => [20, 24].map((at) => copy.writeUInt32LE(first, second + at))),
    ],
    ['with an entry past its end', changed((copy) => copy.writeUInt32LE(archive.length, second + 42))],
    ['with another local name', changed((copy) => copy.write('x', 30))],
    ['with a name that is not allowed', changed((copy) => [30, first + 46].map((at) => copy.write('x', at)))],
  ])('%s is refused', (_, bytes) => {
    expect(() => read(archive)).not.toThrow();
    expect(() => read(bytes)).toThrow('damaged');
  });

  test('with more entries than allowed, or one name twice, is refused', async () => {
    expect(() => read(archive, 1)).toThrow('damaged');
    const entry = ['a.json', new Uint8Array(1)] as const;
    const twice = await writeArchive([entry, entry]);
    expect(() => read(twice)).toThrow('damaged');
  });

  test('with a wrong checksum is read, because what it holds is authenticated elsewhere', () => {
    expect(read(changed((copy) => copy.writeUInt32LE(1, first + 16)))).toEqual(read(archive));
  });
});
