import { assertWalletReportingRange } from '../ledger/balances';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from '../ledger/snapshot/canonical';
import {
  assertActiveWalletConsistency,
  normalizeProfile,
  repairSnapshotStatuses,
} from '../ledger/snapshot/consistency';
import { snapshotWallets } from '../ledger/snapshot/snapshotWallets';
import type { VaultSnapshot } from '../ledger/types';

/** The form in which a snapshot is stored. Fails for one that is invalid or would not fit into a backup. */
export function snapshotForStore(snapshot: VaultSnapshot): VaultSnapshot {
  const canonical = canonicalSnapshotForWrite(snapshot);
  assertSnapshotAdmissible(canonical);
  return canonical;
}

/** A stored snapshot as the app may use it. Fails when its wallets contradict each other or exceed the money range. */
export function checkSnapshotTotals(snapshot: VaultSnapshot): VaultSnapshot {
  assertActiveWalletConsistency(snapshot);
  for (const wallet of snapshotWallets(snapshot)) assertWalletReportingRange(wallet);
  assertWalletReportingRange(snapshot.wallet);
  return repairSnapshotStatuses({ ...snapshot, profile: normalizeProfile(snapshot.profile) });
}
