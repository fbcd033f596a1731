import { ReceiptUnavailableError } from '../../backup/ReceiptUnavailableError';
import type { ReceiptFetcher } from '../../backup/writeBackup';
import type { CloudSettings } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import type { DataKey, VaultHeader } from '../../vault/keys';
import { cloudStorage, type GoogleTokenSource } from './cloudStorage';
import { cloudReceiptFetcher } from './receipts';

/** Gives the receipts that the vault knows from other devices alone, from where it is synchronised. */
export function syncReceiptFetcher(
  settings: CloudSettings,
  header: VaultHeader,
  dataKey: DataKey,
  token: GoogleTokenSource | undefined,
  signal?: AbortSignal,
): ReceiptFetcher {
  let fetcher: ReceiptFetcher | undefined;
  return async (ref) => {
    if (!settings.sync) {
      throw new ReceiptUnavailableError(text('This receipt is stored in the cloud. Turn sync on to download it.'));
    }
    fetcher ??= cloudReceiptFetcher(cloudStorage(settings, settings.sync.provider, token), header, dataKey, { signal });
    return fetcher(ref);
  };
}
