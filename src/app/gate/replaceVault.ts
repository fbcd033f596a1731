import type { VaultSnapshot } from '../../ledger/types';
import { replaceVaultHeader, savePendingVaultReplacement } from '../../vault/deviceItems';
import type { VaultHeader, VaultKeys } from '../../vault/keys';
import { markReplacement } from '../../vault/replacementMarker';
import { vaultRepository } from '../../vault/repository';
import { replaceVaultPair } from '../../vault/security/pairReplacement';

/**
 * Writes a vault and the header that opens it in the place of the ones on this device. An app that stops half way
 * starts again with the old pair.
 */
export function replaceVault(
  oldHeader: VaultHeader,
  { header, dataKey }: Pick<VaultKeys, 'header' | 'dataKey'>,
  snapshot: VaultSnapshot,
): Promise<void> {
  return replaceVaultPair({
    mark: () => markReplacement(oldHeader, header),
    replaceDatabase: () => vaultRepository.replace(dataKey, header, snapshot),
    replaceHeader: () => replaceVaultHeader(header),
    clearMarker: () => savePendingVaultReplacement(undefined),
    rollbackDatabase: () => vaultRepository.rollbackReplacement(),
    rollbackHeader: () => replaceVaultHeader(oldHeader),
  });
}
