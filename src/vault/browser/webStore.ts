import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import {
  type BrowserDatabase,
  type BrowserStore,
  type ItemStore,
  prefixRange,
  putAll,
  transact,
  WEB_STORE_NAME,
} from '../../platform/browserDatabase';
import { DamagedVaultError } from '../DamagedVaultError';
import { VAULT_HEADER_ITEM } from '../deviceItems';
import type { DataKey, VaultHeader } from '../keys';
import { type RecordCipher, recordCipher } from '../recordCipher';
import { inBatches } from './batches';
import { changesBetween, type Lists, listsOf, RECORD_LISTS, type RecordList, WEB_RECORD_PREFIX } from './recordLists';
import { dropJournal, keepJournal, restoreJournal } from './rollbackJournal';
import { readEntries, type SealedEntries, takeEntriesAhead, WEB_HEAD_KEY } from './sealedEntries';
import { type HeadWallet, headText, prepareHeadText, type WebVaultHead } from './vaultHead';

/** What synchronisation keeps beside the vault. It belongs to the vault that stands there. */
export const WEB_SYNC_PREFIX = 'quonda.vault.sync.v1:';

const HEAD_PURPOSE = 'head';
const recordPurpose = (key: string) => `record:${key}`;

/** The lists last read or written. A save looks only at what differs from them. */
let stored: { readonly vaultId: string; readonly lists: Lists } | undefined;

/** Drops the records held for comparison, so that nothing of a locked vault stays in memory. */
export function forgetStoredRecords(): void {
  stored = undefined;
}

/** Before a change of the store: what was read ahead stands there no longer either. */
function forgetAll(): void {
  forgetStoredRecords();
  takeEntriesAhead();
}

export async function readWebSnapshot(
  database: BrowserDatabase,
  dataKey: DataKey,
  header: VaultHeader,
): Promise<VaultSnapshot | undefined> {
  try {
    const snapshot = await openEntries(takeEntriesAhead() ?? (await readEntries(database)), dataKey, header);
    if (snapshot) rememberOpened(header, snapshotWallets(snapshot));
    return snapshot;
  } finally {
    database.close();
  }
}

function rememberOpened({ vaultId }: VaultHeader, wallets: readonly Wallet[]): void {
  const opened = { vaultId, lists: listsOf(wallets) };
  stored = opened;
  void prepareHeadText(wallets, () => stored === opened).catch(() => undefined); // a save tells what is wrong
}

async function openEntries(
  { head: sealedHead, records }: SealedEntries,
  dataKey: DataKey,
  header: VaultHeader,
): Promise<VaultSnapshot | undefined> {
  if (sealedHead === undefined && records.size > 0) throw incomplete();
  if (sealedHead === undefined) return undefined;
  const cipher = recordCipher(dataKey, header.vaultId);
  try {
    const head = (await cipher.open(sealedHead, HEAD_PURPOSE)) as WebVaultHead;
    const wallets = [];
    for (const wallet of head.wallets) wallets.push(await openWallet(wallet, records, cipher));
    const { active, multiple, ...snapshot } = head.snapshot;
    const wallet = findWallet(wallets, active);
    if (!wallet) throw incomplete();
    return multiple ? { ...snapshot, wallet, wallets } : { ...snapshot, wallet };
  } finally {
    cipher.dispose();
  }
}

async function openWallet(
  { records: keys, ...members }: HeadWallet,
  records: SealedEntries['records'],
  cipher: RecordCipher,
): Promise<Wallet> {
  const sealedRecord = (key: string) => {
    const sealed = records.get(key);
    if (!sealed) throw incomplete();
    return { sealed, purpose: recordPurpose(key) };
  };
  const openRecords = (keys: readonly string[]) => cipher.openAll(keys.map(sealedRecord)) as Promise<object[]>;
  const lists: Partial<Record<RecordList, object[]>> = {};
  for (const list of RECORD_LISTS) {
    const listed = keys[list];
    if (listed) lists[list] = await inBatches(listed, openRecords);
  }
  return { ...members, ...lists } as Wallet;
}

const incomplete = () => new DamagedVaultError('The browser vault is incomplete or damaged.');

/**
 * Stores the snapshot; only the head and the records that changed are sealed and written. With `journal` the store's
 * earlier entries are kept for a rollback, and the new vault starts without the old one's sync state.
 */
