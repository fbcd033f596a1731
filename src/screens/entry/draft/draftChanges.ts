/** What a person can change in a draft, and what changes with it. */
import type { DateKey, EntryAction, Wallet } from '../../../ledger/types';
import { categoryKind } from './draftMeaning';
import { type DraftContext, type EntryDraft, NEW_CATEGORY, type NewCategory } from './entryDraft';
import { followedDraft } from './followedDraft';

/** Fields that stand for themselves. The others have a change of their own. */
type PlainField =
  | 'destinationWalletId'
  | 'destinationAmountText'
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
  return (draft, { wallet }) => {
    const type = action === 'received' || action === 'refunded' ? 'income' : 'expense';
    const repeats = action === 'spent' || action === 'received';
    return {
      action,
      type,
      category: keptCategory(draft.category, wallet.categories[categoryKind({ action, type })]),
      ...(action === 'adjusted' && { currency: wallet.settings.baseCurrency }),
      ...(!repeats && { recurringFrequency: undefined }),
      feedback: '',
    };
  };
}

export function changeAmount(amountText: string): DraftChange {
  return ({ conversionInput }) =>
    // A rate that comes from two amounts is another one now.
    conversionInput === 'amount' ? { amountText, ratePolicyReview: undefined, heldRateUse: undefined } : { amountText };
}

export function changeCurrency(currency: string): DraftChange {
  return () => ({ currency, feedback: '' });
}

export function changeDate(date: DateKey): DraftChange {
  return (draft) =>
    date === draft.date ? {} : { date, dateMoved: true, heldRateUse: undefined, ratePolicyReview: undefined };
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
