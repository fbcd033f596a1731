import type { DateKey } from '../ledger/types';

export const DEADLINE_PREFIX = 'quonda-subscription-deadline-v1-';
export const RATE_REVIEW_PREFIX = 'quonda-rate-review-v1-';

/** One notification on one day. */
export interface PlannedReminder {
  /** The prefix of its kind and the day, so that there is at most one of a kind on a day. */
  readonly identifier: string;
  /** 09:00 local time, in ms since the epoch. */
  readonly fireAt: number;
}

export function reminderOn(day: DateKey, prefix: string): PlannedReminder {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return { identifier: prefix + day, fireAt: new Date(year, month - 1, date, 9).getTime() };
}
