import { providerBackupFreshness } from '../../backup/coverage/coverage';
import type { ProviderBackupReceipt } from '../../ledger/cloudTypes';
import { formatUiDate } from '../../localization/formatDates';
import { tr } from '../../localization/translate';

/** When the vault was last backed up to a provider, and whether that still holds what the vault does. */
export function lastBackupLines(
  receipt: ProviderBackupReceipt | undefined,
  basis: string,
  account: string | undefined,
): readonly string[] {
  if (!receipt) return [tr('Never backed up to this provider')];
  const time = momentText(receipt.lastBackedUpAt);
  const upload = isOfOtherAccount(receipt, account) ? tr('Previous account upload') : tr('Last upload confirmed');
  return [`${upload} ${time}`, freshnessLine(receipt, basis, account)];
}

function freshnessLine(receipt: ProviderBackupReceipt, basis: string, account: string | undefined): string {
  switch (providerBackupFreshness(basis, receipt, account)) {
    case 'current':
      return tr('No changes since this backup.');
    case 'changed':
      return tr('Changes are waiting for a new backup.');
    default:
      return tr('Check saved versions before relying on this backup.');
  }
}

/** Texts of another kind are no accounts that could be compared. */
function isOfOtherAccount({ accountSubject }: ProviderBackupReceipt, account: string | undefined): boolean {
  if (!accountSubject || !account) return false;
  return accountSubject !== account && accountSubject.startsWith('drive:') === account.startsWith('drive:');
}

export function momentText(moment: string): string {
  return formatUiDate(moment, { dateStyle: 'medium', timeStyle: 'short' });
}

/** When a listed object was sent. */
export function uploadTime({ modifiedTime }: { readonly modifiedTime?: string }): string {
  return modifiedTime ? momentText(modifiedTime) : tr('Upload date unavailable');
}
