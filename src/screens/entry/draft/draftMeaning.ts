/** What a draft comes to. Worked out anew on every change and never kept. */

import type { DateKey, EntryType, Transaction, Wallet } from '../../../ledger/types';
import { findWallet } from '../../../ledger/wallets';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import type { DraftContext, EntryDraft } from './entryDraft';

export function entryCurrency({ currency }: Pick<EntryDraft, 'currency'>): string {
  return currency.trim().toUpperCase();
}

/** Whether the entry's currency is not the wallet's, so that it needs a rate. */
export function isForeign(draft: EntryDraft, { wallet }: DraftContext): boolean {
  return entryCurrency(draft) !== wallet.settings.baseCurrency;
}

/** Whether the entry will count in the balance at once. */
export function countsAtOnce({ action, date, postedChoice }: EntryDraft, today: DateKey): boolean {
  return action === 'adjusted' || (date <= today && postedChoice !== false);
}

/** The kind whose categories are offered. A refund takes money back from an expense. */
export function categoryKind({ action, type }: Pick<EntryDraft, 'action' | 'type'>): EntryType {
  return action === 'refunded' ? 'expense' : type;
}

export function otherWallets({ wallet, wallets }: DraftContext): Wallet[] {
  return wallets.filter(({ settings }) => settings.walletId !== wallet.settings.walletId);
}

export function destinationWallet(draft: EntryDraft, context: DraftContext): Wallet | undefined {
  return findWallet(otherWallets(context), draft.destinationWalletId);
}

/** The other side of the transfer that is being edited. */
export function linkedLeg({ edited, wallets }: DraftContext): Transaction | undefined {
  if (!edited?.linkedWalletId) return undefined;
  const linked = findWallet(wallets, edited.linkedWalletId);
  return linked?.transactions.find(
    ({ action, transferGroupId }) => action === 'moved' && transferGroupId === edited.transferGroupId,
  );
}

/** Whether both sides of a transfer are written down. A transfer that lost its other wallet has only this one. */
export function hasOtherSide({ action }: EntryDraft, { edited }: DraftContext): boolean {
  return action === 'moved' && !edited?.externalTransfer;
}

/** A typed number as plain decimal text. What is no number reads "NaN", and so fails wherever it is used. */
export function typedNumber(text: string, { locale }: Pick<DraftContext, 'locale'>): string {
  try {
    return normalizeEntryNumber(text, locale);
  } catch {
    return 'NaN';
  }
}
