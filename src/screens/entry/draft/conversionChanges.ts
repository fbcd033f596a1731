/** What a person can change about the exchange rate of a foreign entry. */

import { walletDigits } from '../../../ledger/precision';
import type { RatePolicyReview } from '../../../ledger/requests';
import type { ReferenceQuote } from '../../../ledger/types';
import { minorToDecimal } from '../../../localization/money';
import { entryNumberText } from '../../../ui/inputs/normalizeEntryNumber';
import type { DraftChange } from './draftChanges';
import { type EntryConversion, entryConversion } from './entryConversion';
import type { DraftContext, RateFields } from './entryDraft';
import { ENTERED_RATE } from './followedDraft';

const TYPED_RATE = { ...ENTERED_RATE, ratePolicyReview: undefined };

/** The other value is typed from now on, and starts with what was worked out. */
export function switchConversion(conversionInput: RateFields['conversionInput']): DraftChange {
  return (draft, context) => {
    if (conversionInput === draft.conversionInput) return {};
    const { conversion } = entryConversion(draft, context);
    return { ...TYPED_RATE, conversionInput, ...(conversion && typedText(conversionInput, conversion, context)) };
  };
}

function typedText(
  conversionInput: RateFields['conversionInput'],
  { amount, rateText }: EntryConversion,
  { wallet, locale }: DraftContext,
): Partial<RateFields> {
  if (conversionInput === 'rate') return { rateText: entryNumberText(rateText, locale) };
  const walletAmount = minorToDecimal(amount, wallet.settings.baseCurrency, walletDigits(wallet));
  return { walletAmountText: entryNumberText(walletAmount, locale) };
}

export function changeWalletAmount(walletAmountText: string): DraftChange {
  return () => ({ ...TYPED_RATE, walletAmountText });
}

export function changeRate(rateText: string): DraftChange {
  return () => ({ ...TYPED_RATE, rateText });
}

/** Lets a held rate be typed over. */
export function editConversion(): DraftChange {
  return () => TYPED_RATE;
}

export function takePreviousRate(): DraftChange {
  return ({ candidateOrigin }, { locale }) =>
    candidateOrigin
      ? {
          conversionInput: 'rate',
          rateText: entryNumberText(candidateOrigin.rateText, locale),
          rateQuote: candidateOrigin.quote,
          ratePolicyReview: undefined,
        }
      : {};
}

export function applyReferenceRate(rateQuote: ReferenceQuote, quoteRetrieval: 'network' | 'public-cache'): DraftChange {
  return (_, { locale }) => ({
    conversionInput: 'rate',
    quoteRetrieval,
    rateQuote,
    rateText: entryNumberText(rateQuote.rateText, locale),
    exchangeRateSource: 'online',
    candidateOrigin: undefined,
    heldRateUse: undefined,
    ratePolicyReview: undefined,
  });
}

/** Confirms where the rate is used again, or withdraws that. */
export function reviewRateReuse(ratePolicyReview: RatePolicyReview | undefined): DraftChange {
  return () => ({ ratePolicyReview });
}
