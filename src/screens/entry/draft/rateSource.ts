import { text } from '../../../localization/translate';
import type { EntryConversion } from './entryConversion';
import type { EntryDraft } from './entryDraft';

/** Says where the rate on the form comes from. One that waits for its review is not held, and counts as entered. */
export function rateSource(draft: EntryDraft, { approximate }: EntryConversion): string {
  const { conversionInput, heldRateUse, quoteRetrieval, candidateOrigin, rateQuote } = draft;
  if (conversionInput === 'amount') {
    return approximate ? text('Calculated from amounts (rounded)') : text('Calculated from amounts');
  }
  if (heldRateUse?.policyId) return text('Saved rate');
  if (heldRateUse?.retrieval === 'saved-entry') return text('Recorded rate');
  if (quoteRetrieval === 'last-used' && candidateOrigin) return text('Previous rate');
  return rateQuote ? text('Reference estimate') : text('Entered rate');
}
