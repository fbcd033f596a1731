import type { VaultSnapshot, Wallet } from '../types';

/** Every wallet of the vault. A snapshot without a list is a vault of one. */
export function snapshotWallets(snapshot: Pick<VaultSnapshot, 'wallet' | 'wallets'>): readonly Wallet[] {
  return snapshot.wallets ?? [snapshot.wallet];
}
