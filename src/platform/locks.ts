import type { PageLocks } from './locksContract';

/** A phone runs the app once: there are no other pages to coordinate with. */
export const pageLocks = (): PageLocks | undefined => undefined;
