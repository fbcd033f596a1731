/** Files of the device, each named by its "file://" address. */
export interface DeviceFiles {
  /** Where the system keeps what can be made anew. */
  readonly cacheFolder: () => string;
  /** The plain files directly inside a folder; none for a folder that does not exist. */
  filesIn(folder: string): Promise<readonly string[]>;
  /** Fails when the folder cannot be read. */
  fileExists(address: string): Promise<boolean>;
  /** In bytes. */
  fileSize(address: string): Promise<number>;
  readText(address: string): Promise<string>;
  /** Makes the file, or replaces what stands in it. */
  writeText(address: string, text: string): Promise<void>;
  writeBytes(address: string, bytes: Uint8Array): Promise<void>;
  removeFile(address: string): Promise<void>;
  /** Replaces a file that stands at the new address. */
  moveFile(from: string, to: string): Promise<void>;
}
