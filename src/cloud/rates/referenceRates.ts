import type { ReferenceQuote } from '../../ledger/types';
import { cacheFile } from '../../platform/cacheFile';
import { cloudFetch } from '../storage/cloudFetch';
import { downloadReferenceQuote, LOOKUP_CANCELLED } from './downloadReferenceQuote';
import { MAX_RATE_CACHE_CHARACTERS, ReferenceCache } from './ReferenceCache';
import type { ReferenceRequest } from './referenceRequest';

export const publicRateStore = cacheFile('quonda-public-reference-rates-v1.json', MAX_RATE_CACHE_CHARACTERS);

/** The one of the app. */
const cache = new ReferenceCache(publicRateStore);

export interface FoundQuote {
  readonly quote: ReferenceQuote;
  /** Whether it was on this device already. */
  readonly cached: boolean;
}

/** An estimate from this device, or else from the service. */
export async function referenceQuote(request: ReferenceRequest, signal: AbortSignal): Promise<FoundQuote> {
  const assertWanted = () => {
    if (signal.aborted) throw new Error(LOOKUP_CANCELLED);
  };
  const known = await cache.get(request);
  assertWanted();
  if (known) return { quote: known, cached: true };
  const quote = await downloadReferenceQuote(request, { fetcher: cloudFetch, signal });
  assertWanted();
  await cache.put(quote);
  assertWanted();
  return { quote, cached: false };
}

/** Removes every estimate from this device: together they tell in which currencies somebody paid, and when. */
export const clearReferenceCache = () => cache.clear();
