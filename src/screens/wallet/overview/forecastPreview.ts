import { type WalletMonthMetrics, walletMonthMetrics } from '../../../ledger/balances';
import type { Wallet } from '../../../ledger/types';
import { text } from '../../../localization/translate';

export type ForecastPreview =
  | { readonly available: true; readonly metrics: WalletMonthMetrics }
  | { readonly available: false; readonly message: string };

/** The month as far as it is planned. What cannot be worked out becomes a message and leaves the page as it is. */
export function forecastPreview(wallet: Wallet, now = new Date()): ForecastPreview {
  try {
    return { available: true, metrics: walletMonthMetrics(wallet, now) };
  } catch {
    const message = text(
      'The forecast exceeds the supported range. Your saved records are unchanged. Review your recurring schedules.',
    );
    return { available: false, message };
  }
}
