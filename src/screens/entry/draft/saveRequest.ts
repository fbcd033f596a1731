import { validRecurringInterval } from '../../../ledger/dates';
import { revisionOf } from '../../../ledger/entryFields';
import { definedFields } from '../../../ledger/fields';
import { requiredName } from '../../../ledger/names';
import type { TransactionInput } from '../../../ledger/requests';
import type { Transaction } from '../../../ledger/types';
import { assertWalletContext } from '../../../ledger/walletContext';
import { decimalFraction } from '../../../localization/money';
import { text, tr } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { typedNumber } from '../../../ui/inputs/typedNumber';
import { entryNote, entryTitle } from '../../rows/entryWords';
import { currentRateUse } from './currentRateUse';
import {
  checkConverted,
  checkCurrency,
  checkDate,
  checkDecimals,
  checkedAmount,
  checkedCategory,
  checkedRate,
  checkedTransfer,
  checkName,
} from './draftChecks';
import { countsAtOnce, destinationCurrency, entryCurrency, entryType, isForeign } from './draftMeaning';
import type { DraftContext, EntryDraft } from './entryDraft';
import { EntryIssue } from './entryIssue';

/** What the ledger is asked to save. Throws for the first thing that stands in the way; the order is a promise. */
export function saveRequest(draft: EntryDraft, context: DraftContext): TransactionInput {
  checkName(draft);
  assertWalletContext(context.wallet, context.walletContext);
  const amountText = checkedAmount(draft, context);
  checkCurrency(draft, context);
  const rateText = checkedRate(draft, context, amountText);
  checkDecimals(draft, context, amountText);
  checkConverted(draft, context);
  const transfer = checkedTransfer(draft, context, rateText);
  const category = checkedCategory(draft, context);
  checkDate(draft, context);
  const { edited } = context;
  const sentText = amountWithoutFee(draft, context, amountText, transfer);
  return definedFields<TransactionInput>({
    walletContext: context.walletContext,
    expectedRevision: edited && revisionOf(edited),
    status: countsAtOnce(draft, context) ? 'posted' : 'pending_confirmation',
    ...requestedWords(draft, edited),
    amount: Number(sentText),
    amountText: sentText,
    currency: entryCurrency(draft, context),
    ...requestedRate(draft, context, rateText),
    type: entryType(draft, context),
    action: draft.action,
    transferFeeTitle: tr('Transfer fee'),
    ...transfer,
    ...category,
    // Another category takes the place of all that the amount was shared out over.
    splits: edited?.splits && category.category !== edited.category ? [] : undefined,
    date: draft.date,
    recurringFrequency: draft.recurringFrequency,
    recurringInterval: draft.recurringFrequency === 'custom' ? draft.recurringInterval : undefined,
    recurringMode: draft.recurringMode,
  });
}

/** A balance check's own words are shown translated, and stay as they were unless somebody changes them. */
function requestedWords({ action, name, memo }: EntryDraft, edited: Transaction | undefined) {
  const sameName = edited && action === 'adjusted' && name.trim() === entryTitle(edited);
  const sameNote = edited && memo.trim() === entryNote(edited);
  return {
    name: requiredName(sameName ? edited.title : name, 'entry'),
    memo: (sameNote ? edited.memo : memo.trim()) || undefined,
  };
}

/**
 * Between wallets of one currency, a person may well tell all that left: what arrived and the fee. The fee is spent on
 * its own, and would otherwise leave twice.
 */
function amountWithoutFee(
  draft: EntryDraft,
  context: DraftContext,
  amountText: string,
  transfer: ReturnType<typeof checkedTransfer>,
): string {
  const { destinationAmountText: received, transferFeeText: fee } = transfer ?? {};
  const isOneCurrency =
    !isForeign(draft, context) && destinationCurrency(draft, context) === entryCurrency(draft, context);
  if (!received || !fee || !isOneCurrency) return amountText;
  return thousandths(amountText) === thousandths(received) + thousandths(fee) ? received : amountText;
}

/** Exact, since no wallet gives a currency more than three decimals. */
function thousandths(amountText: string): bigint {
  const { numerator, denominator } = decimalFraction(amountText);
  return (numerator * 1000n) / denominator;
}

type RateRequest = Pick<
  TransactionInput,
  'exchangeRate' | 'rateText' | 'rateUse' | 'ratePolicyReview' | 'rateQuote' | 'walletAmountText' | 'exchangeRateSource'
>;

function requestedRate(draft: EntryDraft, context: DraftContext, rateText: string): RateRequest {
  if (!isForeign(draft, context)) return { exchangeRate: 1, rateText, exchangeRateSource: 'base' };
  const typesAmount = draft.conversionInput === 'amount';
  return {
    exchangeRate: Number(rateText),
    rateText,
    rateUse: checkedRateUse(draft, context, rateText),
    ratePolicyReview: draft.ratePolicyReview,
    rateQuote: draft.rateQuote,
    walletAmountText: typesAmount ? typedNumber(draft.walletAmountText, context) : undefined,
    exchangeRateSource: draft.exchangeRateSource,
  };
}

function checkedRateUse(draft: EntryDraft, context: DraftContext, rateText: string): TransactionInput['rateUse'] {
  try {
    return currentRateUse(draft, context, rateText);
  } catch (error) {
    throw new EntryIssue(errorMessage(error, text('Review the conversion.')), 'conversion');
  }
}

/** Checked once a save has begun, like everything that the ledger can refuse. */
export function checkRepeat({ recurringFrequency, recurringInterval }: TransactionInput): void {
  if (recurringFrequency && !validRecurringInterval(recurringFrequency, recurringInterval)) {
    throw new EntryIssue('Choose a repeating interval from 1 to 366.', 'repeat');
  }
}
