/** What must hold before a draft is handed to the ledger. Each check throws the sentence that the person reads. */
import { newCategoryColorIssue, normalizeHexColor } from '../../../ledger/categories/colors';
import { sharedCategoryNames } from '../../../ledger/categories/sharedCategories';
import { CORRECTION_CATEGORY, FUTURE_CORRECTION, TRANSFER_CATEGORY } from '../../../ledger/entries/prepare';
import { BELOW_SMALLEST_UNIT } from '../../../ledger/entries/prepareMoney';
import { NAME_LIMITS, nameIssue } from '../../../ledger/names';
import { walletDigits } from '../../../ledger/recordDigits';
import type { TransactionInput } from '../../../ledger/requests';
import type { Minor, Wallet } from '../../../ledger/types';
import { canUseEntryCurrency } from '../../../localization/currencies';
import { convertCurrencyMinor, decimalToMinor } from '../../../localization/money';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { typedNumber } from '../../../ui/inputs/typedNumber';
import {
  amountDigits,
  choosesCategory,
  destinationWallet,
  entryCurrency,
  hasOtherSide,
  isDue,
  isForeign,
  linkedLeg,
} from './draftMeaning';
import { entryConversion } from './entryConversion';
import { type DraftContext, type EntryDraft, NEW_CATEGORY } from './entryDraft';
import { type EntryField, EntryIssue } from './entryIssue';

type Destination = 'destinationWalletId' | 'destinationAmount' | 'destinationAmountText' | 'destinationContext';
type Fee = 'transferFee' | 'transferFeeText';

export function checkName({ name }: EntryDraft): void {
  refuse(nameIssue(name, 'entry'), 'name');
}

/** The amount as plain decimal text. Only a balance can be zero or less. */
export function checkedAmount(draft: EntryDraft, context: DraftContext): string {
  const amountText = typedNumber(draft.amountText, context);
  const amount = Number(amountText);
  const valid = Number.isFinite(amount) && (amount > 0 || draft.action === 'adjusted');
  refuse(valid ? undefined : text('Enter a valid amount.'), 'amount');
  return amountText;
}

export function checkCurrency(draft: EntryDraft, context: DraftContext): void {
  const { baseCurrency } = context.wallet.settings;
  const usable = canUseEntryCurrency(entryCurrency(draft, context), baseCurrency, context.edited?.originalCurrency);
  refuse(usable ? undefined : text('Choose a currency from the list.'), 'currency');
}

/** The exact rate into the wallet's currency. */
export function checkedRate(draft: EntryDraft, context: DraftContext, amountText: string): string {
  if (!isForeign(draft, context)) return '1';
  const { conversion, issue } = entryConversion(draft, context);
  if (conversion) return conversion.rateText;
  const typed = draft.conversionInput === 'amount' ? draft.walletAmountText : draft.rateText;
  refuse(typed.trim() ? undefined : text('Enter the wallet amount or exchange rate.'), 'conversion');
  checkDecimals(draft, context, amountText); // nothing comes of the right rate and a wrong amount
  throw new EntryIssue(issue ?? text('Enter the wallet amount or exchange rate.'), 'conversion');
}

export function checkDecimals(draft: EntryDraft, context: DraftContext, amountText: string): void {
  inField('amount', text('Enter a valid amount.'), () =>
    decimalToMinor(amountText, entryCurrency(draft, context), 'typed', amountDigits(draft, context)),
  );
}

/** A foreign amount can come to nothing in the wallet's currency. */
export function checkConverted(draft: EntryDraft, context: DraftContext): void {
  refuse(entryConversion(draft, context).conversion?.amount === 0 ? BELOW_SMALLEST_UNIT : undefined, 'amount');
}

/** The receiving side of a transfer and its fee. */
export function checkedTransfer(
  draft: EntryDraft,
  context: DraftContext,
  rateText: string,
): Pick<TransactionInput, Destination | Fee> | undefined {
  if (!hasOtherSide(draft, context)) return undefined;
  const { destinationWalletId, transferFeeText } = draft;
  const destinationAmountText = typedNumber(draft.destinationAmountText, context);
  const destinationAmount = Number(destinationAmountText);
  refuse(destinationWalletId ? undefined : text('Choose the wallet receiving this money.'), 'destination');
  refuse(
    destinationAmount > 0 ? undefined : text('Enter the amount received in the other wallet.'),
    'destinationAmount',
  );
  checkReceived(draft, context, destinationAmountText);
  const fee = transferFeeText.trim() ? checkedFee(draft, context, rateText) : undefined;
  return {
    destinationContext: context.destinationContexts.get(destinationWalletId),
    destinationWalletId,
    destinationAmount,
    destinationAmountText,
    ...(fee && { transferFee: Number(fee), transferFeeText: fee }),
  };
}

