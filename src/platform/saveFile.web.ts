import { downloadFile } from './downloadFile';
import { withLockHeld } from './lockHold';
import { type FileSaving, PickerCancelled } from './saveFileContract';

declare global {
  interface FileSystemFileHandle {
    /** Not in all browsers. */
    remove?(): Promise<void>;
  }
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
      const content = await bytes;
      assertWanted();
      downloadFile(file.name, file.type, content);
      return 'download-started';
    };
  }
  const types = [{ description: file.description, accept: { [file.type]: [file.ending] } }];
  const handle = await withLockHeld(() => pickPlace.call(window, { suggestedName: file.name, types })).catch(
    asCancelled,
  );
  return async (bytes, assertWanted) => {
    try {
      await writeTo(handle, await bytes, assertWanted);
      return 'saved';
    } catch (error) {
      await removeEmpty(handle).catch(() => undefined);
      throw error;
    }
  };
};

async function writeTo(handle: FileSystemFileHandle, content: Uint8Array, assertWanted: () => void): Promise<void> {
  const writing = await handle.createWritable();
  try {
    await writing.write(content as BufferSource);
    assertWanted();
    await writing.close();
  } catch (error) {
    await writing.abort().catch(() => undefined); // leaves what stood there before
    throw error;
  }
}

/** The browser makes an empty file of the choice alone, which would pass for a saved one. */
async function removeEmpty(handle: FileSystemFileHandle): Promise<void> {
  if ((await handle.getFile()).size === 0) await handle.remove?.();
}

function asCancelled(error: Error): never {
  throw error.name === 'AbortError' ? new PickerCancelled() : error;
}
