import { type DBSchema, type IDBPDatabase, type IDBPObjectStore, openDB } from 'idb';
import { storageFull } from './storageFull';

/** Texts by text key. */
interface TextStore {
  readonly key: string;
  readonly value: string;
}

interface BrowserSchema extends DBSchema {
  'encrypted-vault': TextStore;
  'device-items': TextStore;
}

type StoreName = 'encrypted-vault' | 'device-items';

export const WEB_STORE_NAME = 'encrypted-vault';
export const DEVICE_ITEMS_STORE = 'device-items';

/** An open handle. Whoever opened it closes it. */
export type BrowserDatabase = IDBPDatabase<BrowserSchema>;
export type BrowserStore = IDBPObjectStore<BrowserSchema, StoreName[], typeof WEB_STORE_NAME, 'readwrite'>;
export type ItemStore = IDBPObjectStore<BrowserSchema, StoreName[], typeof DEVICE_ITEMS_STORE, 'readwrite'>;

/** The one database of the browser build: the vault and its header live and die together. */
export function openBrowserDatabase(): Promise<BrowserDatabase> {
  return openDB<BrowserSchema>('quonda', 1, {
    upgrade(database) {
      database.createObjectStore(WEB_STORE_NAME);
      database.createObjectStore(DEVICE_ITEMS_STORE);
    },
  });
}

/**
 * Runs the steps as one change of both stores: all of it is on disk when this completes, or none of it ever.
 * The message is for a browser that gives up without saying why.
 */
export async function transact(
  database: BrowserDatabase,
  abortMessage: string,
  steps: (vault: BrowserStore, items: ItemStore) => Promise<void>,
): Promise<void> {
  const stores: StoreName[] = [WEB_STORE_NAME, DEVICE_ITEMS_STORE];
  const transaction = database.transaction(stores, 'readwrite', { durability: 'strict' });
  const done = transaction.done.catch(() => {
    throw storageFull(transaction.error) ?? transaction.error ?? new Error(abortMessage);
  });
  try {
    await steps(transaction.objectStore(WEB_STORE_NAME), transaction.objectStore(DEVICE_ITEMS_STORE));
  } catch (error) {
    try {
      transaction.abort();
    } catch {
      return done; // The browser had ended it, and knows why.
    }
    await done.catch(() => undefined);
    throw storageFull(error) ?? error;
  }
  await done;
}

/** Entries that are put at once. Between them the interface has its turns. */
const PUTS_PER_TURN = 500;

/** Awaited, because a request that fails knows the reason before its transaction does. */
export async function putAll(
  store: BrowserStore,
  entries: readonly (readonly [key: string, value: string])[],
): Promise<void> {
  for (let start = 0; start < entries.length; start += PUTS_PER_TURN) {
    await Promise.all(entries.slice(start, start + PUTS_PER_TURN).map(([key, value]) => store.put(value, key)));
  }
}

/** Values that one request reads. Chromium takes several times longer once an answer passes 64 KB. */
const VALUES_PER_REQUEST = 32;

/** The entries whose keys lie in the range, or all of them, in the order of their keys. */
export async function readAll(
  store: Pick<BrowserStore, 'getAllKeys' | 'getAll'>,
  range?: IDBKeyRange,
): Promise<[key: string, value: string][]> {
  const keys = await store.getAllKeys(range);
  const answers: Promise<string[]>[] = [];
  for (let start = 0; start < keys.length; start += VALUES_PER_REQUEST) {
    const last = Math.min(start + VALUES_PER_REQUEST, keys.length) - 1;
    answers.push(store.getAll(IDBKeyRange.bound(keys[start], keys[last])));
  }
  const values = (await Promise.all(answers)).flat();
  return keys.map((key, index) => [key, values[index] as string]);
}

/** All keys that begin with the prefix. */
export function prefixRange(prefix: string): IDBKeyRange {
  const afterLast = String.fromCharCode(prefix.charCodeAt(prefix.length - 1) + 1);
  return IDBKeyRange.bound(prefix, prefix.slice(0, -1) + afterLast, false, true);
}

/**
 * Asks the browser not to clear this site's data when its disk runs low. A browser may ask the person or decide by
 * itself, so nothing waits for the answer.
 */
export function requestPersistentStorage(): void {
  void globalThis.navigator?.storage?.persist?.().catch(() => undefined);
}
