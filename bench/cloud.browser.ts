/*
 * Makes the measurements of `measureSync` available as a default export.
 */
import { measureSync } from './cloud/sync';
import type { Measurement } from './run';

export default function measureCloud(): Promise<Measurement[]> {
  return measureSync();
}
