import { existsSync, readdirSync } from 'node:fs';
import { shareAsync } from 'expo-sharing';
import { beforeEach, expect, test, vi } from 'vitest';
import { writeText } from './files';
import { removeTemporaryExports, shareFile } from './shareFile';
import { testDevice } from './testing/device';

vi.mock('expo-sharing', () => ({ shareAsync: vi.fn() }));

const id = '7c1a5cf6-2d0e-4e0b-9d42-5b1f0c2f3a4d';
const copy = {
  name: `quonda-backup-2025-01-31-${id}.quonda`,
  type: 'text/plain',
  title: 'Share',
  bytes: new Uint8Array([1]),
};
const inCache = () => readdirSync(`${testDevice.folder}/cache`).sort();

beforeEach(() => writeText(`file://${testDevice.folder}/cache/other.txt`, 'stays'));

test('a shared copy stays for the other app to read, until the next start', async () => {
  vi.mocked(shareAsync).mockImplementation(async (address) => expect(existsSync(new URL(address))).toBe(true));
  await shareFile(copy, () => undefined);
  expect(inCache()).toEqual(['other.txt', copy.name]);
  for (const name of ['quonda-transactions-2025-01-31.csv', `quonda-backup-2025-01-31-${id.toUpperCase()}.quonda`]) {
    await writeText(`file://${testDevice.folder}/cache/${name}`, '');
  }
  await removeTemporaryExports();
  expect(inCache()).toEqual(['other.txt', `quonda-backup-2025-01-31-${id.toUpperCase()}.quonda`]);
});

test('what was not shared leaves no copy', async () => {
  vi.mocked(shareAsync).mockRejectedValue(new Error('no app takes it'));
  await expect(shareFile(copy, () => undefined)).rejects.toThrow('no app takes it');
  let asked = 0;
  const locked = () => {
    asked += 1;
    if (asked === 2) throw new Error('locked');
  };
  await expect(shareFile(copy, locked)).rejects.toThrow('locked');
  expect(inCache()).not.toContain(copy.name);
});