export async function writeWebSnapshot(
  opening: BrowserDatabase | Promise<BrowserDatabase>,
  dataKey: DataKey,
  header: VaultHeader,
  snapshot: VaultSnapshot,
  journal = false,
): Promise<void> {
  try {
    const lists = listsOf(snapshotWallets(snapshot));
    const previous = !journal && stored?.vaultId === header.vaultId ? stored.lists : undefined;
    forgetAll();
    const { changed, removed } = changesBetween(previous ?? new Map(), lists);
    const [database, sealed] = await Promise.all([opening, seal(dataKey, header, snapshot, changed)]);
    let lost = false;
    const writing = transact(database, 'Browser vault write was aborted.', async (store, items) => {
      if (journal) await putAside(store);
      const found = previous ? removed : await store.getAllKeys(prefixRange(WEB_RECORD_PREFIX));
      const standing = journal || standsWithHeader(store, items, header); // looks before the entries are put
      for (const key of found) if (!changed.has(key)) store.delete(key);
      const [stands] = await Promise.all([standing, putAll(store, sealed)]);
      lost = !stands && previous !== undefined;
      if (lost) throw new Error('The stored vault has vanished.'); // takes back what was put
    });
    await writing.catch((error) => {
      if (!lost) throw error;
    });
    if (lost) return await writeWebSnapshot(database, dataKey, header, snapshot); // nothing is known of it any more
    stored = { vaultId: header.vaultId, lists };
  } finally {
    (await opening).close();
  }
}

async function putAside(store: BrowserStore): Promise<void> {
  await keepJournal(store);
  await store.delete(prefixRange(WEB_SYNC_PREFIX));
}

/** A person can clear the site's data while the vault is open. The header, without which it never opens, comes back. */
async function standsWithHeader(store: BrowserStore, items: ItemStore, header: VaultHeader): Promise<boolean> {
  const [head, storedHeader] = await Promise.all([store.getKey(WEB_HEAD_KEY), items.getKey(VAULT_HEADER_ITEM)]);
  if (!storedHeader) await items.put(JSON.stringify(header), VAULT_HEADER_ITEM);
  return head !== undefined;
}

/** The whole snapshot as sealed entries, the head first. Touches no storage. */
export async function sealWebVault(
  dataKey: DataKey,
  header: VaultHeader,
  snapshot: VaultSnapshot,
): Promise<[key: string, value: string][]> {
  return seal(dataKey, header, snapshot, changesBetween(new Map(), listsOf(snapshotWallets(snapshot))).changed);
}

async function seal(
  dataKey: DataKey,
  header: VaultHeader,
  snapshot: VaultSnapshot,
  records: ReadonlyMap<string, object>,
): Promise<[key: string, value: string][]> {
  const cipher = recordCipher(dataKey, header.vaultId);
  const sealRecord = async ([key, record]: [string, object]): Promise<[string, string]> => [
    key,
    await cipher.seal(record, recordPurpose(key)),
  ];
  const sealRecords = (entries: readonly [string, object][]) => Promise.all(entries.map(sealRecord));
  try {
    return [
      [WEB_HEAD_KEY, await cipher.sealText(headText(snapshot), HEAD_PURPOSE)],
      ...(await inBatches([...records], sealRecords)),
    ];
  } finally {
    cipher.dispose();
  }
}

/** Brings back what stood before the last journalled write. Without one nothing changes. */
export async function rollbackWebSnapshot(database: BrowserDatabase): Promise<void> {
  forgetAll();
  try {
    await transact(database, 'Browser rollback was aborted.', restoreJournal);
  } finally {
    database.close();
  }
}

/** Accepts the vault that stands: what it replaced can no longer come back. */
export async function dropWebJournal(database: BrowserDatabase): Promise<void> {
  try {
    await transact(database, 'Browser vault write was aborted.', dropJournal);
  } finally {
    database.close();
  }
}

export async function deleteWebSnapshot(database: BrowserDatabase): Promise<void> {
  forgetAll();
  try {
    await transact(database, 'Browser vault deletion was aborted.', (store) => store.clear());
  } finally {
    database.close();
  }
}

/**
 * A store that cannot be read fails: "no vault" would have its header removed, and with it the only copy of the key. So
 * one record is enough for a vault, even if its head is gone.
 */
export async function hasWebSnapshot(database: BrowserDatabase): Promise<boolean> {
  try {
    const counts = [WEB_HEAD_KEY, prefixRange(WEB_RECORD_PREFIX)].map((keys) => database.count(WEB_STORE_NAME, keys));
    return (await Promise.all(counts)).some((count) => count > 0);
  } finally {
    database.close();
  }
}
