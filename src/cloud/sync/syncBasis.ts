import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { normalizeProfile } from '../../ledger/snapshot/consistency';
import type { Transaction, VaultSnapshot } from '../../ledger/types';
import { snapshotWallets } from '../../ledger/wallets';
import { createPacer } from '../../platform/pacer';
import { transactionsByReceiptIdentity } from '../../vault/files/receiptObjects';
import { type SyncUnitKey, type SyncValue, walletUnits } from '../../vault/syncUnits';
import { sharedWallet } from './sharedForm';
import { stableSyncValue } from './stableValue';

/**
 * A digest of everything that devices share of a vault, to tell on one device whether it has changed. Works in turns,
 * because it covers the whole vault.
 */
export async function syncBasis(snapshot: VaultSnapshot): Promise<string> {
  const units = new Map<SyncUnitKey, SyncValue>([['p', normalizeProfile(snapshot.profile)]]);
  for (const wallet of snapshotWallets(snapshot)) {
    for (const [key, value] of walletUnits(sharedWallet(wallet))) units.set(key, value);
  }
  const digest = sha256.create();
  const pace = createPacer();
  for (const key of [...units.keys()].sort()) {
    const value = units.get(key) as SyncValue;
    const [unit] = 'receipts' in value ? transactionsByReceiptIdentity([value as Transaction]) : [value];
    digest.update(utf8ToBytes(`${JSON.stringify(key)}${stableSyncValue(unit)}`));
    await pace();
  }
  return bytesToHex(digest.digest());
}
