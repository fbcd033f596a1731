import { firstDayOf, type MonthKey, monthOf } from '../../../ledger/dates';
import {
  daysOf,
  type SpendingPeriod,
  type SpendingTick,
  type SpendingTimeline,
  shiftMonth,
} from '../../../ledger/spending/timeline';
import type { DateKey, Minor } from '../../../ledger/types';
import { formatUiNumber } from '../../../localization/formatDates';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { shareOfMoney } from '../../../localization/money';
import { isRtl } from '../../../localization/presentation';
import { listed, tr } from '../../../localization/translate';
import { dayText, rangeText } from './dayTexts';

/** What the spending card shows, and the day on which it is read. */
export interface ShownSpending {
  readonly period: SpendingPeriod;
  readonly today: DateKey;
  readonly timeline: SpendingTimeline;
}

/** Less than before is good, more is not. */
export type Tone = 'muted' | 'income' | 'expense';

export interface ToneText {
  readonly text: string;
  readonly tone: Tone;
}

/** The year stands beside months of other years. */
export function monthText(month: MonthKey, today: DateKey, style: 'long' | 'short' = 'long'): string {
  const year = month.slice(0, 4) === today.slice(0, 4) ? {} : ({ year: 'numeric' } as const);
  return formatDate(firstDayOf(month), { month: style, ...year });
}

export function spendingDates({ period, today, timeline }: ShownSpending): string {
  if (period === 'all') return tr('Since {month}', undefined, { month: monthText(timeline.firstMonth, today) });
  const days = daysOf(period);
  const last = period === monthOf(today) ? today : (days.at(-1) as DateKey);
  return rangeText(days[0] as DateKey, last);
}

/** How the spending compares with what was usual, or that there is none. */
export function spendingPace(shown: ShownSpending): ToneText | undefined {
  const { period, timeline } = shown;
  if (comparesMonths(timeline) && period !== 'all') return comparedWithLastMonth(shown, period);
  if (isEmpty(timeline)) return { text: nothingSpent(shown), tone: 'muted' };
  return period === 'all' && timeline.total !== 0 ? { text: monthlyAverage(shown), tone: 'muted' } : undefined;
}

export function isEmpty({ total, categories }: SpendingTimeline): boolean {
  return total === 0 && [...categories.values()].every((amount) => amount === 0);
}

/** Something was spent in the month before. */
export function comparesMonths({ previousDays }: SpendingTimeline): boolean {
  return previousDays?.some((amount) => amount > 0) === true;
}

function nothingSpent({ period, today }: ShownSpending): string {
  if (period === 'all') return tr('Nothing spent yet');
  const month = monthText(period, today);
  return period === monthOf(today)
    ? tr('Nothing spent in {month} yet', undefined, { month })
    : tr('Nothing spent in {month}', undefined, { month });
}

function monthlyAverage({ today, timeline }: ShownSpending): string {
  const { firstMonth, total } = timeline;
  const month = monthText(firstMonth, today);
  const months = monthNumber(monthOf(today)) - monthNumber(firstMonth) + 1;
  if (months === 1) return tr('All in {month} so far', undefined, { month });
  const amount = formatCurrency(shareOfMoney(total, 1, months));
  return tr('About {amount} a month since {month}', undefined, { amount, month });
}

const monthNumber = (month: MonthKey) => Number(month.slice(0, 4)) * 12 + Number(month.slice(5));

function comparedWithLastMonth({ today, timeline }: ShownSpending, period: MonthKey): ToneText {
  const difference = timeline.total - (timeline.previousTotal ?? 0);
  const running = period === monthOf(today);
  const values = { month: monthText(shiftMonth(period, -1), today), amount: formatCurrency(Math.abs(difference)) };
  if (difference === 0) {
    const text = running
      ? tr('Same as {month} by this day', undefined, values)
      : tr('Same as {month}', undefined, values);
    return { text, tone: 'muted' };
  }
  if (difference < 0) {
    const text = running
      ? tr('{amount} less than {month} by this day', undefined, values)
      : tr('{amount} less than {month}', undefined, values);
    return { text, tone: 'income' };
  }
  const text = running
    ? tr('{amount} more than {month} by this day', undefined, values)
    : tr('{amount} more than {month}', undefined, values);
  return { text, tone: 'expense' };
}

export function tickText({ key }: SpendingTick, { timeline, today }: Omit<ShownSpending, 'period'>): string {
  return timeline.unit === 'month' ? monthText(key as MonthKey, today) : dayText(key as DateKey);
}

/** What a tick of the ruler has to tell. */
export function tickDescription(index: number, shown: ShownSpending): string {
  const { period, timeline, today } = shown;
  const tick = timeline.ticks[index] as SpendingTick;
  const date = tickText(tick, shown);
  if (timeline.unit === 'month') {
    return tr('{date}: {amount}', undefined, { date, amount: formatCurrency(tick.amount) });
  }
  const soFar = timeline.ticks.slice(0, index + 1).reduce((sum, { amount }) => sum + amount, 0);
  const before = comparesMonths(timeline) ? timeline.previousDays?.[index] : undefined;
  return listed(
    date,
    tr('{amount} so far', undefined, { amount: formatCurrency(soFar) }),
    before === undefined || period === 'all'
      ? undefined
      : tr('{month} had {amount}', undefined, {
          month: monthText(shiftMonth(period, -1), today, 'short'),
          amount: formatCurrency(before),
        }),
  );
}

/** How a category's spending has changed since the month before. */
export function changeSince(before: Minor, amount: Minor): ToneText {
  if (before <= 0) return { text: tr('new'), tone: 'muted' };
  const percent = Math.round(((amount - before) / before) * 100);
  if (percent === 0) return { text: tr('same'), tone: 'muted' };
  return percent > 0
    ? { text: percentText(percent, '+'), tone: 'expense' }
    : { text: percentText(-percent, '\u2212'), tone: 'income' };
}

/** Written in Arabic, its sign stands where amounts have theirs, and that changes with the digits. */
export function percentText(percent: number, sign = ''): string {
  const text = tr('{percent}%', undefined, { percent: `${sign}${formatUiNumber(percent)}` });
  if (!isRtl()) return text;
  return /[٠-٩]/.test(text) ? `\u061c${text}\u061c` : `\u2066${text}\u2069`;
}
