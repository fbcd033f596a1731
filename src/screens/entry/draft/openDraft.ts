/*
 * Builds the draft that the editor starts with, for a new entry or an edited one. A complete draft
 * is filled from presets and defaults first, the fields of an edited entry are laid over it, and
 * followedDraft then settles the rate and the amount received. That last step relies on the
 * followed field being empty, which makes the rate and the transfer count as changed. The contexts
 * to be held until saving are captured separately, keyed by wallet id for the destinations.
 */
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { dateKey } from '../../../ledger/dates';
import { entryAction, isPosted } from '../../../ledger/entryFields';
import { recordOriginalDigits } from '../../../ledger/recordDigits';
import { entrySchedule } from '../../../ledger/recurring/entrySchedule';
import type { DateKey, EntryType, RecurringFrequency, Transaction } from '../../../ledger/types';
import { captureWalletContext } from '../../../ledger/walletContext';
import { findWallet } from '../../../ledger/wallets';
import { minorToDecimal } from '../../../localization/money';
import { entryNumberText } from '../../../ui/inputs/normalizeEntryNumber';
import { entryNote, entryTitle } from '../../rows/entryWords';
import { linkedLeg, otherWallets, statedBalance } from './draftMeaning';
import type { DraftContext, EntryDraft } from './entryDraft';
import { followedDraft } from './followedDraft';

/** What a new entry starts with when it is opened from elsewhere. */
export interface InitialDraft {
  /**
   * Income opens as received; any other kind, or none, opens as spent.
   */
  readonly kind?: EntryType;
  readonly amount?: string;
  readonly title?: string;
  /**
   * Matched against the wallet's categories by draftCategory; a name that matches none leaves the
   * category empty.
   */
  readonly category?: string;
  /**
   * Takes effect only together with the repeating preset, where leaving it out means monthly.
   */
  readonly every?: RecurringFrequency;
}

export interface DraftPresets {
  readonly draft?: InitialDraft | undefined;
  readonly date?: DateKey | undefined;
  /**
   * Also sets postedChoice to false, so a repeating entry does not start as already paid.
   */
  readonly repeating?: boolean | undefined;
}

/** What must still hold when the entry is saved. */
export function captureContexts(
  wallet: DraftContext['wallet'],
  wallets: DraftContext['wallets'],
): Pick<DraftContext, 'walletContext' | 'destinationContexts'> {
  return {
    walletContext: captureWalletContext(wallet),
    destinationContexts: new Map(wallets.map((other) => [other.settings.walletId, captureWalletContext(other)])),
  };
}

export function openDraft(context: DraftContext, presets: DraftPresets = {}, now = new Date()): EntryDraft {
  const draft = newDraft(context, presets, now);
  // The entry's fields must be in place before following: with its own currency and date there,
  // the rate comes from the entry and not from a saved rate.
  return followedDraft(context.edited ? { ...draft, ...editedFields(context, context.edited) } : draft, context);
}

function newDraft(context: DraftContext, { draft = {}, date, repeating }: DraftPresets, now: Date): EntryDraft {
  const { wallet } = context;
  const income = draft.kind === 'income';
  return {
    action: income ? 'received' : 'spent',
    amountText: draft.amount ?? '',
    otherAmountText: '',
    currency: wallet.settings.baseCurrency,
    conversionInput: 'amount',
    walletAmountText: '',
    rateText: '',
    heldRateUse: undefined,
    candidateOrigin: undefined,
    quoteRetrieval: 'saved-entry',
    rateQuote: undefined,
    exchangeRateSource: 'manual',
    ratePolicyReview: undefined,
    destinationWalletId: otherWallets(context)[0]?.settings.walletId ?? '',
    destinationAmountText: '',
    arrivesWhole: false,
    transferFeeText: '',
    name: draft.title ?? '',
    category: draftCategory(draft.category, sharedCategoryNames(wallet)) ?? '',
    newCategory: undefined,
    memo: '',
    postedChoice: repeating ? false : undefined,
    date: date ?? dateKey(now),
    recurringFrequency: repeating ? (draft.every ?? 'monthly') : undefined,
    recurringInterval: undefined,
    recurringMode: 'remind_only',
    lastFrequency: 'monthly',
    dateMoved: false,
    feedback: '',
    followed: {},
  };
}

/** Its rate follows at once, as it does whenever the draft returns to the entry's own currency and date. */
function editedFields(context: DraftContext, entry: Transaction): Partial<EntryDraft> {
  const { wallet } = context;
  const schedule = entrySchedule(wallet, entry);
  // Fields left out here keep the values of the new draft. Of the posted choices, with today at
  // 2025-03-31, an unposted entry of 2025-04-02 gets undefined, an unposted one of 2025-03-30 gets
  // false, and a posted one gets true.
  return {
    action: entryAction(entry),
    ...editedAmounts(context, entry),
    currency: entry.originalCurrency,
    ...(entry.linkedWalletId && { destinationWalletId: entry.linkedWalletId }),
    ...receivedAmount(context, entry),
    name: entryTitle(entry),
    category: entry.category,
    memo: entryNote(entry) ?? '',
    // What is planned has happened as soon as it gets a day that has come.
    postedChoice: !isPosted(entry) && entry.date > context.today ? undefined : isPosted(entry),
    date: entry.date,
    recurringFrequency: undefined,
    // An old schedule that says nothing records by itself, and an edit must not change that.
    recurringMode: schedule ? (schedule.mode ?? 'auto_post') : 'remind_only',
  };
}

/** A balance correction shows the balance that was stated, not the difference. */
function editedAmounts(context: DraftContext, entry: Transaction): Pick<EntryDraft, 'amountText' | 'otherAmountText'> {
  const { wallet, locale } = context;
  const recorded = minorToDecimal(entry.originalAmount, entry.originalCurrency, recordOriginalDigits(entry, wallet));
  const amount = entryNumberText(recorded, locale);
  if (entryAction(entry) !== 'adjusted') return { amountText: amount, otherAmountText: '' };
  // The recorded difference is kept as the other text, so the editor holds both figures of the
  // correction.
  return { amountText: statedBalance(context, entry.date), otherAmountText: amount };
}

function receivedAmount(
  context: DraftContext,
  entry: Transaction,
): Partial<Pick<EntryDraft, 'destinationAmountText' | 'arrivesWhole'>> {
  const leg = linkedLeg(context);
  // With no leg the received amount stays empty, and following a transfer then fills it from the
  // amount moved if both currencies agree.
  if (!leg) return {};
  const { originalAmount, originalCurrency } = leg;
  // The leg belongs to the linked wallet, so its digits are looked up there and not in the wallet
  // being edited.
  const digits = recordOriginalDigits(leg, findWallet(context.wallets, entry.linkedWalletId));
  // If 100 left and 90 arrived in the same currency, arrivesWhole is false, and following leaves
  // the 90 alone. Equal figures in two currencies do not count as whole either.
  return {
    destinationAmountText: entryNumberText(minorToDecimal(originalAmount, originalCurrency, digits), context.locale),
    arrivesWhole: originalAmount === entry.originalAmount && originalCurrency === entry.originalCurrency,
  };
}

/** The wallet's own spelling of a category that a prefilled entry names. */
export function draftCategory(name: string | undefined, names: readonly string[]): string | undefined {
  const wanted = comparable(name ?? '');
  // A blank name gives undefined without a search. Otherwise " bills " finds "Bills", and the
  // first match wins.
  return wanted ? names.find((known) => comparable(known) === wanted) : undefined;
}

const comparable = (name: string) => name.trim().toLowerCase();
