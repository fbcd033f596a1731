/** What a person can change in a draft, and what changes with it. */
import { walletDigits } from '../../../ledger/recordDigits';
import type { DateKey, EntryAction, Wallet } from '../../../ledger/types';
import { changeTypedNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { amountDigits, categoryKind, repeats, statedBalance } from './draftMeaning';
import { type DraftContext, type EntryDraft, NEW_CATEGORY, type NewCategory } from './entryDraft';
import { followedDraft } from './followedDraft';

/** Fields that stand for themselves. The others have a change of their own. */
type PlainField =
  | 'destinationWalletId'
  | 'transferFeeText'
  | 'name'
  | 'memo'
  | 'postedChoice'
  | 'recurringFrequency'
  | 'recurringInterval'
  | 'recurringMode'
  | 'lastFrequency';

export type DraftChange =
  Partial<Pick<EntryDraft, PlainField>> | ((draft: EntryDraft, context: DraftContext) => Partial<EntryDraft>);

export function changedDraft(draft: EntryDraft, context: DraftContext, change: DraftChange): EntryDraft {
  const changes = typeof change === 'function' ? change(draft, context) : change;
  return followedDraft({ ...draft, ...changes }, context);
}

export function changeAction(action: EntryAction): DraftChange {
  return (draft, context) => {
    const { wallet, edited } = context;
    // The balance of an edited correction is no amount that anybody spent or received.
    const turnsOver = edited && (action === 'adjusted') !== (draft.action === 'adjusted');
    return {
      action,
      category: keptCategory(draft.category, wallet.categories[categoryKind({ action })]),
      ...(turnsOver && { amountText: draft.otherAmountText, otherAmountText: draft.amountText }),
      ...(!repeats({ action }, context) && { recurringFrequency: undefined }),
      feedback: '',
    };
  };
}

export function changeAmount(amountText: string): DraftChange {
  return ({ conversionInput }) =>
    // A rate that comes from two amounts is another one now, and so is an amount that comes from a rate.
    conversionInput === 'amount'
      ? { amountText, ratePolicyReview: undefined, heldRateUse: undefined }
      : { amountText, walletAmountText: '' };
}

/** From then on it is left alone. */
export function changeReceivedAmount(destinationAmountText: string): DraftChange {
  return () => ({ destinationAmountText, arrivesWhole: false });
}

export function changeCurrency(currency: string): DraftChange {
  return (draft, context) => {
    const losesDecimals = amountDigits(draft, context) === 3 && walletDigits(context.wallet, currency) < 3;
    return { currency, ...(losesDecimals && { amountText: withTwoDecimals(draft, context) }), feedback: '' };
  };
}

/** The "1.500" of a currency with three decimals would look like thousands in another one. */
function withTwoDecimals({ amountText }: EntryDraft, { locale }: DraftContext): string {
  const shorter = (plain: string) => (/\.\d\d0$/.test(plain) ? plain.slice(0, -1) : undefined);
  return changeTypedNumber(amountText, locale, shorter) ?? amountText;
}

export function changeDate(date: DateKey): DraftChange {
  return (draft, context) => {
    if (date === draft.date) return {};
    // Otherwise another day alone would correct the difference between the two.
    const untouched =
      context.edited && draft.action === 'adjusted' && draft.amountText === statedBalance(context, draft.date);
    return {
      date,
      dateMoved: true,
      heldRateUse: undefined,
      ratePolicyReview: undefined,
      ...(untouched && { amountText: statedBalance(context, date) }),
    };
  };
}

export function chooseCategory(category: EntryDraft['category']): DraftChange {
  return () => ({ category, feedback: '' });
}

/** A category that does not exist yet. It is created when the entry is saved. */
export function chooseNewCategory(newCategory: NewCategory): DraftChange {
  return () => ({ newCategory, category: NEW_CATEGORY, feedback: '' });
}

function keptCategory(
  category: EntryDraft['category'],
  names: Wallet['categories']['expense'],
): EntryDraft['category'] {
  return category === NEW_CATEGORY || names.includes(category) ? category : '';
}
