/** Where a finished backup goes: into a place that the person chooses, or to another app. */
import { tr } from '../localization/translate';
import { chooseDestination } from '../platform/saveFile';
import type { SaveResult } from '../platform/saveFileContract';
import { shareFile } from '../platform/shareFile';
import { BACKUP_ENDING, BACKUP_MIME_TYPE, newBackupFileName } from './fileIdentity';

/** Writes the file to the chosen place. `assertCurrent` throws once nobody wants it any more; then no file stays. */
export type BackupFileWriter = (bytes: Uint8Array, assertCurrent: () => void) => Promise<SaveResult>;

/** Asks for the place before anything is captured. A cancelled choice fails: see `isFilePickerCancellation`. */
export async function prepareBackupSave(): Promise<BackupFileWriter> {
  const write = await chooseDestination({
    name: newBackupFileName(),
    type: BACKUP_MIME_TYPE,
    ending: BACKUP_ENDING,
    description: tr('Encrypted Quonda backup'),
  });
  return async (bytes, assertCurrent) => {
    assertCurrent();
    return write(bytes, assertCurrent);
  };
}

interface ShareBackupOptions {
  /** Otherwise the file is saved. */
  readonly share: boolean;
  readonly assertCurrent?: () => void;
}

export async function shareBackup(
  bytes: Uint8Array,
  { share, assertCurrent = () => undefined }: ShareBackupOptions,
): Promise<void> {
  assertCurrent();
  if (!share) {
    const write = await prepareBackupSave();
    await write(bytes, assertCurrent);
    return;
  }
  const title = tr('Share encrypted wallet copy');
  await shareFile({ name: newBackupFileName(), type: BACKUP_MIME_TYPE, bytes, title }, assertCurrent);
}
