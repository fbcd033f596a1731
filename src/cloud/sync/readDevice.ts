/** This device's own content, cut into units, and how it differs from the state that was agreed. */
import { canonicalWallet } from '../../ledger/snapshot/canonical';
import type { VaultSnapshot } from '../../ledger/types';
import { findWallet, snapshotWallets } from '../../ledger/wallets';
import { createPacer } from '../../platform/pacer';
import { type ReceiptData, referenceReceipts } from '../../vault/files/receiptObjects';
import { type SyncUnitKey, type SyncValue, syncPrints, walletUnits } from '../../vault/syncUnits';
import { SyncContent, type UnitChanges } from './SyncContent';
import { sharedWallet } from './sharedForm';
import type { SyncPrints, SyncState } from './syncState';

export interface DeviceContent {
  /** In the form that devices share, with references in place of its receipts. */
  readonly snapshot: VaultSnapshot;
  readonly receipts: ReceiptData;
  readonly prints: SyncPrints;
  readonly content: SyncContent;
  /** The agreed state, or the device's own content where there is none. */
  readonly agreed: SyncContent;
}

/** Gives the interface its turns: a vault can have a hundred thousand units. */
export async function readDevice(given: VaultSnapshot, state: SyncState | undefined): Promise<DeviceContent> {
  const { snapshot: referenced, data } = await referenceReceipts(given);
  const wallets = snapshotWallets(referenced).map((wallet) => sharedWallet(canonicalWallet(wallet)));
  const wallet = findWallet(wallets, given.wallet.settings.walletId) ?? referenced.wallet;
  const snapshot = { ...referenced, wallets, wallet };
  const units = new Map<SyncUnitKey, SyncValue>([['p', snapshot.profile]]);
  const pace = createPacer();
  for (const each of wallets) {
    for (const [key, value] of walletUnits(each)) {
      units.set(key, value);
      await pace();
    }
  }
  const prints = await syncPrints(units);
  const content = new SyncContent(units);
  return { snapshot, receipts: data, prints, content, agreed: content.with(await agreedValues(prints, state)) };
}

/** What the agreed state had where this device has something else by now. */
async function agreedValues(prints: SyncPrints, state: SyncState | undefined): Promise<UnitChanges> {
  if (!state) return new Map();
  const changed: SyncUnitKey[] = [];
  for (const [key, print] of prints) if (state.prints.get(key) !== print) changed.push(key);
  for (const key of state.prints.keys()) if (!prints.has(key)) changed.push(key);
  const stored = changed.filter((key) => state.prints.has(key));
  const values = stored.length > 0 ? await state.values(stored) : new Map<SyncUnitKey, SyncValue>();
  return new Map(changed.map((key) => [key, values.get(key)]));
}
