import { existsSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { removeAbandonedPickerCopies } from './pickerCopies';
import { testDevice } from './testing/device';

test('a start clears what pickers have left behind, and nothing else', async () => {
  const cache = `${testDevice.folder}/cache`;
  const left = [
    `${cache}/DocumentPicker/bill 1.pdf`,
    `${cache}/ImagePicker/photo.jpg`,
    `${cache}/ImageManipulator/photo.jpg`,
  ];
  const others = [`${cache}/ImagePicker/album/photo.jpg`, `${cache}/photo.jpg`];
  await removeAbandonedPickerCopies(); // no picker was ever opened
  for (const folder of ['DocumentPicker', 'ImagePicker/album', 'ImageManipulator'])
    mkdirSync(`${cache}/${folder}`, { recursive: true });
  for (const file of [...left, ...others]) writeFileSync(file, 'data');
  await removeAbandonedPickerCopies();
  expect([...left, ...others].filter((file) => existsSync(file))).toEqual(others);
  rmSync(cache, { recursive: true });
});
