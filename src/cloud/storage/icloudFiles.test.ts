import { expect, test } from 'vitest';
import { connectICloud, listICloudFiles, supportsICloud, uploadICloudFile } from './icloudFiles';

test('a build without iCloud says so', async () => {
  expect(supportsICloud).toBe(false);
  await expect(connectICloud()).rejects.toThrow('Direct iCloud requires an Apple build');
  await expect(listICloudFiles('apple', '')).rejects.toThrow('Direct iCloud requires an Apple build');
  const large = { length: 200_000_000 } as Uint8Array;
  await expect(uploadICloudFile('apple', 'a', large)).rejects.toThrow('exceeds the supported size');
});
