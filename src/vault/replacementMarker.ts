import { savePendingVaultReplacement } from './deviceItems';
import type { VaultHeader } from './keys';
import { vaultRepository } from './repository';

/**
 * Begins the replacement of the vault and its header. From here on a start of the app brings the old pair back, until
 * the marker is removed. What an earlier replacement left behind goes first, and while it cannot be removed nothing
 * begins: a rollback would otherwise bring back a vault that the old header does not open.
 */
export async function markReplacement(
  oldHeader: VaultHeader,
  newHeader: VaultHeader,
  now = new Date().toISOString(),
): Promise<void> {
  await vaultRepository.finalizeReplacement();
  await savePendingVaultReplacement({ oldHeader, newHeader, startedAt: now });
}
