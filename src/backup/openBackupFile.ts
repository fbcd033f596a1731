/** Backup files as they come to the app: picked by the person, or opened with it from outside. */
import { MAX_BACKUP_BYTES } from '../ledger/limits';
import { CombinedError } from '../platform/combinedError';
import { openedFile } from '../platform/openedFiles';
import { operatingSystem } from '../platform/operatingSystem';
import { pickDocument } from '../platform/pickers';
import type { PickedFile } from '../platform/pickersContract';
import { BackupError, backupFileError, IMPORT_TOO_LARGE } from './backupReadError';
import { isFilePickerCancellation } from './FileBackupFlow';
import { backupPickerTypes, openedBackupName, UNNAMED_BACKUP } from './fileIdentity';
import { type BackupReading, readBackupFile } from './readBackup';

export interface PickedBackupFile {
  readonly name: string;
  readonly bytes: Uint8Array;
}

/** A backup file that has been read, and not yet unlocked. */
export interface ChosenBackup {
  readonly name: string;
  readonly backup: BackupReading;
}

/** A backup that the app was opened with, held until a page takes it by its key. */
export interface OpenedBackup extends ChosenBackup {
  readonly key: string;
}

/** Lets the person choose a file and reads it. Nothing when they cancel; else it fails with the sentence to show. */
export async function pickBackup(): Promise<ChosenBackup | undefined> {
  try {
    const file = await pickBackupFile();
    return file && { name: file.name, backup: readBackupFile(file.bytes) };
  } catch (failure) {
    if (isFilePickerCancellation(failure)) return undefined;
    throw new BackupError(backupFileError(failure), { cause: failure });
  }
}

/** Nothing when the person cancels. */
export async function pickBackupFile(): Promise<PickedBackupFile | undefined> {
  const document = await pickDocument(backupPickerTypes(operatingSystem), { large: true });
  return document && { name: document.name || UNNAMED_BACKUP, bytes: await readPickedDocument(document) };
}

export async function readOpenedBackup(url: string): Promise<ChosenBackup> {
  const file = openedFile(url);
  const bytes = await readPickedDocument(file);
  return { name: openedBackupName(url, file.name), backup: readBackupFile(bytes) };
}

/** Reads the file if it is not too large. The copy that the system made of it is gone in any case, or that is told. */
export async function readPickedDocument(document: PickedFile, maxBytes = MAX_BACKUP_BYTES): Promise<Uint8Array> {
  const [reading] = await Promise.allSettled([readWithin(document, maxBytes)]);
  const failures = reading.status === 'rejected' ? [reading.reason] : [];
  try {
    await document.release();
  } catch (error) {
    throw new CombinedError(
      'Could not remove the temporary import copy. Restart Quonda and try again. Your original file is unchanged.',
      [...failures, error],
    );
  }
  if (reading.status === 'rejected') throw reading.reason;
  return reading.value;
}

async function readWithin(document: PickedFile, maxBytes: number): Promise<Uint8Array> {
  if (document.size > maxBytes) throw new Error(IMPORT_TOO_LARGE);
  const bytes = await document.bytes();
  if (bytes.length > maxBytes) throw new Error(IMPORT_TOO_LARGE);
  return bytes;
}
