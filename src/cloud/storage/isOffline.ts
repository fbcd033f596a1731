import { knownToBeOffline } from '../../platform/connection';
import { CloudRequestError } from './cloudErrors';

/** The device has no connection: nothing that a person needs to be told of work that runs by itself. */
export function isOffline(error: unknown): boolean {
  if (error instanceof CloudRequestError && (error.kind === 'network' || error.kind === 'timeout')) return true;
  return knownToBeOffline();
}
