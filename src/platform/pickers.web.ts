import { withLockHeld } from './lockHold';
import type { PickedFile, Pickers } from './pickersContract';
import { smallerPhoto } from './smallerPhoto';

export const pickPhoto: Pickers['pickPhoto'] = async (mostBytes) => {
  const photo = await pickFile('image/*');
  return photo && pickedFile(photo.name, await smallerPhoto(photo, mostBytes));
};

export const pickDocument: Pickers['pickDocument'] = async (types) => {
  const document = await pickFile(phoneKnows(types) ? types.join() : '');
  return document && pickedFile(document.name, document);
};

/**
 * Phones and tablets let nobody choose a file of a type that they don't know, and one with an ending of its own has such
 * a type. There any file can be chosen: what is in it is looked at anyway.
 */
function phoneKnows(types: readonly string[]): boolean {
  return navigator.maxTouchPoints === 0 || !types.some((type) => type.startsWith('.'));
}

function pickFile(accept: string): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.hidden = true;
  document.body.append(input); // Safari forgets one that stands nowhere, and its answer never comes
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
