/**
 * Reads a backup file in two steps, so that a page can say what was chosen before it asks for the secret. Nothing on
 * the device changes. A failure is shown in the words of `backupReadError`.
 */
import { holdsReceipt } from '../ledger/entries/receipts';
import { MAX_BACKUP_BYTES } from '../ledger/limits';
import { requireReviewedPrecision } from '../ledger/precisionReview';
import { isRecord } from '../ledger/recordFields';
import { assertCanonicalSnapshot, minimumFinancialReader, portableBackupSnapshot } from '../ledger/snapshot/canonical';
import { repairSnapshotStatuses } from '../ledger/snapshot/consistency';
import { validateSnapshot } from '../ledger/snapshot/validate';
import type { ReceiptRef, Timestamp, VaultSnapshot } from '../ledger/types';
import { text } from '../localization/translate';
import { errorMessage } from '../platform/errorMessage';
import { createPacer } from '../platform/pacer';
import { hydrateReceipts, openReceipt, type ReceiptTag, receiptTag } from '../vault/files/receiptObjects';
import {
  openSealedFile,
  parseJsonBytes,
  readSealedFile,
  restoreActiveCopy,
  type SealedFileContents,
} from '../vault/files/sealedFile';
import { isZipArchive } from '../vault/files/zipArchive';
import {
  type DataKey,
  unlockWithPassphrase,
  unlockWithRecovery,
  type VaultHeader,
  validateVaultHeader,
} from '../vault/keys';
import {
  BACKUP_FORMAT,
  BACKUP_PURPOSE,
  BACKUP_READER_SCHEMA,
  BACKUP_UPDATE_MESSAGE,
  BACKUP_WRITER_VERSION,
  type BackupReceipts,
  MAX_BACKUP_RECEIPTS,
  RECEIPT_ENTRY,
  receiptEntryName,
} from './backupFormat';
import { BackupError, damagedBackup, IMPORT_TOO_LARGE, unsupportedBackup } from './backupReadError';
import { ReceiptUnavailableError } from './ReceiptUnavailableError';

/** A backup file that has been chosen and not yet unlocked: no key, nothing decrypted. */
export interface BackupReading {
  readonly format: typeof BACKUP_FORMAT;
  readonly version: typeof BACKUP_READER_SCHEMA;
  readonly createdAt: Timestamp;
  readonly header: VaultHeader;
  readonly file: SealedFileContents;
  readonly receipts: BackupReceipts;
}

/** Whoever drops it wipes the key, unless that has become the vault's own. */
export interface UnlockedBackup {
  readonly dataKey: DataKey;
  readonly header: VaultHeader;
  /** Without what belonged to the device. Its receipts are inline, but for those that were lost. */
  readonly snapshot: VaultSnapshot;
}

/** Gives the sealed object of a receipt from the cloud storage that holds the backup, or nothing when it is lost. */
export type ReceiptSource = (vaultId: string, tag: ReceiptTag) => Promise<Uint8Array | undefined>;

/** The bytes stay in use as long as the reading. */
export function readBackupFile(bytes: Uint8Array): BackupReading {
  if (bytes.length > MAX_BACKUP_BYTES) throw new Error(IMPORT_TOO_LARGE);
  if (!isZipArchive(bytes)) throw unsupportedBackup();
  const file = readSealedFile(bytes, damagedBackup, { pattern: RECEIPT_ENTRY, max: MAX_BACKUP_RECEIPTS });
  const { format, version, minimumReaderSchema, minimumQuondaVersion, header, receipts, createdAt } = file.meta;
  if (
    format === BACKUP_FORMAT &&
    [version, minimumReaderSchema].some((schema) => Number(schema) > BACKUP_READER_SCHEMA)
  ) {
    throw new BackupError(BACKUP_UPDATE_MESSAGE);
  }
  const isSupported =
    format === BACKUP_FORMAT &&
    version === BACKUP_READER_SCHEMA &&
    minimumReaderSchema === BACKUP_READER_SCHEMA &&
    minimumQuondaVersion === BACKUP_WRITER_VERSION &&
    isRecord(header) &&
    header.format === 'quonda-vault';
  if (!isSupported) throw unsupportedBackup();
  if (receipts !== 'embedded' && (receipts !== 'cloud' || file.extras.size > 0)) throw damagedBackup();
  if (typeof createdAt !== 'string' || Number.isNaN(Date.parse(createdAt))) throw damagedBackup();
  return { format, version, createdAt, header: validHeader(header), file, receipts };
}

