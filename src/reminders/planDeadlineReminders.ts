import { addCalendarDays, isCalendarDate } from '../ledger/dates';
import type { DateKey, RecurringRule } from '../ledger/types';
import { DEADLINE_PREFIX, type PlannedReminder, reminderOn } from './plannedReminder';

export type DeadlineRecord = Pick<RecurringRule, 'trialEndsOn' | 'cancelBy'>;

export interface DeadlinePlan {
  /** The earliest first. */
  readonly reminders: readonly PlannedReminder[];
  /** How many later ones found no room. */
  readonly deferredDays: number;
  /** Deadlines whose reminder would have come already. */
  readonly needsReview: readonly DateKey[];
}

/** A reminder on the day before each date on which a trial ends or a subscription has to be cancelled. */
export function planDeadlineReminders(
  records: readonly DeadlineRecord[],
  now = new Date(),
  capacity = 32,
): DeadlinePlan {
  const dates = records.flatMap(({ trialEndsOn, cancelBy }) => [trialEndsOn, cancelBy]).filter(isCalendarDate);
  const planned = [...new Set(dates)]
    .sort()
    .map((date) => ({ date, reminder: reminderOn(addCalendarDays(date, -1), DEADLINE_PREFIX) }));
  const isAhead = ({ reminder }: (typeof planned)[number]) => reminder.fireAt > now.getTime();
  const reminders = planned.filter(isAhead).map(({ reminder }) => reminder);
  const room = Number.isFinite(capacity) ? Math.max(0, Math.floor(capacity)) : 0;
  return {
    reminders: reminders.slice(0, room),
    deferredDays: Math.max(0, reminders.length - room),
    needsReview: planned.filter((each) => !isAhead(each)).map(({ date }) => date),
  };
}
