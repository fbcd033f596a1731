import { expect, test } from 'vitest';
import type { CombinedError } from '../platform/combinedError';
import type { PickedFile } from '../platform/pickersContract';
import { testPicker } from '../platform/testing/pickers';
import { backupReadError } from './backupReadError';
import { pickBackup, pickBackupFile } from './openBackupFile';

const steps: string[] = [];
const document = (fields: Partial<PickedFile>): PickedFile => ({
  name: 'Home.quonda',
  size: 3,
  bytes: async () => new Uint8Array(3),
  release: async () => void steps.push('released'),
  ...fields,
});
const stuck = () => Promise.reject(new Error('busy'));

test('a picked file is read, and the copy of it is gone', async () => {
  testPicker.choice = undefined;
  expect(await pickBackupFile()).toBeUndefined();
  testPicker.choice = document({ name: '' });
  expect(await pickBackupFile()).toEqual({ name: 'Quonda backup', bytes: new Uint8Array(3) });
  expect(steps.splice(0)).toEqual(['released']);
});

test('one that is too large is not read', async () => {
  testPicker.choice = document({
    size: 104_857_601,
    bytes: async () => {
      throw new Error('read all the same');
    },
  });
  await expect(pickBackupFile()).rejects.toThrow('The selected file exceeds the supported import size.');
  expect(steps.splice(0)).toEqual(['released']);
});

test('a file that cannot be read is not called damaged, nor a passphrase wrong that nobody has typed', async () => {
  testPicker.choice = undefined;
  expect(await pickBackup()).toBeUndefined();
  testPicker.choice = document({ bytes: () => Promise.reject(new DOMException('gone', 'NotReadableError')) });
  await expect(pickBackup()).rejects.toThrow('This file could not be read.');
  testPicker.choice = document({ bytes: async () => Uint8Array.from([0x50, 0x4b, 3, 4]) });
  await expect(pickBackup()).rejects.toThrow('This backup is incomplete or damaged.');
});

test('a copy that stays is told, whatever else went wrong', async () => {
  testPicker.choice = document({ bytes: () => Promise.reject(new Error('torn')), release: stuck });
  const failure = (await pickBackupFile().catch((error: CombinedError) => error)) as CombinedError;
  expect(backupReadError(failure)).toMatch(/^Could not remove the temporary import copy/);
  expect(failure.errors).toEqual([new Error('torn'), new Error('busy')]);
});
