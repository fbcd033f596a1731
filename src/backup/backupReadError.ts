import { text } from '../localization/translate';
import { CombinedError } from '../platform/combinedError';
import { MissingFileError } from '../platform/missingFile';

/** Why a backup cannot be read, as the sentence that the person will read. */
export class BackupError extends Error {
  override readonly name = 'BackupError';
}

/** Of a file that the reader refuses before it looks into it. */
export const IMPORT_TOO_LARGE = 'The selected file exceeds the supported import size.';
const TOO_LARGE = /supported import size|too large|size limit|larger than Quonda supports/;

/**
 * What to show for any failure to read or unlock a backup. A failure that says itself what is wrong keeps its words,
 * also when it comes by here again; what is left is mostly a wrong secret.
 */
export function backupReadError(failure: unknown): string {
  const tellsWhy = [BackupError, CombinedError, MissingFileError].some((known) => failure instanceof known);
  if (tellsWhy) return (failure as Error).message;
  if (failure instanceof Error && TOO_LARGE.test(failure.message)) {
    return text('This backup exceeds the supported file size. Choose a smaller backup.');
  }
  return text(
    'Could not unlock this backup. Check its original passphrase or recovery phrase. If those are correct, the file may be damaged. Try again or choose another file.',
  );
}

export function damagedBackup(cause?: unknown): BackupError {
  return new BackupError(text('This backup is incomplete or damaged.'), { cause });
}

export function unsupportedBackup(): BackupError {
  return new BackupError(text('This is not a supported Quonda backup.'));
}
