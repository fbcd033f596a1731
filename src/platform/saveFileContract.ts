/** A file that the person is about to save. */
export interface NewFile {
  readonly name: string;
  readonly type: string;
  /** Says in the browser's window what kind of file it is. */
  readonly description: string;
  /** With its dot. */
  readonly ending: `.${string}`;
}

/** A browser without a window for saving starts a download, and nobody learns how that ends. */
export type SaveResult = 'saved' | 'download-started';

export interface FileSaving {
  /**
   * Asks where the file should go and gives what writes it there, once it exists. `assertWanted` is called when all is
   * written: if it throws, no file stays. Fails with `PickerCancelled` when the person cancels.
   */
  chooseDestination(file: NewFile): Promise<(bytes: Uint8Array, assertWanted: () => void) => Promise<SaveResult>>;
}

/** The person has closed a system window without choosing anything. */
export class PickerCancelled extends Error {
  readonly code = 'ERR_PICKER_CANCELLED';
}
