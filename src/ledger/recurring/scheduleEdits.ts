/** What a person changes on a schedule. Each returns a new one. */
import { recurringInterval } from '../dates';
import { nextRevision } from '../entryFields';
import { omit } from '../fields';
import type { DateKey, RecurringFrequency, RecurringInterval, RecurringMode, RecurringRule } from '../types';
import { scheduleRecurringPrice, updateRecurringDates } from './schedules';

export interface ScheduleEdit {
  readonly frequency: RecurringFrequency;
  readonly interval: RecurringInterval | undefined;
  /** A plain decimal. The price in force on that day changes nothing. */
  readonly amountText: string;
  readonly priceStart: DateKey;
  /** An empty text removes the date. */
  readonly dates: Parameters<typeof updateRecurringDates>[1];
}

/** The next date stays: a changed repeat takes effect from there on. */
export function editSchedule(rule: RecurringRule, edit: ScheduleEdit): RecurringRule {
  const { frequency, interval, amountText, priceStart, dates } = edit;
  const step = recurringInterval(frequency, interval);
  const repeated = { ...omit(rule, ['interval']), frequency, ...(frequency === 'custom' && { interval: step }) };
  return scheduleRecurringPrice(updateRecurringDates(repeated, dates), amountText, priceStart);
}

export function recurringMode({ mode = 'auto_post' }: RecurringRule): RecurringMode {
  return mode;
}

/** Lets a schedule ask for its entries instead of recording them, or the other way round. */
export function switchRecurringMode(rule: RecurringRule): RecurringRule {
  const mode = recurringMode(rule) === 'auto_post' ? 'remind_only' : 'auto_post';
  return { ...rule, mode, revision: nextRevision(rule) };
}

export function removePriceChange(rule: RecurringRule, effectiveDate: DateKey): RecurringRule {
  const priceChanges = (rule.priceChanges ?? []).filter((change) => change.effectiveDate !== effectiveDate);
  return { ...rule, priceChanges, revision: nextRevision(rule) };
}
