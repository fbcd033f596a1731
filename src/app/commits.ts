import type { WalletChange, WalletUpdater } from '../ledger/requests';
import { assertAllStayOpenable } from '../ledger/snapshot/canonical';
import { judgeLargeChange } from '../ledger/snapshot/judgeLargeChange';
import type { VaultSnapshot, Wallet } from '../ledger/types';
import { applyWalletChange } from '../ledger/walletChange';
import { assertWalletContext, captureWalletContext } from '../ledger/walletContext';
import { findWallet } from '../ledger/wallets';
import { text } from '../localization/translate';
import { errorMessage } from '../platform/errorMessage';
import { vaultRepository } from '../vault/repository';
import { updateRemindersBehindLock } from './duties/reminders/updateReminders';
import { activeLast, openSnapshot } from './openWallets';
import { type Root, unlockedVault } from './root';
import type { UnlockedVault } from './rootState';

/** Runs a command of the open vault in its turn, unless the vault has been locked before that. */
export function whileUnlocked<Result>(
  root: Root,
  command: (vault: UnlockedVault, assertCurrent: () => void) => Promise<Result>,
  lockedMessage = 'Unlock the wallet first.',
): Promise<Result> {
  const { assertCurrent } = root.session.capture();
  return root.appWrites.enqueue(async () => {
    assertCurrent();
    const vault = unlockedVault(root);
    if (!vault) throw new Error(lockedMessage);
    return command(vault, assertCurrent);
  });
}

/**
 * The only way a wallet of the open vault changes: decide, save, then show. The updater gets the wallet that is active
 * at the call. Whatever fails before saving changes nothing.
 */
export function commitWalletState<Change extends WalletChange>(
  root: Root,
  update: WalletUpdater<Change>,
): Promise<Change> {
  const targetId = unlockedVault(root)?.wallet.settings.walletId;
  return whileUnlocked(
    root,
    async (vault, assertCurrent) => {
      const { change, next } = applyWalletChange(vault, targetId, update);
      if (next === vault) return change;
      for (const wallet of next.wallets) {
        await judgeLargeChange(findWallet(vault.wallets, wallet.settings.walletId), wallet);
      }
      assertCurrent();
      assertAllStayOpenable(vault.wallets, next.wallets);
      await vaultRepository.save(vault.dataKey, vault.header, {
        profile: vault.profile,
        ...next,
        activeWalletId: next.wallet.settings.walletId,
        savedAt: new Date().toISOString(),
      });
      const changed = { ...vault, wallet: next.wallet, wallets: activeLast(next.wallets, next.wallet) };
      if (!unlockedVault(root)) updateRemindersBehindLock(root, changed);
      assertCurrent(); // the vault may have been locked while it was written
      root.state.set({ vault: changed });
      return change;
    },
    'Unlock the wallet before saving changes.',
  );
}

/** Stores what synchronisation has made of the vault, and shows it. Runs within a turn of `appWrites`. */
export async function saveSynced(root: Root, snapshot: VaultSnapshot, assertCurrent: () => void): Promise<void> {
  const vault = unlockedVault(root);
  if (!vault) throw new Error('Unlock the wallet first.');
  const { wallet, wallets } = openSnapshot(snapshot);
  for (const changed of wallets) {
    await judgeLargeChange(findWallet(vault.wallets, changed.settings.walletId), changed);
  }
  assertCurrent();
  await vaultRepository.save(vault.dataKey, vault.header, { ...snapshot, wallet, wallets });
  assertCurrent();
  root.state.set({ vault: { ...vault, profile: snapshot.profile, wallet, wallets } });
}

/** Changes the wallet that is active at the call, unless what its amounts mean has changed until its turn comes. */
export async function changeWallet(root: Root, change: (wallet: Wallet) => Wallet): Promise<void> {
  const vault = unlockedVault(root);
  const context = vault && captureWalletContext(vault.wallet);
  await commitWalletState(root, (wallet) => {
    assertWalletContext(wallet, context);
    return { wallet: change(wallet) };
  });
}

/** For a change whose page may be gone when it fails: the shell tells it, too, unless the page is known to be there. */
export async function noticeFailure(
  root: Root,
  change: () => Promise<unknown>,
  isPageOpen = () => false,
): Promise<void> {
  const { isCurrent } = root.session.capture();
  try {
    await change();
  } catch (error) {
    if (isCurrent() && !isPageOpen()) {
      root.state.set({ notice: errorMessage(error, text('Could not save this change. Try it again.')) });
    }
    throw error;
  }
}
