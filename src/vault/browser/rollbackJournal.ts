/** What a replacement keeps of the store: every entry as it stood. */
import { type BrowserStore, prefixRange, putAll, readAll } from '../../platform/browserDatabase';

export const WEB_ROLLBACK_KEY = 'quonda.vault.snapshot.rollback.v1';

/** Chromium refuses a value of more than 133 million characters, and a shorter one leaves the interface its turns. */
const PART_LENGTH = 4_000_000;

type Entry = readonly [key: string, value: string];

/** Writes the journal in parts, each of which reads like the one value that earlier versions wrote. */
export async function keepJournal(store: BrowserStore): Promise<void> {
  await dropJournal(store);
  let count = 0;
  for (const records of partsOf(await readAll(store))) {
    await store.put(
      JSON.stringify({ version: 2, records }),
      count === 0 ? WEB_ROLLBACK_KEY : `${WEB_ROLLBACK_KEY}:${count}`,
    );
    count += 1;
  }
}

function* partsOf(entries: readonly Entry[]): Generator<readonly Entry[]> {
  let part: Entry[] = [];
  let length = 0;
  for (const entry of entries) {
    if (!isTextPair(entry)) throw new Error('Browser vault contains an invalid encrypted record.');
    length += entry[1].length;
    if (length > PART_LENGTH && part.length > 0) {
      yield part;
      part = [];
      length = entry[1].length;
    }
    part.push(entry);
  }
  yield part;
}

/** Puts the store back to what the journal kept. Without a journal nothing changes. */
export async function restoreJournal(store: BrowserStore): Promise<void> {
  const keys = await store.getAllKeys(journalRange());
  if (keys.length === 0) return;
  const parts: (string | undefined)[] = [];
  for (const key of keys) parts.push(await store.get(key));
  await store.clear();
  for (const part of parts) await putAll(store, recordsOf(part));
}

function recordsOf(part = ''): readonly Entry[] {
  const records: unknown = JSON.parse(part)?.records;
  if (Array.isArray(records) && records.every((pair) => isTextPair(pair) && !pair[0].startsWith(WEB_ROLLBACK_KEY))) {
    return records;
  }
  throw new Error('Browser rollback journal is invalid.');
}

export const dropJournal = (store: BrowserStore) => store.delete(journalRange());

const journalRange = () => prefixRange(WEB_ROLLBACK_KEY);

const isTextPair = (pair: unknown): pair is Entry =>
  Array.isArray(pair) && pair.length === 2 && pair.every((part) => typeof part === 'string');
