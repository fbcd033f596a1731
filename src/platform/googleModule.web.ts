/*
 * Answers undefined in browsers, where there is no native module to find.
 */
import type { GoogleModule } from './googleModuleContract';

export function findGoogleModule(): GoogleModule | undefined {
  return undefined;
}
