import type { CacheFile } from './cacheFileContract';
import { secureItems } from './secureItems';

/** Beside the vault, so that a browser clears both or neither. */
export const cacheFile = (name: string, _maxBytes: number): CacheFile => ({
  read: () => secureItems.get(name),
  write: (text) => secureItems.set(name, text),
  clear: () => secureItems.remove(name),
});
