import { webVaultLease } from './browser/tabLease';

/** Makes this page the only one that uses the vault, or fails with a `WebVaultAccessError`. */
export const acquireTab = (): Promise<void> => webVaultLease.acquire();
