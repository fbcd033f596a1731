/*
 * Calculates the entries that schedules would bring within a range of days, without changing the
 * wallet. Each active, undeleted rule is stepped from its next date to the end of the range, and
 * dates already recorded or deleted are left out. The results are grouped by schedule, not sorted
 * by day across them.
 */
import { isCalendarDate, nextRecurringDate } from '../dates';
import { occurrenceFields, settledBy } from '../occurrences';
import type { DateKey, RecurringRule, Transaction, Wallet } from '../types';
import { deletedBy, recurringAnchor } from './schedules';

/** The most due dates that one call steps through, over all schedules together. */
export const MAX_PROJECTION_STEPS = 20_000;

export class ProjectionLimitError extends Error {
  override readonly name = 'ProjectionLimitError';
  constructor() {
    super('Too many scheduled occurrences to calculate safely. Review the schedule dates.');
  }
}

/** The entries that the schedules will bring between two days, both included. They are never stored. */
export function recurringProjections(wallet: Wallet, first: DateKey, last: DateKey): Transaction[] {
  if (!isCalendarDate(first) || !isCalendarDate(last) || first > last) return [];
  const isDeleted = deletedBy(wallet.tombstones);
  const rules = wallet.recurringEntries.filter(
    (rule) => rule.active && isCalendarDate(rule.nextDate) && rule.nextDate <= last && !isDeleted(rule),
  );
  if (rules.length === 0) return [];

  const isSettled = settledBy(wallet.transactions, wallet.tombstones);
  const projections: Transaction[] = [];
  let steps = 0;
  for (const rule of rules) {
    let date = rule.nextDate;
    while (date <= last && (!rule.endDate || date <= rule.endDate)) {
      steps += 1;
      // Dates before the range count as steps too, so an old next date can reach the limit even
      // when the range is a single day.
      if (steps > MAX_PROJECTION_STEPS) throw new ProjectionLimitError();
      if (date >= first && !isSettled(rule.id, date)) projections.push(projection(rule, date));
      date = nextRecurringDate(date, rule.frequency, recurringAnchor(rule), rule.interval);
    }
  }
  return projections;
}

function projection(rule: RecurringRule, date: DateKey): Transaction {
  // A fixed noon instead of the clock gives the same projection the same timestamps on each call.
  const noon = `${date}T12:00:00`;
  return {
    ...occurrenceFields(rule, date),
    id: `projection-${rule.id}-${date}`,
    status: 'projected',
    revision: 0,
    createdAt: noon,
    updatedAt: noon,
  };
}
