import type { DateKey, RateOrigin, RatePolicy, ReferenceQuote } from '../../../ledger/types';
import { formatUiDecimal } from '../../../localization/formatDates';

/** A rate as it is being written, from one currency to the wallet's. */
export interface PairRate {
  readonly from: string;
  readonly startsOn: DateKey;
  /** As typed. */
  readonly rateText: string;
  /** The estimate that the text came from. */
  readonly quote?: ReferenceQuote | undefined;
  /** Where the saved rate came from, until somebody types another one. */
  readonly origin?: RateOrigin | undefined;
}

export function newPairRate(from: string, startsOn: DateKey): PairRate {
  return { from, startsOn, rateText: '' };
}

export function savedPairRate({ from, startsOn, origin }: RatePolicy): PairRate {
  return { from, startsOn, rateText: formatUiDecimal(origin.rateText), quote: origin.quote, origin };
}
