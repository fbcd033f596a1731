/*
 * Plays random lives of a schedule through two models and demands the same charges from both.
 * Diary is a plain model that walks day by day, while Schedule drives the ledger's own functions
 * and catches up only on the days of the deeds. A deed reaches the diary only once the ledger has
 * accepted it. Since the diary shares little more than addCalendarDays with the ledger, a mistake
 * in stepping, pausing or pricing shows up as a difference.
 */
import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { minorToDecimal } from '../../localization/money';
import { addCalendarDays } from '../dates';
import { recurringMoneyAtDate } from '../occurrences';
import { testRule, testWallet } from '../testing/records';
import type { DateKey, Minor, RecurringInterval, RecurringRule } from '../types';
import { materializeRecurringEntries } from './catchUp';
import { scheduleEnded } from './commitments';
import { editSchedule, type ScheduleEdit } from './scheduleEdits';
import { replaceRecurringRules, setRecurringActive } from './schedules';

/**
 * The 29th makes the first monthly step a short one: it lands on 28 February, and the step after
 * must return to 29 March.
 */
const START: DateKey = '2025-01-29';

/** What somebody does to a schedule, some days after the deed before. */
type Deed =
  | { readonly kind: 'pause or resume' }
  | { readonly kind: 'end'; readonly inDays: number | undefined }
  | { readonly kind: 'price'; readonly minor: Minor; readonly inDays: number }
  | { readonly kind: 'repeat'; readonly interval: RecurringInterval };

/**
 * Ends may lie up to 40 days back, and undefined removes the end. Prices from 1 to 5 are few
 * enough that the same price often comes up again.
 */
const anyDeed = fc.oneof<fc.Arbitrary<Deed>[]>(
  fc.constant({ kind: 'pause or resume' }),
  fc.record({
    kind: fc.constant('end'),
    inDays: fc.option(fc.integer({ min: -40, max: 90 }), { nil: undefined }),
  }),
  fc.record({ kind: fc.constant('price'), minor: fc.integer({ min: 1, max: 5 }), inDays: fc.nat(60) }),
  fc.record({
    kind: fc.constant('repeat'),
    interval: fc.record({
      unit: fc.constantFrom('day', 'week', 'month', 'year'),
      count: fc.integer({ min: 1, max: 5 }),
    }),
  }),
);
/**
 * Short gaps put several deeds between two due dates; gaps of up to 400 days make one catch-up
 * cover many.
 */
const anyDays = fc.oneof(fc.nat(12), fc.nat(400));

/** A schedule as its owner thinks of it, day by day: a day on which it rests passes, and is never charged. */
class Diary {
  readonly charges: string[] = [];
  paused = false;
  end: DateKey | undefined;
  private today = START;
  private due = START;
  private interval: RecurringInterval = { unit: 'month', count: 1 };
  /**
   * The day of the month that monthly and yearly steps aim for, kept apart from the due date
   * because a short month lowers that one.
   */
  private aimedDay = Number(START.slice(-2));
  private readonly prices = new Map<string, Minor>([['', 1250]]);

  get rests(): boolean {
    return this.paused || (this.end !== undefined && this.due > this.end);
  }

  pass(days: number): void {
    for (let day = 0; day < days; day++) {
      // A charged day has already moved the due date on, so a date still due when its day ends
      // fell in a rest. It passes uncharged, and a later resumption does not make up for it.
      if (this.due === this.today) this.moveOn();
      this.today = addCalendarDays(this.today, 1);
      this.look();
    }
  }

  look(): void {
    if (this.rests || this.due !== this.today) return;
    this.charges.push(`${this.today}: ${this.priceOn(this.today)}`);
    this.moveOn();
  }

  charge(minor: Minor, since: DateKey): void {
    // A price equal to the one in force is not noted. Otherwise it would stand in the way of a
    // different price set later from an earlier day.
    if (this.priceOn(since) !== minor) this.prices.set(since, minor);
  }

  repeatEvery(interval: RecurringInterval): void {
    const byDays = ({ unit }: RecurringInterval) => unit === 'day' || unit === 'week';
    // Steps by days have no day of the month to aim for, so the change to months or years takes it
    // from the due date. Going from months to years keeps the old aim.
    if (byDays(this.interval) && !byDays(interval)) this.aimedDay = Number(this.due.slice(-2));
    this.interval = interval;
  }

  private priceOn(date: DateKey): Minor | undefined {
    // Dates as text sort in calendar order, so the last start not after the date gives the price.
    const since = [...this.prices.keys()].filter((day) => day <= date).sort();
    return this.prices.get(since.at(-1) ?? '');
  }

