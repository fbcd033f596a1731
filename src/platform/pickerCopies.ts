import { CombinedError } from './combinedError';
import { isDirectFileIn } from './directFile';
import { cacheFolder, fileExists, filesIn, removeFile } from './files';

/** The last holds photos on their way to replace a copy: see `shrinkPhotoCopy`. */
const FOLDERS = ['DocumentPicker', 'ImagePicker', 'ImageManipulator'] as const;
export type PickerFolder = (typeof FOLDERS)[number];

export function isPickerOwnedCopy(address: string, cache: string, folder: PickerFolder): boolean {
  return isDirectFileIn(address, cache, folder);
}

/** Deletes the copy that a picker has made of the chosen file, and never anything else. */
export async function removePickerCopy(address: string, folder: PickerFolder): Promise<void> {
  if (isPickerOwnedCopy(address, cacheFolder(), folder) && (await fileExists(address))) await removeFile(address);
}

/** Copies that the app had no time to delete. What can be removed is, before anything that cannot is told. */
export async function removeAbandonedPickerCopies(): Promise<void> {
  const failures: unknown[] = [];
  const attempt = async <Result>(work: () => Promise<Result>) => {
    try {
      return await work();
    } catch (error) {
      failures.push(error);
      return undefined;
    }
  };
  for (const folder of FOLDERS) {
    const copies = await attempt(() => filesIn(`${cacheFolder().replace(/\/$/, '')}/${folder}`));
    for (const copy of copies ?? []) await attempt(() => removePickerCopy(copy, folder));
  }
  if (failures.length > 0) {
    throw new CombinedError(
      'Could not remove the temporary import copy. Restart Quonda and try again. Your original file is unchanged.',
      failures,
    );
  }
}
