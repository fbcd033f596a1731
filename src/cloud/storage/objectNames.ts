/** What the objects in the cloud are called. Each removal looks at the name first, so that no other kind is lost. */
import { text } from '../../localization/translate';

const BACKUP_NAME = /^quonda-vault-[\w-]+\.quonda$/;
const SYNC_NAME = /^quonda-sync-[\w-]+\.quonda$/;
const RECEIPT_NAME = /^quonda-receipt-[\w-]+\.quonda$/;

export function isBackupName(name: string): boolean {
  return BACKUP_NAME.test(name);
}

export function assertBackupName(name: string): void {
  if (!isBackupName(name)) throw new Error(text('Only backup versions can be removed this way.'));
}

export function assertSyncName(name: string): void {
  if (!SYNC_NAME.test(name)) throw new Error(text('Only sync revisions can be removed this way.'));
}

export function assertReceiptName(name: string): void {
  if (!RECEIPT_NAME.test(name)) throw new Error(text('Only receipt objects can be removed this way.'));
}
