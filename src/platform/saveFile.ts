import { Directory } from 'expo-file-system';
import { withLockHeld } from './lockHold';
import { type FileSaving, PickerCancelled } from './saveFileContract';

export const chooseDestination: FileSaving['chooseDestination'] = async ({ name, type }) => {
  const folder = await withLockHeld(pickFolder);
  return async (bytes, assertWanted) => {
    const content = await bytes;
    const file = folder.createFile(name, type);
    try {
      await file.write(content);
      assertWanted();
      return 'saved';
    } catch (error) {
      try {
        file.delete();
      } catch {
        // What went wrong first is what the person has to know.
      }
      throw error;
    }
  };
};

/** Android's word for a cancelled choice, and the iPhone's. */
const CANCELLED = ['ERR_PICKER_CANCELLED', 'ERR_FILE_PICKING_CANCELLED'];

async function pickFolder(): Promise<Directory> {
  try {
    return await Directory.pickDirectoryAsync();
  } catch (error) {
    if (CANCELLED.includes((error as { readonly code?: string }).code ?? '')) throw new PickerCancelled();
    throw error;
  }
}
