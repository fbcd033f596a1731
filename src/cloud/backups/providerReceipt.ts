import type { CloudProvider, CloudSettings, ProviderBackupReceipt } from '../../ledger/cloudTypes';

const RECEIPT_KEYS = { google: 'googleDrive', icloud: 'icloudBackup' } as const satisfies Record<CloudProvider, string>;

/** The note on the last confirmed backup at a provider. */
export function providerReceipt(cloud: CloudSettings, provider: CloudProvider): ProviderBackupReceipt | undefined {
  return cloud[RECEIPT_KEYS[provider]];
}
