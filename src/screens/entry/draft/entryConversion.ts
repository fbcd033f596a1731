/*
 * Works out what a foreign amount comes to in the wallet's base currency, from the typed amount
 * and either a typed wallet amount or a typed rate. The draft's conversionInput picks the path,
 * and both paths turn typed text into numbers before they use it. A failure in either path is
 * thrown and becomes the issue text in one place. A draft that is not foreign yields an empty
 * object, so callers must allow for neither field being set.
 */
import { amountConversion } from '../../../ledger/entries/amountConversion';
import { canonicalRate, recordableRate } from '../../../ledger/rates/exactRates';
import { recordOriginalDigits, walletDigits } from '../../../ledger/recordDigits';
import type { Minor, Transaction } from '../../../ledger/types';
import { convertCurrencyMinor, decimalToMinor } from '../../../localization/money';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { typedNumber } from '../../../ui/inputs/typedNumber';
import { entryCurrency, isForeign } from './draftMeaning';
import type { DraftContext, EntryDraft } from './entryDraft';

export interface EntryConversion {
  /** In the wallet's currency. */
  readonly amount: Minor;
  readonly rateText: string;
  /** Whether the rate had to be rounded. */
  readonly approximate: boolean;
}

/** What a foreign amount comes to, or why that cannot be said. While a person types, that is no error yet. */
export function entryConversion(
  draft: EntryDraft,
  context: DraftContext,
): { readonly conversion?: EntryConversion; readonly issue?: string } {
  if (!isForeign(draft, context)) return {};
  try {
    return { conversion: draft.conversionInput === 'amount' ? fromAmounts(draft, context) : fromRate(draft, context) };
  } catch (error) {
    return { issue: errorMessage(error, text('Review the conversion.')) };
  }
}

function fromAmounts(draft: EntryDraft, context: DraftContext): EntryConversion {
  const { wallet } = context;
  const currency = entryCurrency(draft, context);
  return amountConversion(
    typedNumber(draft.amountText, context),
    typedNumber(draft.walletAmountText, context),
    currency,
    wallet.settings.baseCurrency,
    walletDigits(wallet, currency),
    walletDigits(wallet),
  );
}

function fromRate(draft: EntryDraft, context: DraftContext): EntryConversion {
  const { wallet, edited } = context;
  const { baseCurrency } = wallet.settings;
  const currency = entryCurrency(draft, context);
  const rateText = recordableRate(typedNumber(draft.rateText, context));
  const amountText = typedNumber(draft.amountText, context);
  // This comes before the conversion, which would compute the amount afresh. An entry recorded as
  // 10.00 at 0.9 with 8.99 in the wallet gives 8.99 again, not 9.00.
  if (edited && isUnchanged(edited, currency, rateText, amountText, context)) {
    return { amount: edited.amount, rateText, approximate: false };
  }
  const digits = walletDigits(wallet, currency);
  const typed = decimalToMinor(amountText, currency, 'reject', digits);
  const amount = convertCurrencyMinor(typed, currency, baseCurrency, rateText, digits, walletDigits(wallet));
  return { amount, rateText, approximate: false };
}

/** An entry keeps the amount it was recorded with, even where its rate would round to another one today. */
function isUnchanged(
  entry: Transaction,
  currency: string,
  rateText: string,
  amountText: string,
  { wallet }: DraftContext,
): boolean {
  // The amount is parsed with the digits the entry was recorded with, because originalAmount
  // counts units of that size: 12.5 is 1250 with two digits but 12500 with three.
  return (
    currency === entry.originalCurrency &&
    rateText === canonicalRate(entry.rateText ?? entry.exchangeRate) &&
    decimalToMinor(amountText, currency, 'reject', recordOriginalDigits(entry, wallet)) === entry.originalAmount
  );
}
