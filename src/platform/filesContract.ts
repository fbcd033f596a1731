/** Files of the device, each named by its "file://" address. */
export interface DeviceFiles {
  /** Fails when the folder cannot be read. */
  fileExists(address: string): Promise<boolean>;
  removeFile(address: string): Promise<void>;
  /** Replaces a file that stands at the new address. */
  moveFile(from: string, to: string): Promise<void>;
}
