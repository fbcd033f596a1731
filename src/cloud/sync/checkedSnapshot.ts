import { assertSnapshotAdmissible, canonicalSnapshotForWrite, canonicalWallet } from '../../ledger/snapshot/canonical';
import { judgeLargeChange } from '../../ledger/snapshot/judgeLargeChange';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { giveTurn } from '../../platform/pacer';

/** What other devices have brought, as a vault may hold it. Judged in turns, because it can be all of a vault. */
export async function checkedSnapshot(snapshot: VaultSnapshot, earlier: VaultSnapshot): Promise<VaultSnapshot> {
  const wallets: Wallet[] = [];
  for (const wallet of snapshotWallets(snapshot)) {
    await judgeLargeChange(findWallet(snapshotWallets(earlier), wallet.settings.walletId), wallet);
    wallets.push(canonicalWallet(wallet));
    await giveTurn();
  }
  const wallet = findWallet(wallets, snapshot.wallet.settings.walletId) ?? snapshot.wallet;
  const canonical = canonicalSnapshotForWrite({ ...snapshot, wallets, wallet });
  await giveTurn();
  assertSnapshotAdmissible(canonical);
  return canonical;
}
