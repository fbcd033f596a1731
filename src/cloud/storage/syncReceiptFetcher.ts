import { ReceiptUnavailableError } from '../../backup/ReceiptUnavailableError';
import type { ReceiptFetcher } from '../../backup/writeBackup';
import type { CloudSettings } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import type { DataKey, VaultHeader } from '../../vault/keys';
import { isRefusedAccount } from './cloudErrors';
import { cloudStorage, type GoogleTokenSource } from './cloudStorage';
import { offersGoogle } from './connectGoogle';
import { supportsICloud } from './icloudFiles';
import { cloudReceiptFetcher } from './receipts';

/**
 * Gives the receipts that the vault knows from other devices alone, from where it is synchronised. An account that lets
 * nobody in may do so for good, so it must not keep its owner from anything; after a new sign-in it gives them again.
 */
export function syncReceiptFetcher(
  settings: CloudSettings,
  header: VaultHeader,
  dataKey: DataKey,
  token: GoogleTokenSource | undefined,
  signal?: AbortSignal,
): ReceiptFetcher {
  let fetcher: ReceiptFetcher | undefined;
  return async (ref) => {
    const { sync } = settings;
    if (!sync) {
      const message = text('This receipt is stored in the cloud. Turn sync on to download it.');
      // Where there is no cloud, that is no way: backups have to count without it.
      throw new ReceiptUnavailableError(message, offersGoogle() || supportsICloud ? 'sync' : undefined);
    }
    try {
      fetcher ??= cloudReceiptFetcher(cloudStorage(settings, sync.provider, token), header, dataKey, { signal });
      return await fetcher(ref);
    } catch (cause) {
      throw isRefusedAccount(cause) ? new ReceiptUnavailableError(cause.message, 'google', { cause }) : cause;
    }
  };
}
