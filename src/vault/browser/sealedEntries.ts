import {
  type BrowserDatabase,
  openBrowserDatabase,
  prefixRange,
  readAll,
  WEB_STORE_NAME,
} from '../../platform/browserDatabase';
import { createPacer } from '../../platform/pacer';
import { sealedBytes } from '../recordCipher';
import { WEB_RECORD_PREFIX } from './recordLists';

export const WEB_HEAD_KEY = 'quonda.vault.head.v2';

/** What stands in the store of a vault, as nobody without the key can read it. */
export interface SealedEntries {
  readonly head: string | undefined;
  /** By their keys. An entry that is no text has no bytes. */
  readonly records: ReadonlyMap<string, Uint8Array | undefined>;
}

/**
 * Read while the passphrase was being typed, and kept until a vault is opened or changed. Only this page can change it,
 * and to compare the head with the one that stands would take as long as opening a thousand records.
 */
let ahead: SealedEntries | undefined;

export async function readEntriesAhead(): Promise<void> {
  if (ahead) return;
  const database = await openBrowserDatabase();
  try {
    ahead = await readEntries(database);
  } finally {
    database.close();
  }
}

export function takeEntriesAhead(): SealedEntries | undefined {
  const entries = ahead;
  ahead = undefined;
  return entries;
}

export async function readEntries(database: BrowserDatabase): Promise<SealedEntries> {
  const transaction = database.transaction(WEB_STORE_NAME);
  const { store } = transaction;
  const reading = Promise.all([store.get(WEB_HEAD_KEY), readAll(store, prefixRange(WEB_RECORD_PREFIX))]);
  reading.catch(() => undefined); // The transaction tells why.
  await transaction.done.catch(() => {
    throw transaction.error ?? new Error('Browser vault storage could not be opened.');
  });
  const [head, texts] = await reading;
  const records = new Map<string, Uint8Array | undefined>();
  const pace = createPacer();
  for (const [key, text] of texts) {
    records.set(key, typeof text === 'string' ? sealedBytes(text) : undefined);
    if (records.size % 100 === 0) await pace();
  }
  return { head, records };
}
