/** What writing and reading a backup file have in common. Light, because pages only want the version. */
import { text } from '../localization/translate';
import type { VaultHeader } from '../vault/keys';

/** The version of the backup format that this build reads and writes. */
export const BACKUP_READER_SCHEMA = 9;
/** A constant of the format. It does not follow the version of the app. */
export const BACKUP_WRITER_VERSION = '1.1.0';
export const BACKUP_UPDATE_MESSAGE = text(
  'This backup needs a newer version of Quonda. Update the app and choose the file again.',
);

export const BACKUP_FORMAT = 'quonda-backup';
/** What the payload is sealed for. No other kind of file opens under it. */
export const BACKUP_PURPOSE = 'backup-v9';

/** Where the bodies of the receipts are: in the file, or in the cloud storage that the backup went to. */
export type BackupReceipts = 'embedded' | 'cloud';

/** The plain header of a backup file. The order of the fields is part of the stored form. */
export interface BackupMeta {
  readonly format: typeof BACKUP_FORMAT;
  readonly version: typeof BACKUP_READER_SCHEMA;
  readonly minimumReaderSchema: typeof BACKUP_READER_SCHEMA;
  readonly minimumQuondaVersion: typeof BACKUP_WRITER_VERSION;
  readonly receipts: BackupReceipts;
  readonly createdAt: string;
  readonly header: VaultHeader;
  /** For people who look into a file. Nothing reads it. */
  readonly createdWith: { readonly appVersion: string; readonly readerSchema: number };
}

/** The most receipts that a file can hold: an archive counts its entries in 16 bits. */
export const MAX_BACKUP_RECEIPTS = 65_533;
export const RECEIPT_ENTRY = /^receipts\/[0-9a-f]{32}\.quonda$/;

export function receiptEntryName(tag: string): string {
  return `receipts/${tag}.quonda`;
}
