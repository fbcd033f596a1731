import type { RecurringFrequency, RecurringInterval } from '../../ledger/types';
import { text, tr } from '../../localization/translate';

export const frequencyNames: Readonly<Record<RecurringFrequency, string>> = {
  daily: text('Daily'),
  weekly: text('Weekly'),
  fortnightly: text('Fortnightly'),
  monthly: text('Monthly'),
  quarterly: text('Quarterly'),
  yearly: text('Yearly'),
  custom: text('Custom'),
};

export const unitNames: Readonly<Record<RecurringInterval['unit'], string>> = {
  day: text('days'),
  week: text('weeks'),
  month: text('months'),
  year: text('years'),
};

/** Whole sentences, because languages bend the words between number and unit. */
const intervalTexts: Readonly<Record<RecurringInterval['unit'], string>> = {
  day: text('Every {count} days'),
  week: text('Every {count} weeks'),
  month: text('Every {count} months'),
  year: text('Every {count} years'),
};

/** How often a schedule repeats, as one line. */
export function recurringFrequencyLabel(frequency: RecurringFrequency, interval?: RecurringInterval): string {
  if (frequency !== 'custom') return tr(frequencyNames[frequency]);
  const { unit, count } = interval ?? { unit: 'day', count: 1 };
  return tr(intervalTexts[unit], undefined, { count });
}
