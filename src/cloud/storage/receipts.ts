/** Receipts in the cloud: each is a sealed object of its own, which backups and sync revisions share. */

import { ReceiptUnavailableError } from '../../backup/ReceiptUnavailableError';
import type { ReceiptSource } from '../../backup/readBackup';
import type { ReceiptFetcher } from '../../backup/writeBackup';
import { holdsReceipt, RECEIPTS_IN_CLOUD } from '../../ledger/entries/receipts';
import type { ReceiptRef } from '../../ledger/types';
import { text } from '../../localization/translate';
import {
  MAX_RECEIPT_OBJECT_BYTES,
  openReceipt,
  RECEIPT_TAG,
  type ReceiptTag,
  receiptTag,
  sealReceipt,
} from '../../vault/files/receiptObjects';
import type { DataKey, VaultHeader } from '../../vault/keys';
import { CloudRequestError, cloudFileTooLarge } from './cloudErrors';
import type { CloudFile, CloudRequestOptions, CloudStorage } from './storageTypes';

const ENDING = '.quonda';
const MISSING = text(
  'A receipt is missing from the cloud. Sync the device that added it, or restore another backup version.',
);
const UNREADABLE = text('A receipt in the cloud could not be read. Sync the device that added it, then try again.');

const receiptPrefix = (vaultId: string) => `quonda-receipt-${vaultId}-`;

export function receiptObjectName(vaultId: string, tag: ReceiptTag): string {
  return `${receiptPrefix(vaultId)}${tag}${ENDING}`;
}

export async function listReceiptObjects(
  storage: Pick<CloudStorage, 'list'>,
  vaultId: string,
  options: CloudRequestOptions = {},
): Promise<Map<ReceiptTag, CloudFile>> {
  const prefix = receiptPrefix(vaultId);
  const objects = new Map<ReceiptTag, CloudFile>();
  for (const file of await storage.list(prefix, options)) {
    const tag = file.name.slice(prefix.length, -ENDING.length);
    if (RECEIPT_TAG.test(tag) && file.name === receiptObjectName(vaultId, tag)) objects.set(tag, file);
  }
  return objects;
}

/**
 * Sends what the cloud lacks: the `receipts` as Base64, and those of `references`, which `fetchReceipt` gets from
 * another place. Answers which of them no place has any more.
 */
export async function uploadReceipts(
  storage: CloudStorage,
  header: VaultHeader,
  dataKey: DataKey,
  receipts: ReadonlyMap<ReceiptTag, string>,
  options: CloudRequestOptions,
  references: ReadonlyMap<ReceiptTag, ReceiptRef> = new Map(),
  fetchReceipt?: ReceiptFetcher,
): Promise<readonly ReceiptTag[]> {
  if (receipts.size + references.size === 0) return [];
  const listed = await listReceiptObjects(storage, header.vaultId, options);
  const send = async (tag: ReceiptTag, data: string) => {
    const sealed = await sealReceipt(header, dataKey, tag, data);
    await storage.upload(receiptObjectName(header.vaultId, tag), sealed, undefined, options);
  };
  for (const [tag, data] of receipts) if (!listed.has(tag)) await send(tag, data);
  const missing: ReceiptTag[] = [];
  for (const [tag, ref] of references) {
    if (listed.has(tag)) continue;
    const data = await fetchedReceipt(ref, options, fetchReceipt);
    if (data === undefined) missing.push(tag);
    else await send(tag, data);
  }
  return missing;
}

async function fetchedReceipt(ref: ReceiptRef, { signal }: CloudRequestOptions, fetchReceipt?: ReceiptFetcher) {
  try {
    return await fetchReceipt?.(ref);
  } catch (cause) {
    if (cause instanceof ReceiptUnavailableError) return undefined;
    if (signal?.aborted) throw cause;
    throw new Error(RECEIPTS_IN_CLOUD, { cause });
  }
}

/** For the restore of a backup: gives the sealed objects of one vault, and nothing for one that is missing. */
export function cloudReceiptSource(
  storage: Pick<CloudStorage, 'list' | 'download'>,
  options: CloudRequestOptions = {},
): ReceiptSource {
  let listing: Promise<ReadonlyMap<ReceiptTag, CloudFile>> | undefined;
  return async (vaultId, tag) => {
    listing ??= listReceiptObjects(storage, vaultId, options);
    const file = (await listing).get(tag);
    return file && downloadReceipt(storage, file, options);
  };
}

/** Gives the bodies of an open vault's receipts as Base64. */
export function cloudReceiptFetcher(
  storage: Pick<CloudStorage, 'list' | 'download'>,
  header: VaultHeader,
  dataKey: DataKey,
  options: CloudRequestOptions = {},
): ReceiptFetcher {
  const source = cloudReceiptSource(storage, options);
  const damaged = () => new ReceiptUnavailableError(UNREADABLE);
  return async (ref) => {
    const sealed = await source(header.vaultId, receiptTag(dataKey, header.vaultId, ref.sha256));
    if (!sealed) throw new ReceiptUnavailableError(MISSING);
    const data = await openReceipt(sealed, header, dataKey, ref, damaged);
    if (!holdsReceipt(data, ref.mimeType)) throw damaged();
    return data;
  };
}

/** How often a download that broke off is begun again: one of fifty photos must not cost a whole restore. */
const REPETITIONS = 3;

async function downloadReceipt(
  storage: Pick<CloudStorage, 'download'>,
  file: CloudFile,
  options: CloudRequestOptions,
): Promise<Uint8Array> {
  if (Number(file.size) > MAX_RECEIPT_OBJECT_BYTES) throw new ReceiptUnavailableError(cloudFileTooLarge().message);
  for (let repetition = 0; ; repetition++) {
    try {
      return await storage.download(file, options);
    } catch (error) {
      const brokeOff = error instanceof CloudRequestError && (error.kind === 'network' || error.kind === 'timeout');
      if (!brokeOff || repetition === REPETITIONS) throw error;
    }
  }
}

// --- What a backup version says of its receipts, in the text beside it

/** Tags are shortened, so that a thousand fit. Two that begin alike are both kept as long as one is needed. */
export const receiptStart = (tag: ReceiptTag) => tag.slice(0, START_LENGTH);
const START_LENGTH = 8;
const MAX_STARTS = 1000;
const MAX_CATALOG_LENGTH = 8192;

export function backupReceiptCatalog(tags: Iterable<ReceiptTag>): string {
  const starts = [...new Set([...tags].map(receiptStart))].sort();
  return JSON.stringify({ v: 1, r: starts.length > MAX_STARTS ? null : starts.join('') });
}

/** The beginnings of the tags that a version refers to, or nothing when it does not tell them. */
export function referencedReceipts({ description }: Pick<CloudFile, 'description'>): ReadonlySet<string> | undefined {
  if (description === undefined || description.length > MAX_CATALOG_LENGTH) return undefined;
  let catalog: { readonly v?: unknown; readonly r?: unknown } | null;
  try {
    catalog = JSON.parse(description);
  } catch {
    return undefined;
  }
  if (catalog?.v !== 1 || typeof catalog.r !== 'string' || !/^([0-9a-f]{8})*$/.test(catalog.r)) return undefined;
  return new Set(catalog.r.match(/.{8}/g));
}
