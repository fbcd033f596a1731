/** The one road on which a wallet changes: run an updater in the write queue, check the result, save, then show it. */
import { assertWalletReportingRange } from './balances';
import { ensureCategoryIdentities } from './categories/identities';
import { assertWalletCapacity } from './limits';
import { nameIssue } from './names';
import { advanceTransactionReminder } from './reminderCounter';
import type { WalletChange, WalletUpdater } from './requests';
import { assertTransferIntegrity } from './snapshot/consistency';
import type { Wallet } from './types';
import { assertSafeCurrencyEdits } from './wallet/currencyChange';
import { pinWalletPrecision } from './wallet/precision';

export interface WalletCommitContext {
  readonly writes: { enqueue<T>(task: () => Promise<T>): Promise<T> };
  /** The wallet that the updater receives. */
  readonly targetId: string;
  /** Throws when the unlock under which the change was asked for is over. */
  assertCurrent(): void;
  getWallets(): readonly Wallet[];
  getActiveWalletId(): string;
  persist(active: Wallet, wallets: readonly Wallet[]): Promise<void>;
  publish(active: Wallet, wallets: readonly Wallet[]): void;
}

/** The updater sees the wallets as they are when its turn comes. Whatever fails before saving changes nothing. */
export function commitWalletChange(context: WalletCommitContext, updater: WalletUpdater): Promise<void> {
  return context.writes.enqueue(async () => {
    context.assertCurrent();
    const previous = context.getWallets();
    const target = findWallet(previous, context.targetId);
    if (!target) throw new Error('This wallet is no longer available.');
    const change = updater(target, previous);
    if (change.wallet === target && !change.wallets && !change.activeWalletId) return;

    const wallets = checkedWallets(previous, change);
    const active = activeWallet(wallets, change, context);
    await context.persist(active, wallets);
    context.assertCurrent(); // the vault may have been locked while it was written
    context.publish(active, wallets);
  });
}

/** The new list in its stored form. Wallets that did not change stay the same records. */
function checkedWallets(previous: readonly Wallet[], change: WalletChange): readonly Wallet[] {
  assertWalletReportingRange(change.wallet);
  const { walletId } = change.wallet.settings;
  const candidates =
    change.wallets ?? previous.map((wallet) => (wallet.settings.walletId === walletId ? change.wallet : wallet));
  const wallets = candidates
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

/** Always a record of the new list: the one that the updater returned is not in its stored form. */
function activeWallet(wallets: readonly Wallet[], change: WalletChange, context: WalletCommitContext): Wallet {
  const wanted = findWallet(wallets, change.activeWalletId || context.getActiveWalletId());
  return wanted ?? findWallet(wallets, change.wallet.settings.walletId) ?? change.wallet;
}

function findWallet(wallets: readonly Wallet[], id: string): Wallet | undefined {
  return wallets.find(({ settings }) => settings.walletId === id);
}
