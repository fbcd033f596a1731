import type { PickedFile } from './pickersContract';

/** Files that the person opens with the app from outside it. */
export interface OpenedFiles {
  /** Reports the address that the app was launched with, if any, and every later one, until the returned function is called. */
  watchOpenedAddresses(listener: (address: string) => void): () => void;
  openedFile(address: string): PickedFile;
}
