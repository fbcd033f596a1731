import { cachedRateUse } from '../../../ledger/rates/rateOrigins';
import { activeRatePolicy, policyRateUse } from '../../../ledger/rates/savedRates';
import type { Transaction } from '../../../ledger/types';
import { entryNumberText } from '../../../ui/inputs/normalizeEntryNumber';
import { destinationWallet, entryCurrency } from './draftMeaning';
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
  const { baseCurrency, ratePolicies } = context.wallet.settings;
  const rate = [entryCurrency(draft), draft.date, baseCurrency, ratePolicies];
  if (sameItems(rate, draft.followed.rate)) return draft;
  return {
    ...draft,
    ...followingRate(draft, context),
    ratePolicyReview: undefined,
    dateMoved: false,
    followed: { ...draft.followed, rate },
  };
}

function followingRate(draft: EntryDraft, context: DraftContext): Partial<RateFields> {
  const { edited } = context;
  if (draft.dateMoved && hasOwnConversion(draft)) return ENTERED_RATE;
  if (edited && entryCurrency(draft) === edited.originalCurrency && draft.date === edited.date) {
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
    heldRateUse: entry.rateUse && !entry.needsRateReview ? { ...entry.rateUse, retrieval: 'saved-entry' } : undefined,
    candidateOrigin: entry.rateUse?.origin,
    quoteRetrieval: 'saved-entry',
    rateQuote: entry.rateQuote,
    rateText: entryNumberText(entry.rateText ?? String(entry.exchangeRate), locale),
    exchangeRateSource: entry.exchangeRateSource,
  };
}

/** A saved rate is applied. The rate used last is only offered. */
function savedRate(draft: EntryDraft, { wallet, locale }: DraftContext): Partial<RateFields> {
  const { baseCurrency, cachedRates } = wallet.settings;
  const currency = entryCurrency(draft);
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

/** In a new transfer between wallets of one currency, what arrives is what leaves until a person says otherwise. */
function withTransferFollowed(draft: EntryDraft, context: DraftContext): EntryDraft {
  if (context.edited) return draft;
  const currency = entryCurrency(draft);
  const received = destinationWallet(draft, context)?.settings.baseCurrency;
  const transfer = [draft.amountText, currency, draft.action, received];
  if (sameItems(transfer, draft.followed.transfer)) return draft;
  const mirrors = draft.action === 'moved' && received === currency;
  return {
    ...draft,
    ...(mirrors && { destinationAmountText: draft.amountText }),
    followed: { ...draft.followed, transfer },
  };
}

function sameItems(items: readonly unknown[], others: readonly unknown[] | undefined): boolean {
  return others !== undefined && items.every((item, index) => item === others[index]);
}
