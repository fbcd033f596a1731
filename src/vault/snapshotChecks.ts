import { assertWalletReportingRange } from '../ledger/balances';
import { deletionName } from '../ledger/deletionName';
import { mapRecords } from '../ledger/mapRecords';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from '../ledger/snapshot/canonical';
import {
  assertActiveWalletConsistency,
  normalizeProfile,
  repairSnapshotStatuses,
} from '../ledger/snapshot/consistency';
import type { Tombstone, VaultSnapshot, Wallet } from '../ledger/types';
import { findWallet, snapshotWallets } from '../ledger/wallets';

/** The form in which a snapshot is stored. Fails for one that is invalid or would not fit into a backup. */
export function snapshotForStore(snapshot: VaultSnapshot): VaultSnapshot {
  const canonical = canonicalSnapshotForWrite(snapshot);
  assertSnapshotAdmissible(canonical);
  return withDistinctDeletions(canonical);
}

/** A synchronised wallet may hold two records of one deletion. The one of the highest revision counts. */
function withDistinctDeletions(snapshot: VaultSnapshot): VaultSnapshot {
  const stored = snapshotWallets(snapshot);
  const wallets = mapRecords(stored, distinctDeletions);
  const wallet = findWallet(wallets, snapshot.wallet.settings.walletId);
  if (!wallet || wallets === stored) return snapshot;
  return { ...snapshot, wallet, ...(snapshot.wallets && { wallets }) };
}

/** Lists without a repeated deletion, so that a save looks through a long one only once. */
const distinctLists = new WeakSet<readonly Tombstone[]>();

function distinctDeletions(wallet: Wallet): Wallet {
  const { tombstones } = wallet;
  if (distinctLists.has(tombstones)) return wallet;
  const latest = new Map<string, Tombstone>();
  for (const deletion of tombstones) {
    const key = deletionName(deletion);
    const known = latest.get(key);
    if (!known || known.revision < deletion.revision) latest.set(key, deletion);
  }
  const distinct = latest.size === tombstones.length ? tombstones : [...latest.values()];
  distinctLists.add(distinct);
  return distinct === tombstones ? wallet : { ...wallet, tombstones: distinct };
}

/** A stored snapshot as the app may use it. Fails when its wallets contradict each other or exceed the money range. */
export function checkSnapshotTotals(snapshot: VaultSnapshot): VaultSnapshot {
  assertActiveWalletConsistency(snapshot);
  for (const wallet of snapshotWallets(snapshot)) assertWalletReportingRange(wallet);
  assertWalletReportingRange(snapshot.wallet);
  return repairSnapshotStatuses({ ...snapshot, profile: normalizeProfile(snapshot.profile) });
}
