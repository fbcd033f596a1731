import { makeRateOrigin, validRateOrigin } from '../../../ledger/rates/rateOrigins';
import { departingRateUse } from '../../../ledger/rates/savedRates';
import type { RateUse } from '../../../ledger/types';
import { entryCurrency } from './draftMeaning';
import type { DraftContext, EntryDraft } from './entryDraft';

/** Where the rate of a foreign entry comes from, as the ledger keeps it. Throws when that cannot be told. */
export function currentRateUse(draft: EntryDraft, context: DraftContext, rateText: string): RateUse {
  const { heldRateUse, candidateOrigin, rateQuote, quoteRetrieval, date } = draft;
  if (heldRateUse?.origin.rateText === rateText) return heldRateUse;
  const { wallet } = context;
  const { baseCurrency } = wallet.settings;
  const currency = entryCurrency(draft, context);
  const isCandidate = validRateOrigin(candidateOrigin, currency, baseCurrency, rateText);
  const origin = isCandidate
    ? candidateOrigin
    : makeRateOrigin(currency, baseCurrency, rateText, rateQuote ? 'online' : 'manual', rateQuote);
  return departingRateUse(wallet, date, { origin, retrieval: isCandidate || rateQuote ? quoteRetrieval : 'entered' });
}
