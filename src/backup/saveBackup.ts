/** Where a finished backup goes: into a place that the person chooses, or to another app. */
import { tr } from '../localization/translate';
import { chooseDestination } from '../platform/saveFile';
import type { FileWriter } from '../platform/saveFileContract';
import { shareFile } from '../platform/shareFile';
import { BACKUP_ENDING, BACKUP_MIME_TYPE, newBackupFileName } from './fileIdentity';

export type BackupFileWriter = FileWriter;

/** Asks for the place before anything is captured. A cancelled choice fails: see `isFilePickerCancellation`. */
export async function prepareBackupSave(): Promise<BackupFileWriter> {
  const write = await chooseDestination({
    name: newBackupFileName(),
    type: BACKUP_MIME_TYPE,
    ending: BACKUP_ENDING,
    description: tr('Encrypted Quonda backup'),
  });
  const whileWanted = async (bytes: Uint8Array | Promise<Uint8Array>, assertCurrent: () => void) => {
    const content = await bytes;
    assertCurrent();
    return content;
  };
  return (bytes, assertCurrent) => write(whileWanted(bytes, assertCurrent), assertCurrent);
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
