/** What the preview of a backup can do with it. Whatever fails is told there, and leaves all wallets as they were. */

import type { UnlockedBackup } from '../../backup/readBackup';
import { requireReviewedPrecision } from '../../ledger/precision';
import type { WalletUpdater } from '../../ledger/requests';
import type { Wallet } from '../../ledger/types';
import { copyWallets } from '../../ledger/wallet/copies';
import { normalizeWalletState } from '../../ledger/wallet/create';
import { replacementWallet, withImportedWallet } from '../../ledger/wallet/imports';
import { resolveWalletMerge, type WalletMergeChoices } from '../../ledger/wallet/merge';
import { findWallet } from '../../ledger/wallets';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';
import { commitWalletState } from '../commits';
import { setPreparedImport } from '../gate/preparedImport';
import { restoreVault } from '../gate/restoreVault';
import { type Root, unlockedVault } from '../root';

const OTHER_CURRENCY = text('Only wallets with the same main currency can be merged.');

/** Replaces the open wallet with the backup's main wallet; behind the gate, the whole vault with the backup's. */
export async function confirmImport(root: Root): Promise<void> {
  const { preparedImport, busy } = root.state.get();
  if (!preparedImport || busy) return;
  if (!unlockedVault(root)) return restoreVault(root, preparedImport);
  await applyImport(root, text('Could not import that backup.'), ({ snapshot }) => (target, wallets) => {
    const imported = replacementWallet(target, normalizeWalletState(snapshot.wallet));
    return { ...withImportedWallet(wallets, target, imported), restoredWalletId: target.settings.walletId };
  });
}

/** Puts copies of the backup's wallets beside those of the vault, and opens the first. */
export function importAsNewWallet(root: Root): Promise<void> {
  return applyImport(root, text('Could not import a new wallet.'), ({ snapshot }) => (target, wallets) => {
    const sources = snapshot.wallets?.length ? snapshot.wallets : [snapshot.wallet];
    const { cloud } = target.settings; // the same in all wallets
    const copies = copyWallets(sources.map(normalizeWalletState), wallets).map((copy) => ({
      ...copy,
      settings: { ...copy.settings, cloud },
    }));
    const [first] = copies as [Wallet];
    return { wallet: first, wallets: [...wallets, ...copies], activeWalletId: first.settings.walletId };
  });
}

/** Merges the backup's main wallet into the one that it belongs to, and opens that. */
export async function mergeImport(root: Root, choices: WalletMergeChoices): Promise<void> {
  const { preparedImport } = root.state.get();
  const vault = unlockedVault(root);
  if (!preparedImport || !vault) return;
  const { wallet: imported } = preparedImport.snapshot;
  const shown = mergeTarget(vault, imported);
  if (shown.settings.baseCurrency !== imported.settings.baseCurrency) {
    root.state.set({ error: OTHER_CURRENCY });
    return;
  }
  await applyImport(root, text('Could not merge that backup.'), () => (active, wallets) => {
    const target = mergeTarget({ wallet: active, wallets }, imported);
    if (target.settings.baseCurrency !== imported.settings.baseCurrency) throw new Error(OTHER_CURRENCY);
    const merged = resolveWalletMerge(target, normalizeWalletState(imported), choices);
    return { ...withImportedWallet(wallets, target, merged), activeWalletId: target.settings.walletId };
  });
}

/** The wallet that the backup was made of, where the vault still has it, or else the open one. */
export function mergeTarget(
  { wallet, wallets }: { readonly wallet: Wallet; readonly wallets: readonly Wallet[] },
  imported: Wallet,
): Wallet {
  return findWallet(wallets, imported.settings.walletId) ?? wallet;
}

async function applyImport(
  root: Root,
  fallback: string,
  updaterOf: (backup: UnlockedBackup) => WalletUpdater,
): Promise<void> {
  const { preparedImport, busy } = root.state.get();
  if (!preparedImport || busy || !unlockedVault(root)) return;
  const { isCurrent, assertCurrent } = root.session.capture();
  root.state.set({ busy: true, error: '' });
  try {
    requireReviewedPrecision(preparedImport.snapshot);
    await commitWalletState(root, updaterOf(preparedImport));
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
