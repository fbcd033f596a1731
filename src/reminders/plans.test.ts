import * as fc from 'fast-check';
import { afterEach, expect, test } from 'vitest';
import { addCalendarDays, calendarDaysBetween, dateKey } from '../ledger/dates';
import type { DateKey } from '../ledger/types';
import { planDeadlineReminders } from './planDeadlineReminders';
import { planRateReviews, type RateReviewRecord } from './planRateReviews';

const { TZ } = process.env;
afterEach(() => {
  if (TZ === undefined) delete process.env.TZ;
  else process.env.TZ = TZ;
});

const days = (first: DateKey, count: number) => Array.from({ length: count }, (_, day) => addCalendarDays(first, day));
const daysOf = (reminders: readonly { readonly identifier: string }[]) =>
  reminders.map(({ identifier }) => identifier.slice(-10));

// Both change their clocks twice, one of them by half an hour.
test.each(['Europe/Berlin', 'Australia/Lord_Howe'])(
  'through a whole year in %s a reminder comes at nine on the day before',
  (timeZone) => {
    process.env.TZ = timeZone;
    const clock = new Intl.DateTimeFormat('sv', { timeZone, dateStyle: 'short', timeStyle: 'short' });
    const records = days('2027-01-01', 400).map((cancelBy) => ({ cancelBy }));
    for (let now = Date.UTC(2027, 0, 1, 12); now < Date.UTC(2028, 0, 1); now += 23 * 3_600_000) {
      const { reminders, needsReview } = planDeadlineReminders(records, new Date(now));
      const today = clock.format(now).slice(0, 10) as DateKey;
      const next = clock.format(now).slice(11) < '09:00' ? today : addCalendarDays(today, 1);
      expect(reminders.map(({ fireAt }) => clock.format(fireAt))).toEqual(days(next, 32).map((day) => `${day} 09:00`));
      expect(daysOf(reminders)).toEqual(days(next, 32));
      expect(needsReview.at(-1)).toBe(next);
    }
  },
);

const NOW = new Date(2027, 1, 20, 9, 30);

test.each<[string, Parameters<typeof planDeadlineReminders>[0], number, object]>([
  ['the last day of a month', [{ cancelBy: '2027-03-01' }], 32, { days: ['2027-02-28'] }],
  ['tomorrow, too late for today', [{ trialEndsOn: '2027-02-21' }], 32, { needsReview: ['2027-02-21'] }],
  ['one day for two reasons', [{ trialEndsOn: '2027-04-02', cancelBy: '2027-04-02' }], 32, { days: ['2027-04-01'] }],
  ['no day of the calendar', [{ cancelBy: '2027-02-30' }, { trialEndsOn: '' as DateKey }], 32, {}],
  [
    'more than there is room for',
    [{ cancelBy: '2027-04-02' }, { cancelBy: '2027-04-01' }],
    1.9,
    { days: ['2027-03-31'], deferred: 1 },
  ],
  ['room for nothing', [{ cancelBy: '2027-04-02' }], Number.NaN, { deferred: 1 }],
])('deadlines: %s', (_name, records, capacity, expected) => {
  const { reminders, deferredDays, needsReview } = planDeadlineReminders(records, NOW, capacity);
  expect({ days: daysOf(reminders), deferred: deferredDays, needsReview }).toEqual({
    days: [],
    deferred: 0,
    needsReview: [],
    ...expected,
  });
});

const arbitraryDay = fc.integer({ min: -400, max: 400 }).map((day) => addCalendarDays('2027-03-28', day));
const arbitraryRate: fc.Arbitrary<RateReviewRecord> = fc.record(
  {
    startsOn: arbitraryDay,
    endsOn: arbitraryDay,
    lastReviewedOn: arbitraryDay,
    reviewEveryDays: fc.integer({ min: 0, max: 40 }),
  },
  { requiredKeys: ['startsOn', 'lastReviewedOn', 'reviewEveryDays'] },
);

/** Looks at every single day. */
function reviewDays({ startsOn, endsOn, lastReviewedOn, reviewEveryDays }: RateReviewRecord, now: Date): string[] {
  const firstDay = now.getHours() < 9 ? dateKey(now) : addCalendarDays(dateKey(now), 1);
  const isDue = (day: DateKey) => {
    const passed = calendarDaysBetween(lastReviewedOn, day);
    return day >= startsOn && (!endsOn || day <= endsOn) && passed > 0 && passed % reviewEveryDays === 0;
  };
  return days(firstDay, 1600).filter(isDue).slice(0, 16);
}

test('saved rates are reviewed in whole intervals after the last review, as long as they hold', async () => {
  process.env.TZ = 'Europe/Berlin';
  const moment = fc.date({ min: new Date(2027, 0, 1), max: new Date(2028, 0, 1), noInvalidDate: true });
  await fc.assert(
    fc.property(fc.array(arbitraryRate, { maxLength: 3 }), moment, (records, now) => {
      const expected = [...new Set(records.flatMap((record) => reviewDays(record, now)))].sort();
      const { reminders, deferred } = planRateReviews(records, now);
      expect(daysOf(reminders)).toEqual(expected.slice(0, 16));
      expect(deferred).toBe(Math.max(0, expected.length - 16));
      expect(reminders.every(({ fireAt }) => new Date(fireAt).getHours() === 9 && fireAt > now.getTime())).toBe(true);
    }),
  );
});

test('a rate that holds from the last day there is has one review at most', () => {
  const rate = { startsOn: '9999-12-31', lastReviewedOn: '2027-03-28', reviewEveryDays: 7 } as const;
  expect(planRateReviews([rate], new Date(2027, 3, 1)).reminders).toEqual([]);
});
