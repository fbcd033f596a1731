import { cachedRateUse } from '../../../ledger/rates/rateOrigins';
import { activeRatePolicy, policyRateUse } from '../../../ledger/rates/savedRates';
import { sameValue } from '../../../ledger/sameValue';
import type { Transaction } from '../../../ledger/types';
import { entryNumberText } from '../../../ui/inputs/normalizeEntryNumber';
import { destinationCurrency, entryCurrency } from './draftMeaning';
import type { DraftContext, EntryDraft, RateFields } from './entryDraft';

/** Where the rate comes from when a person types it. */
export const ENTERED_RATE = {
  heldRateUse: undefined,
  candidateOrigin: undefined,
  quoteRetrieval: 'entered',
  rateQuote: undefined,
  exchangeRateSource: 'manual',
} as const satisfies Partial<RateFields>;

/**
 * The draft after a change of its own or of the wallets: the rate follows the currency, the date and the saved rates,
 * and the amount received follows the amount moved. Nothing that stayed the same is touched.
 */
export function followedDraft(draft: EntryDraft, context: DraftContext): EntryDraft {
  return withTransferFollowed(withRateFollowed(draft, context), context);
}

function withRateFollowed(draft: EntryDraft, context: DraftContext): EntryDraft {
  if (draft.action === 'adjusted') return draft; // what was said about the rate waits for another kind of entry
  const { baseCurrency, ratePolicies = [] } = context.wallet.settings;
  const currency = entryCurrency(draft, context);
  const rate = [currency, draft.date, baseCurrency];
  const savedRates = ratePolicies.filter(({ from, to }) => from === currency && to === baseCurrency);
  const moved = !sameItems(rate, draft.followed.rate);
  if (!moved && sameValue(savedRates, draft.followed.savedRates)) return draft;
  // A saved rate that changes meanwhile leaves what a person typed, and replaces only the one applied before it.
  const follows = moved || draft.heldRateUse?.retrieval === 'saved-policy';
  return {
    ...draft,
    ...(follows && followingRate(draft, context)),
    ratePolicyReview: undefined,
    dateMoved: false,
    followed: { ...draft.followed, rate, savedRates },
  };
}

function followingRate(draft: EntryDraft, context: DraftContext): Partial<RateFields> {
  const { edited } = context;
  if (draft.dateMoved && hasOwnConversion(draft)) return ENTERED_RATE;
  if (edited && entryCurrency(draft, context) === edited.originalCurrency && draft.date === edited.date) {
    return ownRate(edited, context);
  }
  return { walletAmountText: '', ...savedRate(draft, context) };
}

/** What a person typed about the rate outlives a change of the date. */
function hasOwnConversion(draft: EntryDraft): boolean {
  if (draft.conversionInput === 'amount') return draft.walletAmountText.trim() !== '';
  return draft.rateText.trim() !== '' && !draft.rateQuote && draft.exchangeRateSource === 'manual';
}

function ownRate(entry: Transaction, { locale }: DraftContext): Partial<RateFields> {
  return {
    conversionInput: 'rate',
    heldRateUse: entry.rateUse && !entry.needsRateReview ? { ...entry.rateUse, retrieval: 'saved-entry' } : undefined,
    candidateOrigin: entry.rateUse?.origin,
    quoteRetrieval: 'saved-entry',
    rateQuote: entry.rateQuote,
    rateText: entryNumberText(entry.rateText ?? String(entry.exchangeRate), locale),
    exchangeRateSource: entry.exchangeRateSource,
  };
}

/** A saved rate is applied. The rate used last is only offered. */
function savedRate(draft: EntryDraft, context: DraftContext): Partial<RateFields> {
  const { wallet, locale } = context;
  const { baseCurrency, cachedRates } = wallet.settings;
  const currency = entryCurrency(draft, context);
  const policy = activeRatePolicy(wallet, currency, baseCurrency, draft.date);
  if (policy) {
    const { origin } = policy;
    return {
      heldRateUse: policyRateUse(policy),
      conversionInput: 'rate',
      candidateOrigin: origin,
      quoteRetrieval: 'saved-policy',
      rateQuote: origin.quote,
      rateText: entryNumberText(origin.rateText, locale),
      exchangeRateSource: origin.kind === 'reference' ? 'online' : 'cached',
    };
  }
  return {
    heldRateUse: undefined,
    conversionInput: 'amount',
    candidateOrigin: cachedRateUse(cachedRates[`${currency}/${baseCurrency}`], currency, baseCurrency)?.origin,
    quoteRetrieval: 'last-used',
    rateQuote: undefined,
    rateText: '',
    exchangeRateSource: 'manual',
  };
}

/**
 * Between wallets of one currency, what arrives is what leaves until a person says otherwise. What they say is gone with
 * the currency that they said it in.
 */
function withTransferFollowed(draft: EntryDraft, context: DraftContext): EntryDraft {
  if (draft.action !== 'moved') return draft;
  const currency = entryCurrency(draft, context);
  const received = destinationCurrency(draft, context);
  const transfer = [draft.amountText, currency, received];
  const before = draft.followed.transfer;
  if (sameItems(transfer, before)) return draft;
  const arrivesInOther = before !== undefined && before[2] !== received;
  const free = draft.arrivesWhole || arrivesInOther || draft.destinationAmountText.trim() === '';
  return {
    ...draft,
    ...(free && {
      destinationAmountText: received === currency ? draft.amountText : '',
      arrivesWhole: received === currency,
    }),
    followed: { ...draft.followed, transfer },
  };
}

function sameItems(items: readonly unknown[], others: readonly unknown[] | undefined): boolean {
  return others !== undefined && items.every((item, index) => item === others[index]);
}
