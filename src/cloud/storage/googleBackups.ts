/** Backup versions in Google Drive, for whoever has a token and no storage. */
import type { ProviderBackupReceipt } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import { secureRandomUUID } from '../../platform/crypto';
import { BackupGoneError, listStorageBackups } from './backupFiles';
import { createDriveFile, deleteGoogleBackupFile, downloadGoogleBackupFile, listDriveFiles } from './googleDrive';
import type { CloudFile, CloudRequestOptions } from './storageTypes';

/** Every version of every vault in the account, the newest first. */
export function listAllGoogleBackups(token: string, options: CloudRequestOptions = {}): Promise<readonly CloudFile[]> {
  return listStorageBackups(driveOf(token), undefined, options);
}

export function listGoogleBackups(
  token: string,
  vaultId: string,
  options: CloudRequestOptions = {},
): Promise<readonly CloudFile[]> {
  return listStorageBackups(driveOf(token), vaultId, options);
}

/** Gives the vault's newest version. */
export async function downloadGoogleBackup(token: string, vaultId: string, options: CloudRequestOptions = {}) {
  const [file] = await listGoogleBackups(token, vaultId, options);
  if (!file) throw new Error(text('No encrypted Google Drive backup exists for this vault.'));
  return { file, bytes: await downloadGoogleBackupFile(token, file, options) };
}

export async function uploadGoogleBackup(
  token: string,
  vaultId: string,
  bytes: Uint8Array,
  options: CloudRequestOptions = {},
): Promise<Omit<ProviderBackupReceipt, 'basis' | 'capturedAt'>> {
  const name = `quonda-vault-${vaultId}-backup-${secureRandomUUID()}.quonda`;
  const created = await createDriveFile(token, name, bytes, undefined, options);
  if (!created) {
    throw new Error(
      text('Google did not confirm the backup file. Reload backup versions to check whether it was saved.'),
    );
  }
  return {
    provider: 'google-drive',
    lastBackedUpAt: new Date().toISOString(),
    remoteFileId: created.id,
    ...(created.modifiedTime && { remoteModifiedAt: created.modifiedTime }),
  };
}

/** Removes a version that is still listed. Whether a newer one remains is for the caller to know. */
export async function deleteGoogleBackup(
  token: string,
  file: Pick<CloudFile, 'id' | 'name'>,
  options: CloudRequestOptions = {},
): Promise<void> {
  const listed = await listAllGoogleBackups(token, options);
  if (!listed.some(({ id, name }) => id === file.id && name === file.name)) throw new BackupGoneError();
  await deleteGoogleBackupFile(token, file, options);
}

function driveOf(token: string) {
  return { list: (prefix: string, options: CloudRequestOptions) => listDriveFiles(token, prefix, options) };
}
