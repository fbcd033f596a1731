/** What makes a file a backup file: its name, its type, and the addresses that the app is opened with. */
import { text } from '../localization/translate';
import { secureRandomUUID } from '../platform/crypto';

export const BACKUP_MIME_TYPE = 'application/vnd.quonda.backup+json';
export const BACKUP_ENDING = '.quonda';
/** For a file whose own name says less. */
export const UNNAMED_BACKUP = text('Quonda backup');

const HAS_ENDING = /\.quonda$/i;
const FILE_ADDRESS = /^file:\/\/[^/]*\/[^?#]*$/;

/** What a picker offers. Android knows a file's type only if some app has told it. */
export function backupPickerTypes(system: string): readonly string[] {
  if (system === 'ios') return [BACKUP_MIME_TYPE];
  if (system === 'android') return [BACKUP_MIME_TYPE, 'application/octet-stream', 'application/json'];
  return [BACKUP_ENDING, BACKUP_MIME_TYPE];
}

/** Whether the app was opened with a backup. Android's addresses tell nothing, so there the content decides. */
export function isOpenedBackupUrl(url: string, system: string): boolean {
  if (system === 'android' && url.startsWith('content://')) return true;
  return (system === 'android' || system === 'ios') && FILE_ADDRESS.test(url) && HAS_ENDING.test(url);
}

/** The file's own name, if it is one of a backup. */
export function openedBackupName(url: string, name?: string): string {
  try {
    const decoded = decodeURIComponent(name ?? /\/([^/?#]*)$/.exec(url)?.[1] ?? '');
    return HAS_ENDING.test(decoded) ? decoded : UNNAMED_BACKUP;
  } catch {
    return UNNAMED_BACKUP; // a name with a percent sign of its own
  }
}

/** The date is that of the world's clock, not of the person's. */
export function newBackupFileName(now = new Date()): string {
  return `quonda-backup-${now.toISOString().slice(0, 10)}-${secureRandomUUID()}${BACKUP_ENDING}`;
}
