import type { PageLocks } from './locksContract';

/** The locks that all pages of this browser share; absent in browsers and contexts without them. */
export const pageLocks = (): PageLocks | undefined => globalThis.navigator?.locks;
