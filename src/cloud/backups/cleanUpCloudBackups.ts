import type { VaultHeader } from '../../vault/keys';
import {
  BackupGoneError,
  listStorageBackups,
  RETENTION_REMOVALS_PER_RUN,
  retentionCandidates,
} from '../storage/backupFiles';
import { collectReceipts } from '../storage/collectReceipts';
import type { CloudFile, CloudRequestOptions, CloudStorage } from '../storage/storageTypes';

interface CleanUp {
  readonly header: VaultHeader;
  /** The version that has just been recorded. */
  readonly version: CloudFile;
  /** The names of all versions that this device has sent. */
  readonly ownNames: readonly string[];
  /** How many versions to keep, or the standard schedule. */
  readonly keep: number | undefined;
}

/** Removes the versions that nobody needs any more, and then the receipts that only those had. */
export async function cleanUpCloudBackups(
  storage: CloudStorage,
  { header: { vaultId }, version, ownNames, keep }: CleanUp,
  options: CloudRequestOptions,
): Promise<void> {
  try {
    const versions = await listStorageBackups(storage, vaultId, options);
    // Another device may have no other backup than its latest, and still count on it.
    const foreign = versions.find(({ name }) => !ownNames.includes(name));
    const removed = retentionCandidates(versions, keep)
      .filter(({ id }) => id !== version.id && id !== foreign?.id)
      .slice(0, RETENTION_REMOVALS_PER_RUN);
    for (const old of removed) await removeVersion(storage, old, options);
    if (removed.length > 0) await collectReceipts(storage, vaultId, undefined, { ...options, uploaded: version });
  } catch (cause) {
    throw new Error(
      'The backup completed, but old versions could not be removed. Refresh versions before retrying cleanup.',
      { cause },
    );
  }
}

async function removeVersion(storage: CloudStorage, version: CloudFile, options: CloudRequestOptions): Promise<void> {
  try {
    await storage.removeBackup(version, options);
  } catch (error) {
    if (!(error instanceof BackupGoneError)) throw error; // another device was faster
  }
}
