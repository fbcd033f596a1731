/** What a draft comes to. Worked out anew on every change and never kept. */

import { recordedBalanceAtDate } from '../../../ledger/balances';
import { dayHasCome, entryAction, isTransferFee, signedAmount } from '../../../ledger/entryFields';
import { recordOriginalDigits, walletDigits } from '../../../ledger/recordDigits';
import type { DateKey, EntryAction, EntryType, Transaction, Wallet } from '../../../ledger/types';
import { findWallet } from '../../../ledger/wallets';
import { typedAmount } from '../../../ui/inputs/typedAmount';
import type { DraftContext, EntryDraft } from './entryDraft';

export function entryCurrency({ action, currency }: EntryDraft, { wallet }: DraftContext): string {
  return action === 'adjusted' ? wallet.settings.baseCurrency : currency.trim().toUpperCase();
}

/** Whether the entry's currency is not the wallet's, so that it needs a rate. */
export function isForeign(draft: EntryDraft, context: DraftContext): boolean {
  return entryCurrency(draft, context) !== context.wallet.settings.baseCurrency;
}

/** Which way the money goes. New transfers send it; an edited one keeps its direction. */
export function entryType({ action }: Pick<EntryDraft, 'action'>, { edited }: DraftContext): EntryType {
  if (action === 'received' || action === 'refunded') return 'income';
  return action === 'moved' && edited ? edited.type : 'expense';
}

/** The decimal places of the amount. An edited entry is read as it was recorded. */
export function amountDigits(draft: EntryDraft, context: DraftContext): number {
  const { edited, wallet } = context;
  const currency = entryCurrency(draft, context);
  return edited?.originalCurrency === currency ? recordOriginalDigits(edited, wallet) : walletDigits(wallet, currency);
}

/** The balance that an edited correction states for a day, as long as nobody states another one. */
export function statedBalance({ wallet, edited, locale }: DraftContext, date: DateKey): string {
  const recorded = recordedBalanceAtDate(wallet, date);
  const correction = edited && edited.date > date ? signedAmount(edited) : 0; // it moves to that day
  return typedAmount(wallet, recorded + correction, locale);
}

/** Whether the money can have moved already. */
export function isDue({ date }: EntryDraft, { today, edited }: DraftContext): boolean {
  return dayHasCome(date, today, edited);
}

/** Whether the entry will count in the balance at once. */
export function countsAtOnce(draft: EntryDraft, context: DraftContext): boolean {
  return draft.action === 'adjusted' || (isDue(draft, context) && draft.postedChoice !== false);
}

/** The kind whose categories are offered. A refund takes money back from an expense. */
export function categoryKind({ action }: Pick<EntryDraft, 'action'>): EntryType {
  return action === 'received' ? 'income' : 'expense';
}

/** Transfers and corrections have a category of their own. */
export function choosesCategory({ action }: Pick<EntryDraft, 'action'>): boolean {
  return action !== 'moved' && action !== 'adjusted';
}

/** Only money spent or received comes again. An edit changes the schedule where it goes on to its later entries. */
export function repeats({ action }: Pick<EntryDraft, 'action'>, { edited, includeFollowing }: DraftContext): boolean {
  return (action === 'spent' || action === 'received') && (!edited || includeFollowing);
}

/** What the entry can be. An edited one is only offered what can be saved; where nothing is, it stays what it is. */
export function offeredActions({ edited, includeFollowing }: DraftContext): readonly EntryAction[] {
  if (!edited) return ['spent', 'received', 'moved', 'refunded', 'adjusted'];
  if (entryAction(edited) === 'moved' || isTransferFee(edited)) return [];
  return includeFollowing ? ['spent', 'received'] : ['spent', 'received', 'refunded', 'adjusted'];
}

export function otherWallets({ wallet, wallets }: DraftContext): Wallet[] {
  return wallets.filter(({ settings }) => settings.walletId !== wallet.settings.walletId);
}

export function destinationWallet(draft: EntryDraft, context: DraftContext): Wallet | undefined {
  return findWallet(otherWallets(context), draft.destinationWalletId);
}

/** The currency of the other side of a transfer. */
export function destinationCurrency(draft: EntryDraft, context: DraftContext): string | undefined {
  return linkedLeg(context)?.originalCurrency ?? destinationWallet(draft, context)?.settings.baseCurrency;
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
  return action === 'moved' && (!edited || edited.transferGroupId !== undefined);
}
