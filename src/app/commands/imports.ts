/** What the preview of a backup can do with it. Whatever fails is told there, and leaves all wallets as they were. */

import { requireReviewedPrecision } from '../../ledger/precisionReview';
import type { WalletUpdater } from '../../ledger/requests';
import type { VaultSnapshot } from '../../ledger/types';
import { addFromBackup, mergeFromBackup, replaceFromBackup } from '../../ledger/wallet/imports';
import type { WalletMergeChoices } from '../../ledger/wallet/merge';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';
import { commitWalletState } from '../commits';
import { setPreparedImport } from '../gate/preparedImport';
import { restoreVault } from '../gate/restoreVault';
import { type Root, unlockedVault } from '../root';

/** Replaces the wallet that the backup belongs to, or else the open one; behind the gate, the whole vault. */
export async function confirmImport(root: Root): Promise<void> {
  const { preparedImport, busy } = root.state.get();
  if (!preparedImport || busy) return;
  if (!unlockedVault(root)) return restoreVault(root, preparedImport);
  await applyImport(root, text('Could not import that backup.'), replaceFromBackup);
}

export function importAsNewWallet(root: Root): Promise<void> {
  return applyImport(root, text('Could not import a new wallet.'), addFromBackup);
}

export function mergeImport(root: Root, choices: WalletMergeChoices): Promise<void> {
  return applyImport(root, text('Could not merge that backup.'), (backup) => mergeFromBackup(backup, choices));
}

async function applyImport(
  root: Root,
  fallback: string,
  updaterOf: (backup: VaultSnapshot) => WalletUpdater,
): Promise<void> {
  const { preparedImport, busy } = root.state.get();
  if (!preparedImport || busy || !unlockedVault(root)) return;
  const { isCurrent, assertCurrent } = root.session.capture();
  root.state.set({ busy: true, error: '' });
  try {
    requireReviewedPrecision(preparedImport.snapshot);
    await commitWalletState(root, updaterOf(preparedImport.snapshot));
    assertCurrent();
    root.state.set({ lastDeletion: undefined }); // its entry belongs to the wallet as it was
    setPreparedImport(root, undefined);
  } catch (error) {
    if (isCurrent()) root.state.set({ error: errorMessage(error, fallback) });
  } finally {
    if (isCurrent()) root.state.set({ busy: false });
  }
}

/** Nothing comes of the backup. While something does, it stays. */
export function cancelImport(root: Root): void {
  if (root.state.get().busy) return;
  setPreparedImport(root, undefined);
  root.state.set({ error: '' });
}
