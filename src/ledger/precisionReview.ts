import { ownValue } from '../platform/ownValue';
import { assertWalletPrecision, pinWalletPrecision } from './precision';
import { walletCurrencies } from './recordDigits';
import type { VaultSnapshot } from './types';
import { findWallet, snapshotWallets } from './wallets';

/** The digits that a person chose for an older backup: by wallet id, then by currency. */
export type PrecisionAnswers = Readonly<Record<string, Readonly<Record<string, number>>>>;

export function needsPrecisionReview(snapshot: VaultSnapshot): boolean {
  return snapshotWallets(snapshot).some((wallet) => !wallet.settings.currencyPrecision);
}

export function requireReviewedPrecision(snapshot: VaultSnapshot): void {
  if (needsPrecisionReview(snapshot)) throw unreviewed();
  snapshotWallets(snapshot).forEach(assertWalletPrecision);
}

/** An older backup whose wallets mean what the person said about each of their currencies. */
export function reviewImportedPrecision(snapshot: VaultSnapshot, answers: PrecisionAnswers): VaultSnapshot {
  const pinned = snapshotWallets(snapshot).map((wallet) => {
    if (wallet.settings.currencyPrecision) return pinWalletPrecision(wallet);
    const digits = ownValue(answers, wallet.settings.walletId);
    const complete = digits && walletCurrencies(wallet).every((code) => ownValue(digits, code) !== undefined);
    if (!complete) throw unreviewed();
    return pinWalletPrecision(wallet, { version: 1, origin: 'reviewed-import', overrides: { ...digits } });
  });
  const active = findWallet(pinned, snapshot.wallet.settings.walletId);
  if (!active) throw new Error('The backup has an inconsistent active wallet.');
  return { ...snapshot, wallet: active, ...(snapshot.wallets && { wallets: pinned }) };
}

function unreviewed(): Error {
  return new Error('Review the amounts in this older backup before importing.');
}
