/** What the balance details can do. */
import { confirmOpeningBalance, reconcileWallet } from '../../ledger/balanceCheck';
import type { DateKey, Minor } from '../../ledger/types';
import { changeWallet } from '../commits';
import type { Root } from '../root';

export function updateOpeningBalance(root: Root, openingBalance: Minor): Promise<void> {
  return changeWallet(root, (wallet) => confirmOpeningBalance(wallet, openingBalance));
}

/** Remembers what somebody found on a day, and corrects the difference. */
export function reconcile(root: Root, amountText: string, date: DateKey): Promise<void> {
  return changeWallet(root, (wallet) => reconcileWallet(wallet, amountText, date));
}
