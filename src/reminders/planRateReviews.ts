import { addCalendarDays, calendarDaysBetween, dateKey, isCalendarDate } from '../ledger/dates';
import type { RatePolicy } from '../ledger/types';
import { type PlannedReminder, RATE_REVIEW_PREFIX, reminderOn } from './plannedReminder';

const LIMIT = 16;

export type RateReviewRecord = Pick<RatePolicy, 'startsOn' | 'endsOn' | 'lastReviewedOn' | 'reviewEveryDays'>;

export interface RateReviewPlan {
  /** The earliest first. */
  readonly reminders: readonly PlannedReminder[];
  /** How many later ones found no room. */
  readonly deferred: number;
}

/** A reminder on each day on which a saved exchange rate is due for a review. */
export function planRateReviews(
  records: readonly RateReviewRecord[],
  now = new Date(),
  capacity = LIMIT,
): RateReviewPlan {
  const days = new Map(
    records.flatMap((record) => reviewsOf(record, now)).map((reminder) => [reminder.identifier, reminder]),
  );
  const reminders = [...days.values()].sort((one, other) => one.fireAt - other.fireAt);
  return { reminders: reminders.slice(0, capacity), deferred: Math.max(0, reminders.length - capacity) };
}

/** The next reviews of one rate, counted from the last one in whole intervals. */
function reviewsOf({ startsOn, endsOn, lastReviewedOn, reviewEveryDays }: RateReviewRecord, now: Date) {
  const today = dateKey(now);
  const every = Number.isInteger(reviewEveryDays) && reviewEveryDays <= 366 ? reviewEveryDays : 0;
  if (every < 1 || !isCalendarDate(lastReviewedOn) || !isCalendarDate(startsOn)) return [];
  const from = startsOn > today ? startsOn : today;
  const steps = Math.max(1, Math.floor(calendarDaysBetween(lastReviewedOn, from) / every));
  const reviews: PlannedReminder[] = [];
  let day = addCalendarDays(lastReviewedOn, steps * every);
  while (isCalendarDate(day) && (!endsOn || day <= endsOn) && reviews.length < LIMIT) {
    const reminder = reminderOn(day, RATE_REVIEW_PREFIX);
    if (day >= startsOn && reminder.fireAt > now.getTime()) reviews.push(reminder);
    day = addCalendarDays(day, every);
  }
  return reviews;
}
