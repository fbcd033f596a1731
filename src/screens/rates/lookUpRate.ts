import { createContext } from 'react';
import type { referenceQuote } from '../../cloud/rates/referenceRates';

export type LookUpRate = typeof referenceQuote;

/** How every page that chooses a rate finds an estimate. The shell lends it. */
export const LookUpRateContext = createContext<LookUpRate>(async () => {
  throw new Error('This page stands outside the shell');
});
