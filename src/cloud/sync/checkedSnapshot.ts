import { requireReviewedPrecision } from '../../ledger/precisionReview';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite, canonicalWallet } from '../../ledger/snapshot/canonical';
import { countAdded } from '../../ledger/snapshot/judgeBeginning';
import { judgeLargeChange } from '../../ledger/snapshot/judgeLargeChange';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { giveTurn } from '../../platform/pacer';

/**
 * What other devices have brought, as a vault may hold it. What it did not have in common with the earlier snapshot is
 * judged in turns, because that can be all of it.
 */
export async function checkedSnapshot(snapshot: VaultSnapshot, earlier?: VaultSnapshot): Promise<VaultSnapshot> {
  requireReviewedPrecision(snapshot); // what follows would take the standard decimals
  const known = earlier ? snapshotWallets(earlier) : [];
  const wallets: Wallet[] = [];
  for (const wallet of snapshotWallets(snapshot)) {
    const earlierWallet = findWallet(known, wallet.settings.walletId);
    await judgeLargeChange(earlierWallet, wallet);
    if (countAdded(earlierWallet, wallet) > STEP) await completeInTurns(wallet);
    wallets.push(canonicalWallet(wallet));
  }
  const wallet = findWallet(wallets, snapshot.wallet.settings.walletId) ?? snapshot.wallet;
  const canonical = canonicalSnapshotForWrite({ ...snapshot, wallets, wallet });
  await giveTurn();
  assertSnapshotAdmissible(canonical);
  return canonical;
}

/** How many entries are completed in one turn. */
const STEP = 5000;

/** What is complete about the first entries is remembered when more of them follow. */
async function completeInTurns(wallet: Wallet): Promise<void> {
  for (let count = STEP; count < wallet.transactions.length; count += STEP) {
    canonicalWallet({ ...wallet, transactions: wallet.transactions.slice(0, count) });
    await giveTurn();
  }
}
