/** What asks for more care than a change of one wallet: to remove it from this device, or to give a copy of it away. */

import { shareBackup } from '../../backup/saveBackup';
import { watchLeftOut } from '../../backup/watchLeftOut';
import { createBackupFile } from '../../backup/writeBackup';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { standaloneWalletCopy } from '../../ledger/wallet/copies';
import { removeReviewedWallet, type WalletRemovalPreview } from '../../ledger/wallet/removal';
import { findWallet } from '../../ledger/wallets';
import { secureRandomUUID } from '../../platform/crypto';
import { createVaultKeys } from '../../vault/keys';
import { assertPassphrase } from '../../vault/security/assertPassphrase';
import { commitWalletState, whileUnlocked } from '../commits';
import { type Root, unlockedVault } from '../root';
import { backupContext } from './backups';

const CHANGED = 'The wallet changed. Review the shared copy again.';

/** Removes the wallet that was reviewed. What it had moved to or from other wallets stays there as it was recorded. */
export async function deleteOne(
  root: Root,
  preview: WalletRemovalPreview,
  passphrase: string,
  confirmed: boolean,
): Promise<void> {
  const { assertCurrent } = root.session.capture();
  const vault = unlockedVault(root);
  if (!vault || !confirmed) throw new Error('Review and confirm this deletion.');
  await assertPassphrase(vault, passphrase, 'The passphrase is incorrect.', assertCurrent);
  await commitWalletState(root, (active, wallets) => {
    const now = unlockedVault(root);
    if (now?.header !== vault.header || now.dataKey !== vault.dataKey) {
      throw new Error('The wallet credentials changed. Try again.');
    }
    const remaining = removeReviewedWallet(wallets, preview, confirmed);
    const wallet = findWallet(remaining, active.settings.walletId) ?? (remaining[0] as Wallet);
    return { wallet, wallets: remaining, activeWalletId: wallet.settings.walletId };
  });
}

/**
 * Hands a copy of one wallet to another app, as a backup with keys of its own. Nobody ever sees its recovery phrase, so
 * it opens with the given passphrase alone. `basis` is the wallet's JSON text as it was reviewed.
 */
export async function shareOne(
  root: Root,
  walletId: string,
  basis: string,
  passphrase: string,
  confirmed: boolean,
): Promise<void> {
  if (!confirmed) throw new Error('Review and confirm this shared copy.');
  const session = root.session.capture();
  const { vault, reviewed, copy } = await whileUnlocked(root, async (vault) => {
    const reviewed = findWallet(vault.wallets, walletId);
    if (!reviewed || JSON.stringify(reviewed) !== basis) throw new Error(CHANGED);
    return { vault, reviewed, copy: standaloneWalletCopy(reviewed) };
  });
  const assertFresh = () => {
    session.assertCurrent();
    if (findWallet(unlockedVault(root)?.wallets ?? [], walletId) !== reviewed) throw new Error(CHANGED);
  };
  const { header, dataKey } = await createVaultKeys(passphrase, [reviewed.settings.walletName]);
  try {
    assertFresh();
    const { fetchReceipt, shortfall } = watchLeftOut(backupContext(root).receiptFetcher?.(vault, session.signal));
    const bytes = await createBackupFile(header, dataKey, snapshotOf(copy), fetchReceipt);
    await shareBackup(bytes, { share: true, assertCurrent: assertFresh });
    session.assertCurrent();
    const lack = shortfall();
    if (lack) throw lack;
  } finally {
    dataKey.fill(0);
  }
}

function snapshotOf(wallet: Wallet): VaultSnapshot {
  const createdAt = new Date().toISOString();
  return {
    profile: { id: secureRandomUUID(), provider: 'local', createdAt },
    wallet,
    wallets: [wallet],
    activeWalletId: wallet.settings.walletId,
    savedAt: createdAt,
  };
}
