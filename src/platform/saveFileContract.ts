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

/**
 * Writes the file to the chosen place. Its bytes may still be in the making; if they fail, no file stays, nor if
 * `assertWanted` throws when all is written.
 */
export type FileWriter = (bytes: Uint8Array | Promise<Uint8Array>, assertWanted: () => void) => Promise<SaveResult>;

export interface FileSaving {
  /** Asks where the file should go. Fails with `PickerCancelled` when the person cancels. */
  chooseDestination(file: NewFile): Promise<FileWriter>;
}

/** The person has closed a system window without choosing anything. */
export class PickerCancelled extends Error {
  readonly code = 'ERR_PICKER_CANCELLED';
}
