import { text } from '../localization/translate';
import { NoPassphrasesError } from '../platform/argon2Contract';
import { CombinedError } from '../platform/combinedError';
import { MissingFileError } from '../platform/missingFile';

/** Why a backup cannot be read, as the sentence that the person will read. */
export class BackupError extends Error {
  override readonly name = 'BackupError';
}

/** Of a file that the reader refuses before it looks into it. */
export const IMPORT_TOO_LARGE = 'The selected file exceeds the supported import size.';
const TOO_LARGE = /supported import size|too large|size limit|larger than Quonda supports/;

/** What to show for any failure to read or unlock a backup. What does not say why is mostly a wrong secret. */
export function backupReadError(failure: unknown): string {
  return (
    reasonOf(failure) ??
    text(
      'Could not unlock this backup. Check its original passphrase or recovery phrase. If those are correct, the file may be damaged. Try again or choose another file.',
    )
  );
}

/**
 * The same for a file that was only chosen. The reader says itself what is wrong with the contents, so that any other
 * failure is one to get at them: the file is still in the cloud, or was taken away.
 */
export function backupFileError(failure: unknown): string {
  return (
    reasonOf(failure) ??
    text('This file could not be read. Check that it is still there and fully downloaded, then try again.')
  );
}

/** A failure that says itself what is wrong keeps its words, also when it comes by here again. */
function reasonOf(failure: unknown): string | undefined {
  const tellsWhy = [BackupError, CombinedError, MissingFileError, NoPassphrasesError];
  if (tellsWhy.some((known) => failure instanceof known)) return (failure as Error).message;
  const isTooLarge = failure instanceof Error && TOO_LARGE.test(failure.message);
  return isTooLarge ? text('This backup exceeds the supported file size. Choose a smaller backup.') : undefined;
}

export function damagedBackup(cause?: unknown): BackupError {
  return new BackupError(text('This backup is incomplete or damaged.'), { cause });
}

export function unsupportedBackup(): BackupError {
  return new BackupError(text('This is not a supported Quonda backup.'));
}
