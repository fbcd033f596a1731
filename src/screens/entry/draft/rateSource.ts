import { text } from '../../../localization/translate';
import { currentRateUse } from './currentRateUse';
import type { EntryConversion } from './entryConversion';
import type { DraftContext, EntryDraft } from './entryDraft';

/** Says where the rate on the form comes from, as it will be kept. */
export function rateSource(draft: EntryDraft, context: DraftContext, conversion: EntryConversion): string {
  if (draft.conversionInput === 'amount') {
    return conversion.approximate ? text('Calculated from amounts (rounded)') : text('Calculated from amounts');
  }
  const { policyId, retrieval, origin } = currentRateUse(draft, context, conversion.rateText);
  if (policyId) return text('Saved rate');
  if (retrieval === 'saved-entry') return text('Recorded rate');
  if (retrieval === 'last-used') return text('Previous rate');
  return origin.kind === 'reference' ? text('Reference estimate') : text('Entered rate');
}
