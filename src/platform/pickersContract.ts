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
  /** A browser makes the photo so small. Phones lower its quality alone. */
  pickPhoto(mostBytes: number): Promise<PickedFile | undefined>;
  /** `types` are MIME types. */
  pickDocument(types: readonly string[], options?: DocumentOptions): Promise<PickedFile | undefined>;
}

interface DocumentOptions {
  /** It is read where it lies: an Android phone stands still while it copies such a file. */
  readonly large?: boolean;
  /** A browser makes a larger picture so small. */
  readonly mostBytes?: number;
}
