/** What a person can change about the exchange rate of a foreign entry. */

import { walletDigits } from '../../../ledger/recordDigits';
import type { RatePolicyReview } from '../../../ledger/requests';
import type { RateOrigin, ReferenceQuote } from '../../../ledger/types';
import { minorToDecimal } from '../../../localization/money';
import { entryNumberText } from '../../../ui/inputs/normalizeEntryNumber';
import type { DraftChange } from './draftChanges';
import { entryConversion } from './entryConversion';
import type { EntryDraft, RateFields } from './entryDraft';
import { ENTERED_RATE } from './followedDraft';

const TYPED_RATE = { ...ENTERED_RATE, ratePolicyReview: undefined };

/** The other value is typed from now on, and starts with what was worked out. */
export function switchConversion(conversionInput: RateFields['conversionInput']): DraftChange {
  return (draft, context) => {
    if (conversionInput === draft.conversionInput) return {};
    const { conversion } = entryConversion(draft, context);
    if (!conversion) return { ...(!offeredRate(draft) && TYPED_RATE), conversionInput };
    const { amount, rateText } = conversion;
    if (conversionInput === 'amount') {
      const { wallet, locale } = context;
      const walletAmount = minorToDecimal(amount, wallet.settings.baseCurrency, walletDigits(wallet));
      return { ...TYPED_RATE, conversionInput, walletAmountText: entryNumberText(walletAmount, locale) };
    }
    // A rate says more than the amount rounded with it, so a look at the amount leaves it.
    const kept = entryConversion({ ...draft, conversionInput }, context).conversion;
    const shown = kept?.amount === amount ? kept.rateText : rateText;
    return { ...TYPED_RATE, conversionInput, rateText: entryNumberText(shown, context.locale) };
  };
}

export function changeWalletAmount(walletAmountText: string): DraftChange {
  return () => ({ ...TYPED_RATE, walletAmountText });
}

export function changeRate(rateText: string): DraftChange {
  return () => ({ ...TYPED_RATE, rateText, walletAmountText: '' });
}

/** Lets a held rate be typed over. */
export function editConversion(): DraftChange {
  return () => TYPED_RATE;
}

/** The rate used last for this pair, until a person has said anything about the rate. */
export function offeredRate(draft: EntryDraft): RateOrigin | undefined {
  const { heldRateUse, quoteRetrieval, candidateOrigin, rateText } = draft;
  return heldRateUse || quoteRetrieval !== 'last-used' || rateText.trim() ? undefined : candidateOrigin;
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
