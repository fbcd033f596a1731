import { downloadFile } from './downloadFile';
import { withLockHeld } from './lockHold';
import { type FileSaving, PickerCancelled } from './saveFileContract';

declare global {
  interface Window {
    /** Not in all browsers. */
    showSaveFilePicker?(options: {
      readonly suggestedName: string;
      readonly types: readonly { readonly description: string; readonly accept: Readonly<Record<string, string[]>> }[];
    }): Promise<FileSystemFileHandle>;
  }
}

export const chooseDestination: FileSaving['chooseDestination'] = async (file) => {
  const pickPlace = window.showSaveFilePicker;
  if (!pickPlace) {
    return async (bytes, assertWanted) => {
      assertWanted();
      downloadFile(file.name, file.type, bytes);
      return 'download-started';
    };
  }
  const types = [{ description: file.description, accept: { [file.type]: [file.ending] } }];
  const handle = await withLockHeld(() => pickPlace.call(window, { suggestedName: file.name, types })).catch(
    asCancelled,
  );
  return async (bytes, assertWanted) => {
    const writing = await handle.createWritable();
    try {
      await writing.write(bytes as BufferSource);
      assertWanted();
      await writing.close();
      return 'saved';
    } catch (error) {
      await writing.abort().catch(() => undefined); // leaves what stood there before
      throw error;
    }
  };
};

function asCancelled(error: Error): never {
  throw error.name === 'AbortError' ? new PickerCancelled() : error;
}
