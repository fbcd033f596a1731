import { withLockHeld } from './lockHold';
import type { PickedFile, Pickers } from './pickersContract';
import { smallerPhoto } from './smallerPhoto';

export const pickPhoto: Pickers['pickPhoto'] = async (mostBytes) => {
  const photo = await pickFile('image/*');
  return photo && pickedFile(photo.name, await smallerPhoto(photo, mostBytes));
};

export const pickDocument: Pickers['pickDocument'] = async (types) => {
  // An iPhone greys out files of a type that it doesn't know, such as backups. What is in them is looked at anyway.
  const unknown = types.some((type) => type.startsWith('.')) && navigator.maxTouchPoints > 0;
  const document = await pickFile(unknown ? '' : types.join());
  return document && pickedFile(document.name, document);
};

function pickFile(accept: string): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.hidden = true;
  document.body.append(input); // Safari forgets one that stands nowhere, and the answer with it
  return withLockHeld(
    () =>
      new Promise<File | undefined>((resolve) => {
        input.onchange = () => resolve(input.files?.[0]);
        input.oncancel = () => resolve(undefined);
        input.click();
      }),
  ).finally(() => input.remove());
}

function pickedFile(name: string, content: Blob): PickedFile {
  return {
    name,
    size: content.size,
    bytes: async () => new Uint8Array(await content.arrayBuffer()),
    release: async () => undefined,
  };
}
