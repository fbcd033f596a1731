import { use, useEffect, useRef, useState } from 'react';
import type { ReferenceRequest } from '../../cloud/rates/referenceRequest';
import type { ReferenceQuote } from '../../ledger/types';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';
import { type LookUpRate, LookUpRateContext } from './lookUpRate';

/** Whether an estimate came from the service, or was on this device already. */
export type QuoteRetrieval = 'network' | 'public-cache';

export type LookupState =
  | { readonly phase: 'idle' | 'busy' }
  | { readonly phase: 'found'; readonly quote: ReferenceQuote; readonly retrieval: QuoteRetrieval }
  | { readonly phase: 'failed'; readonly message: string };

/** Looks an estimate up when it is told to. A lookup that was cancelled, or whose page is gone, changes nothing. */
export function useRateLookup(request: ReferenceRequest) {
  const [state, setState] = useState<LookupState>({ phase: 'idle' });
  const lookUp = use(LookUpRateContext);
  const running = useRef<AbortController>(undefined);
  const cancel = () => {
    running.current?.abort();
    setState({ phase: 'idle' });
  };
  useEffect(() => () => running.current?.abort(), []);

  const load = () => {
    running.current?.abort();
    const lookup = new AbortController();
    running.current = lookup;
    setState({ phase: 'busy' });
    void outcomeOf(() => lookUp(request, lookup.signal)).then((outcome) => {
      if (!lookup.signal.aborted) setState(outcome);
    });
  };
  return { state, load, cancel };
}

async function outcomeOf(lookUp: () => ReturnType<LookUpRate>): Promise<LookupState> {
  try {
    const { quote, cached } = await lookUp();
    return { phase: 'found', quote, retrieval: cached ? 'public-cache' : 'network' };
  } catch (error) {
    const fallback = text('A reference rate could not be loaded. Keep your rate or enter one manually.');
    return { phase: 'failed', message: errorMessage(error, fallback) };
  }
}
