import { withLockHeld } from './lockHold';
import type { PickedFile, Pickers } from './pickersContract';
import { smallerPhoto } from './smallerPhoto';

export const pickPhoto: Pickers['pickPhoto'] = async (mostBytes) => {
  const photo = await pickFile('image/*');
  return photo && pickedFile(photo.name, await smallerPhoto(photo, mostBytes));
};

export const pickDocument: Pickers['pickDocument'] = async (types) => {
  const document = await pickFile(types.join());
  return document && pickedFile(document.name, document);
};

function pickFile(accept: string): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  return withLockHeld(
    () =>
      new Promise((resolve) => {
        input.onchange = () => resolve(input.files?.[0]);
        input.oncancel = () => resolve(undefined);
        input.click();
      }),
  );
}

function pickedFile(name: string, content: Blob): PickedFile {
  return {
    name,
    size: content.size,
    bytes: async () => new Uint8Array(await content.arrayBuffer()),
    release: async () => undefined,
  };
}
