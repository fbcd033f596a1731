/**
 * Seals a vault into a file that its passphrase or recovery phrase opens anywhere. Nothing is stored here, and the
 * vault stays as it is. The snapshot may have been taken long before: its records never change.
 */
import { RECEIPTS_IN_CLOUD } from '../ledger/entries/receipts';
import { assertTextByteLimit, MAX_BACKUP_BYTES, MAX_PORTABLE_PAYLOAD_BYTES } from '../ledger/limits';
import {
  assertRestorable,
  canonicalSnapshotForWrite,
  portableBackupSnapshot,
  VAULT_TOO_LARGE,
} from '../ledger/snapshot/canonical';
import type { ReceiptRef, VaultSnapshot } from '../ledger/types';
import { createPacer } from '../platform/pacer';
import {
  type ReceiptTag,
  receiptRefsOf,
  receiptTag,
  referenceReceipts,
  sealedReceiptLength,
  sealReceipt,
} from '../vault/files/receiptObjects';
import { withoutActiveCopy, writeSealedFile } from '../vault/files/sealedFile';
import type { ArchiveEntry } from '../vault/files/zipArchive';
import { type DataKey, type VaultHeader, validateVaultHeader } from '../vault/keys';
import {
  BACKUP_FORMAT,
  BACKUP_PURPOSE,
  BACKUP_READER_SCHEMA,
  BACKUP_WRITER_VERSION,
  type BackupMeta,
  type BackupReceipts,
  MAX_BACKUP_RECEIPTS,
  receiptEntryName,
} from './backupFormat';
import { ReceiptUnavailableError } from './ReceiptUnavailableError';

/** Gives the body of a receipt that is not in the vault, as Base64. May fail with a `ReceiptUnavailableError`. */
export type ReceiptFetcher = (ref: ReceiptRef) => Promise<string>;

export interface BackupFileOutput {
  readonly bytes: Uint8Array;
  /** The bodies in the file, or those that belong into the cloud beside it, as Base64. */
  readonly receipts: ReadonlyMap<ReceiptTag, string>;
  /** Receipts that the backup expects in the cloud already. */
  readonly refs: ReadonlyMap<ReceiptTag, ReceiptRef>;
}

/** A file that holds everything, its receipts included. */
export async function createBackupFile(
  header: VaultHeader,
  dataKey: DataKey,
  snapshot: VaultSnapshot,
  fetchReceipt?: ReceiptFetcher,
): Promise<Uint8Array> {
  const { bytes } = await writeBackup(header, dataKey, snapshot, 'embedded', fetchReceipt);
  return bytes;
}

/** A file whose receipts are stored beside it in the cloud, where many backups share them. */
export function createCloudBackupFile(
  header: VaultHeader,
  dataKey: DataKey,
  snapshot: VaultSnapshot,
): Promise<BackupFileOutput> {
  return writeBackup(header, dataKey, snapshot, 'cloud');
}

async function writeBackup(
  header: VaultHeader,
  dataKey: DataKey,
  snapshot: VaultSnapshot,
  place: BackupReceipts,
  fetchReceipt?: ReceiptFetcher,
): Promise<BackupFileOutput> {
  validateVaultHeader(header);
  assertRestorable(snapshot); // before anything is fetched for a file that no vault could take back
  const referenced = await referenceReceipts(snapshot);
  const bySha = receiptRefsOf(referenced.snapshot);
  if (place === 'embedded' && bySha.size > MAX_BACKUP_RECEIPTS) throw new Error(VAULT_TOO_LARGE);

  const receipts = new Map<ReceiptTag, string>();
  const refs = new Map<ReceiptTag, ReceiptRef>();
  for (const [sha256, ref] of bySha) {
    const tag = receiptTag(dataKey, header.vaultId, sha256);
    const held = referenced.data.get(sha256);
    if (held !== undefined) receipts.set(tag, held);
    else if (place === 'cloud') refs.set(tag, ref);
    else receipts.set(tag, await fetchBody(ref, fetchReceipt));
  }
  const embedded = place === 'embedded' ? [...receipts] : [];
  const entries = embedded.map(([tag, body]): ArchiveEntry => {
    if (body === UNAVAILABLE) return [receiptEntryName(tag), new Uint8Array()];
    const object = {
      length: sealedReceiptLength(header, body),
      writeTo: (room: Uint8Array) => sealReceipt(header, dataKey, tag, body, room),
    };
    return [receiptEntryName(tag), object];
  });
  const payload = await payloadBytes(referenced.snapshot);
  try {
    const bytes = await writeSealedFile(backupMeta(header, place), dataKey, BACKUP_PURPOSE, payload, entries);
    if (bytes.length > MAX_BACKUP_BYTES) throw new Error(VAULT_TOO_LARGE);
    return { bytes, receipts, refs };
  } finally {
    payload.fill(0);
  }
}

/** An empty entry tells that the receipt was lost before the backup, and not with it. */
const UNAVAILABLE = '';

async function fetchBody(ref: ReceiptRef, fetchReceipt?: ReceiptFetcher): Promise<string> {
  if (!fetchReceipt) throw new Error(RECEIPTS_IN_CLOUD);
  try {
    return await fetchReceipt(ref);
  } catch (cause) {
    if (cause instanceof ReceiptUnavailableError) return UNAVAILABLE;
    throw new Error(RECEIPTS_IN_CLOUD, { cause });
  }
}

async function payloadBytes(snapshot: VaultSnapshot): Promise<Uint8Array> {
  const pace = createPacer();
  const portable = portableBackupSnapshot(canonicalSnapshotForWrite(snapshot, 'refs'));
  await pace();
  const json = JSON.stringify(withoutActiveCopy(portable));
  assertTextByteLimit(json, MAX_PORTABLE_PAYLOAD_BYTES, VAULT_TOO_LARGE);
  await pace();
  return new TextEncoder().encode(json);
}

function backupMeta(header: VaultHeader, receipts: BackupReceipts): BackupMeta {
  return {
    format: BACKUP_FORMAT,
    version: BACKUP_READER_SCHEMA,
    minimumReaderSchema: BACKUP_READER_SCHEMA,
    minimumQuondaVersion: BACKUP_WRITER_VERSION,
    receipts,
    createdAt: new Date().toISOString(),
    header,
    createdWith: { appVersion: BACKUP_WRITER_VERSION, readerSchema: BACKUP_READER_SCHEMA },
  };
}
