import type { VaultSnapshot, Wallet } from '../ledger/types';
import { normalizeWalletState } from '../ledger/wallet/create';
import { findWallet } from '../ledger/wallets';

/** The wallets of a loaded or restored snapshot in today's shape, the active one last. */
export function openSnapshot(snapshot: VaultSnapshot): { wallet: Wallet; wallets: readonly Wallet[] } {
  const stored = snapshot.wallets?.length ? snapshot.wallets : [snapshot.wallet];
  const wallets = stored.map(normalizeWalletState);
  const wallet =
    findWallet(wallets, snapshot.activeWalletId) ??
    findWallet(wallets, snapshot.wallet.settings.walletId) ??
    (wallets[0] as Wallet);
  return { wallet, wallets: activeLast(wallets, wallet) };
}

export function activeLast(wallets: readonly Wallet[], active: Wallet): readonly Wallet[] {
  return [...wallets.filter(({ settings }) => settings.walletId !== active.settings.walletId), active];
}