function validHeader(header: unknown): VaultHeader {
  try {
    validateVaultHeader(header);
    return header;
  } catch (cause) {
    throw damagedBackup(cause);
  }
}

/**
 * Opens the backup with the secret that was current when it was written. `recovery` says that the secret is the
 * recovery phrase. Receipts in the cloud need their source.
 */
export async function unlockBackup(
  backup: BackupReading,
  secret: string,
  recovery: boolean,
  receiptSource?: ReceiptSource,
): Promise<UnlockedBackup> {
  const { header } = backup;
  const dataKey = await (recovery ? unlockWithRecovery : unlockWithPassphrase)(header, secret);
  try {
    const snapshot = await hydrateReceipts(
      await openBackupSnapshot(backup, dataKey),
      (ref) => receiptBody(backup, dataKey, ref, receiptSource),
      damagedBackup,
    );
    return { dataKey, header, snapshot: repairSnapshotStatuses(portableBackupSnapshot(snapshot)) };
  } catch (error) {
    dataKey.fill(0);
    throw error;
  }
}

async function openBackupSnapshot({ file, version }: BackupReading, dataKey: DataKey): Promise<VaultSnapshot> {
  const payload = await openSealedFile(file, dataKey, BACKUP_PURPOSE, damagedBackup);
  const pace = createPacer();
  const snapshot: unknown = restoreActiveCopy(parseJsonBytes(payload, damagedBackup), damagedBackup);
  await pace();
  validateSnapshot(snapshot, 'refs');
  await pace();
  if (minimumFinancialReader(snapshot) > version) throw unsupportedBackup();
  requireReviewedPrecision(snapshot);
  assertCanonicalSnapshot(snapshot);
  return snapshot;
}

async function receiptBody(
  { file, header, receipts }: BackupReading,
  dataKey: DataKey,
  ref: ReceiptRef,
  receiptSource?: ReceiptSource,
): Promise<string | undefined> {
  const tag = receiptTag(dataKey, header.vaultId, ref.sha256);
  if (receipts === 'cloud') {
    const sealed = await cloudReceipt(header.vaultId, tag, receiptSource);
    // Whatever became of one photo there, the entries are all in the backup itself.
    return sealed && openedReceipt(sealed, header, dataKey, ref).catch(() => undefined);
  }
  const sealed = file.extras.get(receiptEntryName(tag));
  if (!sealed) throw damagedBackup();
  return sealed.length === 0 ? undefined : openedReceipt(sealed, header, dataKey, ref);
}

async function openedReceipt(
  sealed: Uint8Array,
  header: VaultHeader,
  dataKey: DataKey,
  ref: ReceiptRef,
): Promise<string> {
  const data = await openReceipt(sealed, header, dataKey, ref, damagedBackup);
  if (!holdsReceipt(data, ref.mimeType)) throw damagedBackup();
  return data;
}

/** A lost connection is no reason to doubt the passphrase. */
async function cloudReceipt(vaultId: string, tag: ReceiptTag, receiptSource?: ReceiptSource) {
  const missing = text(
    'A receipt is missing from the cloud. Sync the device that added it, or restore another backup version.',
  );
  if (!receiptSource) throw new BackupError(missing); // a cloud backup that was opened as a file
  try {
    return await receiptSource(vaultId, tag);
  } catch (cause) {
    if (cause instanceof ReceiptUnavailableError) return undefined;
    throw new BackupError(errorMessage(cause, missing), { cause });
  }
}
