import { CombinedError } from '../../platform/combinedError';
import { storageFull } from '../../platform/storageFull';
import { WebVaultAccessError } from '../../vault/browser/tabLease';
import type { RootState } from '../rootState';

/** The state of an app that cannot use its storage, and why, as far as a person can do something about it. */
export const unavailable = (error: unknown): Pick<RootState, 'startup'> => ({
  startup: { phase: 'unavailable', issue: issueOf(error) },
});

function issueOf(error: unknown) {
  if (error instanceof WebVaultAccessError) return error.issue;
  const causes = error instanceof CombinedError ? error.errors : [error];
  return causes.some((cause) => storageFull(cause)) ? 'no-room' : undefined;
}
