import type { CacheFile } from './cacheFileContract';
import { cacheFolder, fileExists, fileSize, readText, removeFile, writeText } from './files';

/** A file that has grown beyond `maxBytes` is deleted unread. */
export function cacheFile(name: string, maxBytes: number): CacheFile {
  const address = () => `${cacheFolder().replace(/\/$/, '')}/${name}`;
  const clear = async () => {
    if (await fileExists(address())) await removeFile(address());
  };
  return {
    async read() {
      if (!(await fileExists(address()))) return undefined;
      if ((await fileSize(address())) <= maxBytes) return readText(address());
      await clear();
      return undefined;
    },
    write: (text) => writeText(address(), text),
    clear,
  };
}
