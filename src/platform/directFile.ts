/**
 * Whether an address names a plain file directly inside a folder of another one. Pickers answer with addresses that
 * other apps have a say in, and what is deleted must never be somebody's own file.
 */
export function isDirectFileIn(address: string, base: string, folder: string): boolean {
  try {
    const path = plainPath(address);
    const [file, home] = [new URL(address), new URL(base)];
    const prefix = `${decodeURIComponent(home.pathname).replace(/\/$/, '')}/${folder}/`;
    return (
      path !== undefined &&
      file.protocol === 'file:' &&
      home.protocol === 'file:' &&
      file.host === home.host &&
      !/[?#]/.test(address) &&
      path.startsWith(prefix) &&
      /^[^/]+$/.test(path.slice(prefix.length))
    );
  } catch {
    return false; // no address at all
  }
}

/** The path as it is written. A URL would already have followed the dots in it. */
function plainPath(address: string): string | undefined {
  const [, written = ''] = /^file:\/\/[^/]*(\/[^?#]*)/.exec(address) ?? [];
  const path = decodeURIComponent(written);
  const strange = path === '' || /[\\\0]/.test(path) || path.split('/').some((part) => part === '.' || part === '..');
  return strange ? undefined : path;
}
