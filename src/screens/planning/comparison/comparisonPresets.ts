import { addMonthsClamped, dateKey, type MonthKey, monthOf } from '../../../ledger/dates';
import { type ComparisonPeriods, defaultComparisonPeriods, wholeMonthPeriods } from '../../../ledger/periodComparison';

export type ComparisonPreset = 'month' | 'last' | 'custom';

export interface PeriodChoice {
  readonly preset: ComparisonPreset;
  readonly periods: ComparisonPeriods;
}

/** This month so far, or all of last month, each against the month before it. */
export function presetChoice(preset: 'month' | 'last', now = new Date()): PeriodChoice {
  const periods = preset === 'month' ? defaultComparisonPeriods(now) : wholeMonthPeriods(lastMonth(now));
  return { preset, periods };
}

/** The month that was looked at against the one before it; without a month, the running one. */
export function monthChoice(month: MonthKey | undefined, now = new Date()): PeriodChoice {
  if (month === undefined || month === monthOf(dateKey(now))) return presetChoice('month', now);
  if (month === lastMonth(now)) return presetChoice('last', now);
  return { preset: 'custom', periods: wholeMonthPeriods(month) };
}

function lastMonth(now: Date): MonthKey {
  return monthOf(addMonthsClamped(dateKey(now), -1));
}
