import type { Device } from './device.ts';

/** Everything that the browser keeps for the app, as bytes: databases, storage areas, caches, private files, cookies. */
export async function storedData({ page, context }: Device): Promise<Buffer> {
  const parts = await page.evaluate(readStorage);
  const cookies = JSON.stringify(await context.cookies());
  return Buffer.concat([...parts.map((part) => Buffer.from(part, 'latin1')), Buffer.from(cookies)]);
}

/** Whether the secret stands in the data as a program may have written it: as text, in base64 or in hex. */
export function holdsSecret(data: Buffer, secret: string | Buffer): boolean {
  const bytes = Buffer.from(secret as string);
  // In base64 three bytes become four letters, so a secret looks different at each of three places to start from.
  const base64 = [0, 1, 2].map((start) => bytes.subarray(start, start + Math.floor((bytes.length - start) / 3) * 3));
  const forms = [
    bytes,
    Buffer.from(secret as string, 'utf16le'),
    Buffer.from(bytes.toString('hex')),
    ...base64.filter((part) => part.length >= 6).map((part) => Buffer.from(part.toString('base64'))),
  ];
  return forms.some((form) => data.includes(form));
}

/** Runs in the page. Gives each found value as a string with one character per byte, which survives the way out. */
async function readStorage(): Promise<string[]> {
  const found: string[] = [];
  const keepText = (text: string) => keepBytes(new TextEncoder().encode(text));
  const keepBytes = (bytes: Uint8Array) => found.push(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));

  async function keep(value: unknown): Promise<void> {
    if (value instanceof Blob) keepBytes(new Uint8Array(await value.arrayBuffer()));
    else if (value instanceof ArrayBuffer) keepBytes(new Uint8Array(value));
    else if (ArrayBuffer.isView(value)) keepBytes(new Uint8Array(value.buffer, value.byteOffset, value.byteLength));
    else if (value instanceof CryptoKey) await keepKey(value);
    else if (value instanceof Map || value instanceof Set) await keep([...value]);
    else if (value && typeof value === 'object') await keepFields(value);
    else keepText(String(value));
  }
  async function keepFields(record: object): Promise<void> {
    for (const [name, value] of Object.entries(record)) {
      keepText(name);
      await keep(value);
    }
  }
  async function keepKey(key: CryptoKey): Promise<void> {
    if (key.extractable) await keep(await crypto.subtle.exportKey('jwk', key));
  }
  const answer = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
  async function keepDatabase(name: string): Promise<void> {
    const database = await answer(indexedDB.open(name));
    for (const storeName of database.objectStoreNames) {
      const store = database.transaction(storeName).objectStore(storeName);
      await keep(await Promise.all([answer(store.getAllKeys()), answer(store.getAll())]));
    }
    database.close();
  }
  async function keepFolder(folder: FileSystemDirectoryHandle): Promise<void> {
    for await (const [name, entry] of folder.entries()) {
      keepText(name);
      if (entry instanceof FileSystemFileHandle) await keep(await entry.getFile());
      if (entry instanceof FileSystemDirectoryHandle) await keepFolder(entry);
    }
  }

  for (const area of [localStorage, sessionStorage]) await keep({ ...area });
  for (const { name } of await indexedDB.databases()) if (name) await keepDatabase(name);
  for (const name of await caches.keys()) {
    const cache = await caches.open(name);
    for (const request of await cache.keys()) await keep([request.url, await (await cache.match(request))?.blob()]);
  }
  await keepFolder(await navigator.storage.getDirectory());
  return found;
}
