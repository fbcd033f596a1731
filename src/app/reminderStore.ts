import type { DateKey } from '../ledger/types';
import { createStore } from '../platform/store';

/** What is known of one kind of reminders while the vault is open. */
interface OpenReminders {
  readonly enabled: boolean;
  readonly scheduled: number;
  /** Later days that wait for their turn. */
  readonly deferred: number;
  /** Dates whose reminder would have come already. */
  readonly needsReview: readonly DateKey[];
  /** Why the last update failed, as English source text. */
  readonly updateError: string;
  /** Somebody is turning them on or off. */
  readonly changing: boolean;
  /** What somebody wanted when that failed. */
  readonly failedChange: boolean | undefined;
  /** The wallet of a tapped reminder has been chosen, and its page is open. The shell may have started anew for it. */
  readonly reviewing: boolean;
}

export interface Reminders extends OpenReminders {
  /** The update that runs, perhaps behind a lock; one that it replaced publishes nothing. */
  readonly update: object | undefined;
  /** One was tapped, perhaps while the vault was locked: its page is to be opened. Each tap is another object. */
  readonly openRequested: object | undefined;
}

/** What a lock leaves. */
export const NOTHING_KNOWN: OpenReminders = {
  enabled: false,
  scheduled: 0,
  deferred: 0,
  needsReview: [],
  updateError: '',
  changing: false,
  failedChange: undefined,
  reviewing: false,
};

export const createReminders = () =>
  createStore<Reminders>({ ...NOTHING_KNOWN, update: undefined, openRequested: undefined });
