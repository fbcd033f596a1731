import { assertWalletReportingRange } from './balances';
import { ensureCategoryIdentities } from './categories/identities';
import { assertWalletCapacity } from './limits';
import { nameIssue } from './names';
import { pinWalletPrecision } from './precision';
import { advanceTransactionReminder } from './reminderCounter';
import type { WalletChange, WalletUpdater } from './requests';
import { assertTransferIntegrity } from './snapshot/consistency';
import type { Wallet } from './types';
import { assertSafeCurrencyEdits } from './wallet/currencyChange';
import { findWallet, replaceWallets, requireWallet } from './wallets';

/** The wallets of a vault and the one that is open. */
export interface OpenWallets {
  readonly wallet: Wallet;
  readonly wallets: readonly Wallet[];
}

/**
 * Runs an updater on one of the wallets and checks what comes of it. `next` is in its stored form, or the very same
 * record when nothing changed. Throws the reason why a change may not be saved.
 */
export function applyWalletChange<Change extends WalletChange>(
  open: OpenWallets,
  targetId: string | undefined,
  updater: WalletUpdater<Change>,
): { readonly change: Change; readonly next: OpenWallets } {
  const target = requireWallet(open.wallets, targetId);
  const change = updater(target, open.wallets);
  if (change.wallet === target && !change.wallets && !change.activeWalletId) return { change, next: open };

  const wallets = checkedWallets(open.wallets, change);
  const activeId = change.activeWalletId || open.wallet.settings.walletId;
  // Always a record of the new list: the one that the updater returned is not in its stored form.
  const wallet = findWallet(wallets, activeId) ?? findWallet(wallets, change.wallet.settings.walletId) ?? change.wallet;
  return { change, next: { wallet, wallets } };
}

/** Wallets that did not change stay the same records. */
function checkedWallets(previous: readonly Wallet[], change: WalletChange): readonly Wallet[] {
  assertWalletReportingRange(change.wallet);
  const wallets = (change.wallets ?? replaceWallets(previous, change.wallet))
    .map((wallet) => ensureCategoryIdentities(pinWalletPrecision(wallet)))
    .map((wallet) => advanceTransactionReminder(findWallet(previous, wallet.settings.walletId), wallet));
  for (const { settings } of wallets) {
    const issue = nameIssue(settings.walletName, 'wallet');
    if (issue) throw new Error(issue);
  }
  assertSafeCurrencyEdits(previous, wallets, change.restoredWalletId);
  assertWalletCapacity(wallets);
  wallets.forEach(assertWalletReportingRange);
  assertTransferIntegrity(wallets);
  return wallets;
}
