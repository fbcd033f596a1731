import { readFileSync, rmSync, statSync } from 'node:fs';
import { basename } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { OpenedFiles } from '../openedFilesContract';

const listeners = new Set<(address: string) => void>();

/** The person opens a file with the app. */
export function openWithApp(address: string): void {
  for (const listener of listeners) listener(address);
}

export const watchOpenedAddresses: OpenedFiles['watchOpenedAddresses'] = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** As on an iPhone, where the app gets a copy of its own. */
export const openedFile: OpenedFiles['openedFile'] = (address) => {
  const path = fileURLToPath(address);
  return {
    name: basename(path),
    size: statSync(path).size,
    bytes: async () => new Uint8Array(readFileSync(path)),
    release: async () => rmSync(path),
  };
};
