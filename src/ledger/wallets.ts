import type { WalletChange } from './requests';
import type { VaultSnapshot, Wallet } from './types';

/** Every wallet of the vault. A snapshot without a list is a vault of one. */
export function snapshotWallets(snapshot: Pick<VaultSnapshot, 'wallet' | 'wallets'>): readonly Wallet[] {
  return snapshot.wallets ?? [snapshot.wallet];
}

export function findWallet(wallets: readonly Wallet[], id: string | undefined): Wallet | undefined {
  return wallets.find(({ settings }) => settings.walletId === id);
}

export function requireWallet(wallets: readonly Wallet[], id: string | undefined): Wallet {
  const wallet = findWallet(wallets, id);
  if (!wallet) throw new Error('This wallet is no longer available.');
  return wallet;
}

/** The list with these wallets in place of those that have their ids. */
export function replaceWallets(wallets: readonly Wallet[], ...changed: readonly Wallet[]): readonly Wallet[] {
  return wallets.map((wallet) => findWallet(changed, wallet.settings.walletId) ?? wallet);
}

/** What an updater gives back with a new list: the wallet that it was given, as it stands there. */
export function changeOfWallets(target: Wallet, wallets: readonly Wallet[]): WalletChange {
  return { wallet: findWallet(wallets, target.settings.walletId) ?? target, wallets };
}
