import type { DateKey } from '../ledger/types';

/** What the switch of one kind of reminders shows and does. */
interface ReminderSwitch {
  /** Whether this device can deliver reminders. A browser cannot. */
  readonly available: boolean;
  readonly enabled: boolean;
  readonly busy: boolean;
  /** English source text, or nothing. */
  readonly error: string;
  /** Never fails: what goes wrong shows in `error`. */
  readonly onChange: (on: boolean) => Promise<void>;
  readonly onRetry: () => void;
}

export interface RateReminderState extends ReminderSwitch {
  readonly scheduled: number;
  /** Later days that wait for their turn. */
  readonly deferred: number;
  /** Somebody has tapped a reminder and wants to see the saved rates. */
  readonly openRequested: boolean;
  readonly onDismiss: () => void;
}

export interface DeadlineReminderState extends ReminderSwitch {
  readonly scheduledDays: number;
  /** Later days that wait for their turn. */
  readonly deferredDays: number;
  /** Deadlines whose reminder would have come already. */
  readonly needsReview: readonly DateKey[];
  /** Fails when no test can be scheduled. */
  readonly onTest: () => Promise<void>;
}