function checkReceived(draft: EntryDraft, context: DraftContext, amountText: string): void {
  const destination = destinationWallet(draft, context);
  if (!destination) throw new EntryIssue('Choose the other wallet.', 'destination');
  const leg = linkedLeg(context);
  const currency = leg?.originalCurrency ?? destination.settings.baseCurrency;
  const amount = inField('destinationAmount', text('Check the transfer amounts.'), () =>
    decimalToMinor(amountText, currency, 'typed', walletDigits(destination, currency)),
  );
  refuse(amount > 0 ? undefined : text('Enter a positive amount in the other wallet.'), 'destinationAmount');
  const vanishes = comesToNothing(destination, amount, currency, leg?.rateText);
  refuse(vanishes ? BELOW_SMALLEST_UNIT : undefined, 'destinationAmount');
}

function checkedFee(draft: EntryDraft, context: DraftContext, rateText: string): string {
  const currency = entryCurrency(draft, context);
  const feeText = typedNumber(draft.transferFeeText, context);
  const fee = inField('transferFee', text('Check the transfer amounts.'), () =>
    decimalToMinor(feeText, currency, 'typed', walletDigits(context.wallet, currency)),
  );
  refuse(fee < 0 ? text('The fee cannot be negative.') : undefined, 'transferFee');
  const vanishes = fee > 0 && comesToNothing(context.wallet, fee, currency, rateText);
  refuse(vanishes ? text('This fee is below the smallest unit in your wallet currency.') : undefined, 'transferFee');
  return feeText;
}

function comesToNothing(wallet: Wallet, amount: Minor, currency: string, rateText = '1'): boolean {
  const digits = [walletDigits(wallet, currency), walletDigits(wallet)] as const;
  return convertCurrencyMinor(amount, currency, wallet.settings.baseCurrency, rateText, ...digits) === 0;
}

export function checkDate(draft: EntryDraft, context: DraftContext): void {
  refuse(draft.action === 'adjusted' && !isDue(draft, context) ? FUTURE_CORRECTION : undefined, 'date');
}

/** The category as it was chosen or typed, and the colour of a new one. */
export function checkedCategory(
  draft: EntryDraft,
  { wallet, edited }: DraftContext,
): Pick<TransactionInput, 'category' | 'categoryColor'> {
  const category = categoryName(draft);
  refuse(category ? undefined : text('Choose a category.'), 'category');
  refuse(nameIssue(category, 'category'), 'category');
  const tooLong = category.length > NAME_LIMITS.category;
  refuse(tooLong ? text('Keep the category name to 100 characters or fewer.') : undefined, 'category');
  if (!choosesCategory(draft)) return { category };
  const exists = sharedCategoryNames(wallet).includes(category);
  if (draft.category !== NEW_CATEGORY) {
    // It has another name by now, and the old one would not be free for a new category.
    refuse(exists || category === edited?.category ? undefined : text('Choose a category.'), 'category');
    return { category };
  }
  const { color = '', proposed = false } = draft.newCategory ?? {};
  refuse(exists ? text('That category already exists. Choose it from the list instead.') : undefined, 'category');
  refuse(proposed ? undefined : newCategoryColorIssue(wallet, color), 'category');
  return { category, categoryColor: normalizeHexColor(color) };
}

function categoryName({ action, category, newCategory }: EntryDraft): string {
  if (action === 'moved') return TRANSFER_CATEGORY;
  if (action === 'adjusted') return CORRECTION_CATEGORY;
  return category === NEW_CATEGORY ? (newCategory?.name ?? '') : category;
}

function refuse(issue: string | undefined, field: EntryField): void {
  if (issue) throw new EntryIssue(issue, field);
}

function inField<T>(field: EntryField, fallback: string, work: () => T): T {
  try {
    return work();
  } catch (error) {
    throw new EntryIssue(errorMessage(error, fallback), field);
  }
}
