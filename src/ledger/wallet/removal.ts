/** The removal of a wallet that others may point at. */
import { assertTransferIntegrity } from '../snapshot/consistency';
import type { Wallet } from '../types';
import { requireWallet } from '../wallets';
import { detachTransfers } from './detachTransfers';

export interface WalletRemovalPreview {
  readonly walletId: string;
  /** The wallets as the person saw them; the removal is refused when anything moved since. */
  readonly basis: string;
  readonly walletName: string;
  readonly entries: number;
  readonly linkedEntries: number;
}

export function previewWalletRemoval(wallets: readonly Wallet[], walletId: string): WalletRemovalPreview {
  const { settings, transactions } = requireWallet(wallets, walletId);
  const linkedEntries = wallets.reduce(
    (count, wallet) => count + wallet.transactions.filter((entry) => entry.linkedWalletId === walletId).length,
    0,
  );
  const basis = JSON.stringify(wallets);
  return { walletId, basis, walletName: settings.walletName, entries: transactions.length, linkedEntries };
}

export function removeReviewedWallet(
  wallets: readonly Wallet[],
  preview: WalletRemovalPreview,
  confirmed: boolean,
): Wallet[] {
  if (!confirmed || JSON.stringify(wallets) !== preview.basis) {
    throw new Error('The wallets changed. Review the deletion again.');
  }
  if (wallets.length < 2) throw new Error('Use Delete all wallets on this device to remove the last wallet.');
  const removed = requireWallet(wallets, preview.walletId);
  const groups = new Set(removed.transactions.map(({ transferGroupId }) => transferGroupId).filter(Boolean));
  const now = new Date().toISOString();
  const remaining = wallets
    .filter((wallet) => wallet !== removed)
    .map((wallet) => detachTransfers(wallet, ({ transferGroupId }) => groups.has(transferGroupId), now));
  assertTransferIntegrity(remaining);
  return remaining;
}
