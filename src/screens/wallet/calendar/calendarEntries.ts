import { entriesByDay } from '../../../ledger/entriesByDay';
import { isPosted } from '../../../ledger/entryFields';
import { latestFirst } from '../../../ledger/entryOrder';
import { recurringProjections } from '../../../ledger/recurring/projections';
import type { DateKey, EntryType, Minor, Transaction, Wallet } from '../../../ledger/types';
import { sumMoney } from '../../../localization/money';
import type { DayMark } from '../../../ui/dates/DayMarks';

export interface CalendarDay {
  /** Recorded, planned and forecast, the latest first. */
  readonly entries: readonly Transaction[];
  /** What was recorded, in the direction in which it moved: transfers, refunds and corrections count, too. */
  readonly income: Minor;
  readonly expense: Minor;
  /** Absent forecasts: the schedules bring more than can be counted. */
  readonly forecastFailed: boolean;
}

export function calendarDay(wallet: Wallet, date: DateKey): CalendarDay {
  const stored = entriesByDay(wallet.transactions).get(date) ?? [];
  const forecast = projectionsBetween(wallet, date, date);
  const total = (type: EntryType) =>
    sumMoney(stored.filter((entry) => entry.type === type && isPosted(entry)).map(({ amount }) => amount));
  return {
    entries: [...stored, ...(forecast ?? [])].sort(latestFirst),
    income: total('income'),
    expense: total('expense'),
    forecastFailed: !forecast,
  };
}

/** The marks of each day, in the order in which they were met. */
export function calendarIndicators(
  wallet: Wallet,
  dates: readonly DateKey[],
): ReadonlyMap<DateKey, readonly DayMark[]> {
  const marks = new Map(dates.map((date) => [date, new Set<DayMark>()]));
  const days = entriesByDay(wallet.transactions);
  for (const [date, found] of marks) {
    for (const entry of days.get(date) ?? []) found.add(isPosted(entry) ? entry.type : 'scheduled');
  }
  const sorted = [...dates].sort();
  const [first, last] = [sorted[0], sorted.at(-1)];
  const forecast = first && last && projectionsBetween(wallet, first, last);
  for (const { date } of forecast || []) marks.get(date)?.add('scheduled');
  return new Map([...marks].map(([date, found]) => [date, [...found]]));
}

function projectionsBetween(wallet: Wallet, first: DateKey, last: DateKey): readonly Transaction[] | undefined {
  try {
    return recurringProjections(wallet, first, last);
  } catch {
    return undefined; // too many to count: what is stored can still be shown
  }
}
