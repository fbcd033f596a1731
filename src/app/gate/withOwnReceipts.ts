import type { UnlockedBackup } from '../../backup/readBackup';
import { snapshotWallets } from '../../ledger/wallets';
import { missingReceipts, referenceReceipts, withReceiptData } from '../../vault/files/receiptObjects';
import { type Root, unlockedVault } from '../root';

/** A receipt that the backup has lost can still be in the open vault, where the import must not cost it. */
export async function withOwnReceipts(root: Root, backup: UnlockedBackup): Promise<UnlockedBackup> {
  const vault = unlockedVault(root);
  const { snapshot } = backup;
  if (!vault || missingReceipts(snapshotWallets(snapshot)).size === 0) return backup;
  const { data } = await referenceReceipts({ ...snapshot, wallet: vault.wallet, wallets: vault.wallets });
  return { ...backup, snapshot: await withReceiptData(snapshot, data) };
}
