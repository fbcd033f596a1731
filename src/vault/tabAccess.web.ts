import { takeEntriesAhead } from './browser/sealedEntries';
import { webVaultLease } from './browser/tabLease';

/** Makes this page the only one that uses the vault, or fails with a `WebVaultAccessError`. */
export async function acquireTab(): Promise<void> {
  if (!webVaultLease.held) takeEntriesAhead(); // another page may have changed them since they were read
  await webVaultLease.acquire();
}
