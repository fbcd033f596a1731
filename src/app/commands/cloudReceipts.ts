/** Receipts that other devices have added, and that this vault so far only knows of. */

import { ReceiptUnavailableError } from '../../backup/ReceiptUnavailableError';
import type { BackupVault } from '../../backup/recordedBackup';
import type { ReceiptFetcher } from '../../backup/writeBackup';
import { CloudRequestError } from '../../cloud/storage/cloudErrors';
import { syncReceiptFetcher } from '../../cloud/storage/syncReceiptFetcher';
import { RECEIPTS_IN_CLOUD } from '../../ledger/entries/receipts';
import type { ReceiptRef } from '../../ledger/types';
import { findWallet } from '../../ledger/wallets';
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

/**
 * Brings all of them here, before the way to them is cut. Answers the digests of those that no place has any more: they
 * stay mentioned in their entries, and keep nobody from anything.
 */
export async function downloadMissingReceipts(root: Root): Promise<ReadonlySet<string>> {
  const lost = new Set<string>();
  for (let pass = 0; pass < PASSES; pass += 1) {
    const missing = [...missingReceipts(openVault(root).wallets)].filter(([digest]) => !lost.has(digest));
    if (missing.length === 0) return lost;
    await keepReceiptData(root, await fetchedReceipts(root, missing, lost));
  }
  throw new Error(RECEIPTS_IN_CLOUD);
}

async function fetchedReceipts(
  root: Root,
  missing: readonly (readonly [digest: string, ref: ReceiptRef])[],
  lost: Set<string>,
): Promise<ReceiptData> {
  const { signal, assertCurrent } = root.session.capture();
  const fetchReceipt = receiptFetcher(root, openVault(root), signal);
  const data = new Map<string, string>();
  for (const [digest, ref] of missing) {
    try {
      data.set(digest, await fetchReceipt(ref));
    } catch (cause) {
      assertCurrent();
      if (isRefusedAccount(cause)) throw cause; // a connection to the internet would not help
      if (!(cause instanceof ReceiptUnavailableError)) throw new Error(RECEIPTS_IN_CLOUD, { cause });
      lost.add(digest);
    }
  }
  assertCurrent();
  return data;
}

/** The account lets nobody in any more, until its owner signs in anew. */
export function isRefusedAccount(error: unknown): boolean {
  return error instanceof CloudRequestError && error.kind === 'authorization';
}

async function keepReceiptData(root: Root, data: ReceiptData): Promise<void> {
  await commitWalletState(root, (target, wallets) => {
    const kept = wallets.map((wallet) => walletWithReceiptData(wallet, data));
    if (kept.every((wallet, index) => wallet === wallets[index])) return { wallet: target };
    return { wallet: findWallet(kept, target.settings.walletId) ?? target, wallets: kept };
  });
}

function openVault(root: Root) {
  const vault = unlockedVault(root);
  if (!vault) throw new Error('Unlock the wallet first.');
  return vault;
}
