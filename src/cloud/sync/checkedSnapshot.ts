import { assertSnapshotAdmissible, canonicalSnapshotForWrite, canonicalWallet } from '../../ledger/snapshot/canonical';
import { judgeLargeChange } from '../../ledger/snapshot/judgeLargeChange';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { giveTurn } from '../../platform/pacer';

/**
 * What other devices have brought, as a vault may hold it. What it did not have in common with the earlier snapshot is
 * judged in turns, because that can be all of it.
 */
export async function checkedSnapshot(snapshot: VaultSnapshot, earlier?: VaultSnapshot): Promise<VaultSnapshot> {
  const known = earlier ? snapshotWallets(earlier) : [];
  const wallets: Wallet[] = [];
  for (const wallet of snapshotWallets(snapshot)) {
    await judgeLargeChange(findWallet(known, wallet.settings.walletId), wallet);
    wallets.push(canonicalWallet(wallet));
    await giveTurn();
  }
  const wallet = findWallet(wallets, snapshot.wallet.settings.walletId) ?? snapshot.wallet;
  const canonical = canonicalSnapshotForWrite({ ...snapshot, wallets, wallet });
  await giveTurn();
  assertSnapshotAdmissible(canonical);
  return canonical;
}
