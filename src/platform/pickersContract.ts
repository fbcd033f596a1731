/** A file that the person has chosen. */
export interface PickedFile {
  /** As the system reports it, if it does. */
  readonly name: string | undefined;
  readonly size: number;
  readonly bytes: () => Promise<Uint8Array>;
  /** Removes the copy that the system has made for the app, if it made one. */
  readonly release: () => Promise<void>;
}

/** The system's windows for choosing something. They give nothing when the person cancels. */
export interface Pickers {
  /** A photo that has more bytes is made smaller. */
  pickPhoto(mostBytes: number): Promise<PickedFile | undefined>;
  /** `types` are MIME types. A `large` file is read where it lies: an Android phone stands still while it copies one. */
  pickDocument(types: readonly string[], options?: { readonly large: boolean }): Promise<PickedFile | undefined>;
}
