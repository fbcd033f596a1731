import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { type FileSaving, PickerCancelled, type SaveResult } from '../saveFileContract';
import { testDevice } from './device';

/** The person who is asked for a folder. */
export const testSaving = {
  cancels: false,
  result: 'saved' as SaveResult,
  folder: () => `${testDevice.folder}/saved`,
};

export const chooseDestination: FileSaving['chooseDestination'] = async ({ name }) => {
  if (testSaving.cancels) throw new PickerCancelled();
  return async (bytes, assertWanted) => {
    const content = await bytes;
    const path = `${testSaving.folder()}/${name}`;
    mkdirSync(testSaving.folder(), { recursive: true });
    writeFileSync(path, content);
    try {
      assertWanted();
      return testSaving.result;
    } catch (error) {
      rmSync(path);
      throw error;
    }
  };
};
