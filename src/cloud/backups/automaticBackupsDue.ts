import { providerBackupFreshness } from '../../backup/coverage/coverage';
import type { CloudProvider, CloudSettings, ProviderBackupReceipt } from '../../ledger/cloudTypes';

export const AUTOMATIC_BACKUP_INTERVAL = 86_400_000;

/** They are on as soon as a provider is connected, until somebody turns them off. */
export function automaticBackupsEnabled({ automaticBackups }: CloudSettings): boolean {
  return automaticBackups !== false;
}

/** The providers whose last backup is of another account, or older than a day and not of what the vault holds now. */
export function automaticBackupsDue(
  cloud: CloudSettings,
  basis: string,
  now: number,
  supportsICloud: boolean,
): readonly CloudProvider[] {
  if (!automaticBackupsEnabled(cloud) || !basis) return [];
  const isDue = (account: string | undefined, receipt: ProviderBackupReceipt | undefined) =>
    account !== undefined &&
    (receipt?.accountSubject !== account ||
      (!isWithinInterval(receipt.lastBackedUpAt, now) && providerBackupFreshness(basis, receipt) !== 'current'));
  return [
    ...(supportsICloud && isDue(cloud.icloud?.account, cloud.icloudBackup) ? (['icloud'] as const) : []),
    ...(isDue(cloud.google?.subject, cloud.googleDrive) ? (['google'] as const) : []),
  ];
}

/** A time that lies ahead was written by a wrong clock, and would put off the next backup until then. */
export function isWithinInterval(time: string | undefined, now: number): boolean {
  const age = now - Date.parse(time ?? '');
  return age >= 0 && age <= AUTOMATIC_BACKUP_INTERVAL;
}
