/*
 * Compares the app's formatting of 1,000 amounts and dates with the platform's `Intl`, once with a
 * single kept formatter and once with a new one per value. Only the ratios have limits, so a slow
 * machine does not fail by itself. The locale is configured first and then read back, so both
 * sides write in the same one.
 */
import {
  configureFormatting,
  currentFormattingLocale,
  formatCurrency,
  formatDate,
} from '../src/localization/formattingStore';
import { medianMs } from './median';
import type { Measurement } from './run';

const COUNT = 1000;
/**
 * Cents, every third amount positive: 5, -12, -33, 68 and so on.
 */
const amounts = Array.from({ length: COUNT }, (_, index) => (index % 3 ? -1 : 1) * (index * index * 7 + 5));
/**
 * `Date.UTC` carries surplus days into the next month: index 31 gives 2024-02-01.
 */
const days = Array.from({ length: COUNT }, (_, index) =>
  new Date(Date.UTC(2024, 0, 1 + index)).toISOString().slice(0, 10),
);

/** A list writes the amounts and dates of its rows on every draw. The platform alone does the same for comparison. */
export default async function measure(): Promise<Measurement[]> {
  configureFormatting('en-GB', 'EUR');
  const locale = currentFormattingLocale();
  const newMoney = () => new Intl.NumberFormat(locale, { style: 'currency', currency: 'EUR' });
  const newDate = (options: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' });
  const date = { dateStyle: 'medium' } as const;
  const heading = { weekday: 'short', month: 'short', day: 'numeric' } as const;
  return [
    ...(await compare('amounts', amounts, formatCurrency, newMoney, (amount) => amount / 100)),
    ...(await compare(
      'dates',
      days,
      (day) => formatDate(day),
      () => newDate(date),
      noon,
    )),
    ...(await compare(
      'day headings',
      days,
      (day) => formatDate(day, { ...heading }),
      () => newDate(heading),
      noon,
    )),
  ];
}

/**
 * Noon in UTC, read by formatters set to UTC, stays on the same day.
 */
function noon(day: string): Date {
  return new Date(`${day}T12:00:00Z`);
}

async function compare<Value, Read>(
  subject: string,
  values: readonly Value[],
  format: (value: Value) => string,
  newFormatter: () => { format(value: Read): string },
  read: (value: Value) => Read,
): Promise<Measurement[]> {
  const kept = newFormatter();
  const ours = await medianMs(() => values.map((value) => format(value)), 99);
  const withKept = await medianMs(() => values.map((value) => kept.format(read(value))), 99);
  // Only nine runs instead of 99, as each builds 1,000 formatters.
  const withNew = await medianMs(() => values.map((value) => newFormatter().format(read(value))));
  const name = `${COUNT.toLocaleString('en')} ${subject}`;
  // If ours takes 2 ms, the kept formatter 1 ms and new ones 40 ms, the ratios are 2 and 0.05,
  // both within their limits.
  return [
    { name, value: ours, unit: 'ms' },
    { name: `${name}, one kept Intl formatter`, value: withKept, unit: 'ms' },
    { name: `${name}, a new Intl formatter each time`, value: withNew, unit: 'ms' },
    { name: `${name}, cost against the kept formatter`, value: ours / withKept, unit: 'times', limit: 5 },
    { name: `${name}, cost against new formatters`, value: ours / withNew, unit: 'times', limit: 0.1 },
  ];
}
