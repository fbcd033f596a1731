import type { ReceiptTag } from '../../vault/files/receiptObjects';
import { changedAt, listStorageBackups, storageTime } from './backupFiles';
import { listReceiptObjects, receiptStart, referencedReceipts } from './receipts';
import type { CloudFile, CloudRequestOptions, CloudStorage } from './storageTypes';

/** Whoever has just sent a receipt gets this long to send what refers to it. */
const LEAST_AGE_MS = 86_400_000;
const REMOVALS_PER_RUN = 500;

interface CollectOptions extends CloudRequestOptions {
  /** A version that has just been sent. Listings can lag behind. */
  readonly uploaded?: CloudFile;
}

/**
 * Removes the receipts that neither a backup nor the synchronised vault refers to, and answers how many. `live` are
 * those of the vault: without them nothing is removed as long as it is synchronised.
 */
export async function collectReceipts(
  storage: CloudStorage,
  vaultId: string,
  live: Iterable<ReceiptTag> | undefined,
  { uploaded, ...options }: CollectOptions = {},
  now = Date.now(),
): Promise<number> {
  if (!live && (await isSynchronised(storage, vaultId, options))) return 0;
  const objects = await listReceiptObjects(storage, vaultId, options);
  const needed = new Set([...(live ?? [])].map(receiptStart));
  // Last, because another device can send one at any time.
  const versions = await listStorageBackups(storage, vaultId, options);
  for (const version of uploaded ? [uploaded, ...versions] : versions) {
    const starts = referencedReceipts(version);
    if (!starts) return 0; // it may need any of them
    for (const start of starts) needed.add(start);
  }
  const latest = storageTime([...versions, ...objects.values()], now) - LEAST_AGE_MS;
  const isOld = (file: CloudFile) => changedAt(file) > 0 && changedAt(file) < latest;
  const unneeded = [...objects].filter(([tag, file]) => !needed.has(receiptStart(tag)) && isOld(file));
  let removed = 0;
  for (const [, file] of unneeded.slice(0, REMOVALS_PER_RUN)) {
    try {
      await storage.removeReceipt(file, options);
    } catch (error) {
      if (options.signal?.aborted) throw error;
      return removed; // the next run goes on
    }
    removed += 1;
  }
  return removed;
}

/** Only the first part of a revision has a description, and it is there only while all others are. */
async function isSynchronised(storage: CloudStorage, vaultId: string, options: CloudRequestOptions): Promise<boolean> {
  const prefix = `quonda-sync-${vaultId}-`;
  const files = await storage.list(prefix, options);
  return files.some(({ name, description }) => name.startsWith(prefix) && description !== undefined);
}
