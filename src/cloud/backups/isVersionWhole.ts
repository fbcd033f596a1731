import type { ReceiptTag } from '../../vault/files/receiptObjects';
import { listReceiptObjects, receiptStart, referencedReceipts } from '../storage/receipts';
import type { CloudFile, CloudRequestOptions, CloudStorage } from '../storage/storageTypes';

/** Whether the cloud has all receipts that the version names. Those in `missing` were gone before it was made. */
export async function isVersionWhole(
  storage: CloudStorage,
  vaultId: string,
  version: CloudFile,
  missing: readonly ReceiptTag[] = [],
  options?: CloudRequestOptions,
): Promise<boolean> {
  const needed = referencedReceipts(version);
  if (!needed?.size) return true; // it has none, or more than it can tell
  const listed = await listReceiptObjects(storage, vaultId, options);
  const known = new Set([...listed.keys(), ...missing].map(receiptStart));
  return [...needed].every((start) => known.has(start));
}
