import measureApp from './app';
import type { Measurement } from './run';

/** What of the group `app` has limits, in a minute instead of many. */
export default function measureAppLimits(): Promise<Measurement[]> {
  return measureApp({ '10,000 entries': 10_000 }, [1]);
}
