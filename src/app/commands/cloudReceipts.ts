/** Receipts that other devices have added, and that this vault so far only knows of. */

import { ReceiptUnavailableError } from '../../backup/ReceiptUnavailableError';
import type { BackupVault } from '../../backup/recordedBackup';
import type { ReceiptFetcher } from '../../backup/writeBackup';
import { syncReceiptFetcher } from '../../cloud/storage/syncReceiptFetcher';
import { RECEIPTS_IN_CLOUD } from '../../ledger/entries/receipts';
import type { ReceiptRef } from '../../ledger/types';
import { changeOfWallets } from '../../ledger/wallets';
import { missingReceipts, type ReceiptData, walletWithReceiptData } from '../../vault/files/receiptObjects';
import { commitWalletState } from '../commits';
import { type Root, unlockedVault } from '../root';
import { googleTokenSource } from './cloudAccess';

export function receiptFetcher(root: Root, vault: BackupVault, signal: AbortSignal): ReceiptFetcher {
  const { header, dataKey, wallet } = vault;
  return syncReceiptFetcher(wallet.settings.cloud, header, dataKey, googleTokenSource(root), signal);
}

/** Brings one receipt here, for every entry that has it. */
export async function downloadReceipt(root: Root, receipt: ReceiptRef): Promise<void> {
  const { signal, assertCurrent } = root.session.capture();
  const vault = openVault(root);
  const data = await receiptFetcher(root, vault, signal)(receipt);
  assertCurrent();
  await keepReceiptData(root, new Map([[receipt.sha256, data]]));
}

/** While they are fetched, another device can have added more. */
const PASSES = 3;

/** By digest, why no place gives them. */
export type UnavailableReceipts = ReadonlyMap<string, ReceiptUnavailableError>;

/**
 * Brings all of them here, before the way to them is cut. Answers which of them no place gives: they stay mentioned in
 * their entries.
 */
export async function downloadMissingReceipts(root: Root): Promise<UnavailableReceipts> {
  const unavailable = new Map<string, ReceiptUnavailableError>();
  for (let pass = 0; pass < PASSES; pass += 1) {
    const missing = [...missingReceipts(openVault(root).wallets)].filter(([digest]) => !unavailable.has(digest));
    if (missing.length === 0) return unavailable;
    await keepReceiptData(root, await fetchedReceipts(root, missing, unavailable));
  }
  throw new Error(RECEIPTS_IN_CLOUD);
}

async function fetchedReceipts(
  root: Root,
  missing: readonly (readonly [digest: string, ref: ReceiptRef])[],
  unavailable: Map<string, ReceiptUnavailableError>,
): Promise<ReceiptData> {
  const { signal, assertCurrent } = root.session.capture();
  const fetchReceipt = receiptFetcher(root, openVault(root), signal);
  const data = new Map<string, string>();
  for (const [digest, ref] of missing) {
    try {
      data.set(digest, await fetchReceipt(ref));
    } catch (cause) {
      assertCurrent();
      if (!(cause instanceof ReceiptUnavailableError)) throw new Error(RECEIPTS_IN_CLOUD, { cause });
      unavailable.set(digest, cause);
    }
  }
  assertCurrent();
  return data;
}

async function keepReceiptData(root: Root, data: ReceiptData): Promise<void> {
  await commitWalletState(root, (target, wallets) => {
    const kept = wallets.map((wallet) => walletWithReceiptData(wallet, data));
    if (kept.every((wallet, index) => wallet === wallets[index])) return { wallet: target };
    return changeOfWallets(target, kept);
  });
}

function openVault(root: Root) {
  const vault = unlockedVault(root);
  if (!vault) throw new Error('Unlock the wallet first.');
  return vault;
}
