import type { CloudProvider, ProviderBackupReceipt } from '../../ledger/cloudTypes';
import { StorageFullError } from '../../platform/storageFull';
import { listStorageBackups } from '../storage/backupFiles';
import type { CloudStorage } from '../storage/storageTypes';
import { automaticBackupsDue, isWithinInterval } from './automaticBackupsDue';
import type { CloudBackupContext } from './backupToCloud';
import { isVersionWhole } from './isVersionWhole';
import { providerReceipt } from './providerReceipt';
import { openSentBackups, type SentBackupsNote } from './sentBackups';

interface Moment {
  /** Of the vault as it is. */
  readonly basis: string;
  readonly supportsICloud: boolean;
  readonly now?: number;
}

/**
 * Whether the provider's last backup is too old, or gone. An account without room gets no other for a day, and its
 * failure is told again.
 */
export async function isAutomaticBackupDue(
  context: CloudBackupContext,
  provider: CloudProvider,
  { basis, supportsICloud, now = Date.now() }: Moment,
  signal: AbortSignal,
): Promise<boolean> {
  const vault = context.openVault();
  if (!vault || !basis) return false;
  const { cloud } = vault.wallet.settings;
  if (!cloud[provider] || (provider === 'icloud' && !supportsICloud)) return false;
  const storage = context.cloudStorage(cloud, provider);
  const sent = await openSentBackups(context.notes, vault, storage);
  const receipt = providerReceipt(cloud, provider);
  const due =
    automaticBackupsDue(cloud, basis, now, supportsICloud).includes(provider) ||
    (await isLost(storage, vault.header.vaultId, receipt, sent, now, signal));
  if (due && isWithinInterval(sent.get().fullAt, now)) throw new StorageFullError(provider);
  return due;
}

/** Looks once a day whether the version that the vault counts on is still there: another device can have removed it. */
async function isLost(
  storage: CloudStorage,
  vaultId: string,
  receipt: ProviderBackupReceipt | undefined,
  sent: SentBackupsNote,
  now: number,
  signal: AbortSignal,
): Promise<boolean> {
  const { seenAt, missingReceipts } = sent.get();
  if (isWithinInterval(receipt?.lastBackedUpAt, now) || isWithinInterval(seenAt, now)) return false;
  const versions = await listStorageBackups(storage, vaultId, { signal });
  const version = versions.find(({ id }) => id === receipt?.remoteFileId);
  if (!version || !(await isVersionWhole(storage, vaultId, version, missingReceipts, { signal }))) return true;
  await sent.change({ seenAt: new Date(now).toISOString() });
  return false;
}
