import { makeRateOrigin, validRateOrigin } from '../../../ledger/rates/rateOrigins';
import { activeRatePolicy } from '../../../ledger/rates/savedRates';
import type { RateOrigin, RateUse } from '../../../ledger/types';
import { entryCurrency } from './draftMeaning';
import type { DraftContext, EntryDraft } from './entryDraft';

/** Where the rate of a foreign entry comes from, as the ledger keeps it. Throws when that cannot be told. */
export function currentRateUse(draft: EntryDraft, { wallet }: DraftContext, rateText: string): RateUse {
  const { heldRateUse, candidateOrigin, rateQuote, quoteRetrieval, date } = draft;
  if (heldRateUse?.origin.rateText === rateText) return heldRateUse;
  const { baseCurrency } = wallet.settings;
  const currency = entryCurrency(draft);
  const isCandidate = validRateOrigin(candidateOrigin, currency, baseCurrency, rateText);
  const origin: RateOrigin = isCandidate
    ? candidateOrigin
    : makeRateOrigin(currency, baseCurrency, rateText, rateQuote ? 'online' : 'manual', rateQuote);
  const policy = activeRatePolicy(wallet, currency, baseCurrency, date);
  return {
    origin,
    retrieval: isCandidate || rateQuote ? quoteRetrieval : 'entered',
    // A saved rate is in force, and the person departs from it knowingly.
    ...(policy && { overridePolicy: { id: policy.id, revision: policy.revision } }),
  };
}
