/** A fingerprint of what a form's figures rest on: it is taken when the form opens and asserted when it saves. */
import type { WalletContext } from './requests';
import type { Wallet, WalletSettings } from './types';

export function captureWalletContext(wallet: Wallet): Required<WalletContext> {
  const { walletId, baseCurrency, financialRevision = 0, currencyPrecision = null } = wallet.settings;
  return { walletId, baseCurrency, financialRevision, precisionKey: JSON.stringify(currencyPrecision) };
}

/** A context without a precision key matches any precision. */
export function assertWalletContext(wallet: Wallet, context: WalletContext | undefined): void {
  const current = captureWalletContext(wallet);
  const matches =
    context?.walletId === current.walletId &&
    context.baseCurrency === current.baseCurrency &&
    context.financialRevision === current.financialRevision &&
    (context.precisionKey ?? current.precisionKey) === current.precisionKey;
  if (!matches) throw new Error('This wallet or its currency changed. Close this preview and start again.');
}

/**
 * The counter of a wallet whose amounts mean something else from now on. What rests on it asks only whether it is still the
 * same, so that the greatest one, which nobody has but by a forged backup, is followed by the first.
 */
export function nextFinancialRevision({ financialRevision = 0 }: Partial<WalletSettings>): number {
  return financialRevision < Number.MAX_SAFE_INTEGER ? financialRevision + 1 : 1;
}

/** Open forms start over when this text changes. */
export function walletContextKey(wallet: Wallet): string {
  return JSON.stringify(captureWalletContext(wallet));
}