  private moveOn(): void {
    const { unit, count } = this.interval;
    if (unit === 'day' || unit === 'week') {
      this.due = addCalendarDays(this.due, unit === 'week' ? 7 * count : count);
      return;
    }
    const [year, month] = this.due.split('-').map(Number) as [number, number];
    const later = month + (unit === 'year' ? 12 * count : count);
    // Day 0 of the following month is the last day of the wanted one, and months past 12 roll into
    // the next year. From November, three months on is month 14: February of the next year.
    const lastDay = new Date(Date.UTC(year, later, 0)).getUTCDate();
    const next = new Date(Date.UTC(year, later - 1, Math.min(this.aimedDay, lastDay)));
    this.due = next.toISOString().slice(0, 10) as DateKey;
  }
}

/** The same schedule in a wallet that is opened only on the days of the deeds. */
class Schedule {
  private today = START;
  private wallet = testWallet({}, { recurringEntries: [testRule({ startDate: START, nextDate: START })] });

  get rule(): RecurringRule {
    return this.wallet.recurringEntries[0] as RecurringRule;
  }

  get charges(): string[] {
    return this.wallet.transactions.map(({ date, amount }) => `${date}: ${amount}`);
  }

  pass(days: number): void {
    // Jumps over all the days at once, so the catch-up has to find each due date in between by
    // itself.
    this.today = addCalendarDays(this.today, days);
    this.look();
  }

  look(): void {
    this.wallet = materializeRecurringEntries(this.wallet, this.today);
  }

  /** Does the same to both, where the page offers it and the ledger takes it. */
  play(deed: Deed, diary: Diary): void {
    const { rule, today } = this;
    switch (deed.kind) {
      case 'pause or resume':
        // An ended schedule is not switched, and the diary stays as it is too.
        if (scheduleEnded(rule)) return;
        this.save(setRecurringActive(rule, !rule.active, today));
        // Here rule is still the one from before the switch: if it was active, it is paused now.
        diary.paused = rule.active;
        return;
      case 'end': {
        const end = deed.inDays === undefined ? undefined : addCalendarDays(today, deed.inDays);
        if (this.edit({ dates: { endDate: end ?? '' } })) diary.end = end;
        return;
      }
      case 'price': {
        const since = addCalendarDays(today, deed.inDays);
        if (this.edit({ amountText: minorToDecimal(deed.minor, 'EUR'), priceStart: since })) {
          diary.charge(deed.minor, since);
        }
        return;
      }
      case 'repeat':
        // A resting schedule keeps its repeat in both models; the diary is asked because it knows
        // pauses and ends alike.
        if (!diary.rests && this.edit({ frequency: 'custom', interval: deed.interval })) {
          diary.repeatEvery(deed.interval);
        }
    }
  }

  private edit(changes: Partial<ScheduleEdit>): boolean {
    const { frequency, interval, nextDate, endDate = '' } = this.rule;
    // The price already in force on the next date adds no price change, so each deed alters its
    // own part alone.
    const amountText = minorToDecimal(recurringMoneyAtDate(this.rule, nextDate).originalAmount, 'EUR');
    const unchanged = { frequency, interval, amountText, priceStart: nextDate, dates: { endDate } };
    // Some random deeds are invalid, such as a price that starts after the end. The wallet is
    // assigned only after both calls succeed, so a refusal leaves it untouched, and false keeps
    // the diary in step.
    try {
      this.save(editSchedule(this.rule, { ...unchanged, ...changes }));
      return true;
    } catch {
      return false;
    }
  }

  private save(rule: RecurringRule): void {
    this.wallet = replaceRecurringRules(this.wallet, [rule], `${this.today}T12:00:00.000Z`);
  }
}

test('a schedule charges each of its days on which it runs, and none on which it was paused or had ended', async () => {
  const life = fc.property(fc.array(fc.tuple(anyDays, anyDeed), { maxLength: 12 }), (deeds) => {
    const diary = new Diary();
    const schedule = new Schedule();
    diary.look();
    schedule.look();
    for (const [days, deed] of deeds) {
      diary.pass(days);
      schedule.pass(days);
      schedule.play(deed, diary);
      // A deed can make today count, as when a new end date lets a due schedule run again, so both
      // look once more before the comparison.
      diary.look();
      schedule.look();
      // Comparing after each deed, not just at the end, ties a difference to the deed that caused
      // it.
      expect(schedule.charges).toEqual(diary.charges);
    }
  });
  await fc.assert(life, { numRuns: 300 });
});
