import { withLockHeld } from './lockHold';
import type { PickedFile, Pickers } from './pickersContract';

export const pickPhoto: Pickers['pickPhoto'] = () => pickFile('image/*');
export const pickDocument: Pickers['pickDocument'] = (types) => pickFile(types.join());

function pickFile(accept: string): Promise<PickedFile | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  return withLockHeld(
    () =>
      new Promise((resolve) => {
        input.onchange = () => resolve(pickedFile(input.files?.[0]));
        input.oncancel = () => resolve(undefined);
        input.click();
      }),
  );
}

function pickedFile(file: File | undefined): PickedFile | undefined {
  return (
    file && {
      name: file.name,
      size: file.size,
      bytes: async () => new Uint8Array(await file.arrayBuffer()),
      release: async () => undefined,
    }
  );
}
