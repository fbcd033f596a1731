/*
 * Checks the edits a person can make to a schedule: repeat, dates, price, mode, and the removal of
 * a price. The cases start from the same unchanged edit and vary single parts of it, so that what
 * moves in the result can be traced to one field.
 */
import { expect, test } from 'vitest';
import { testRule } from '../testing/records';
import { editSchedule, removePriceChange, type ScheduleEdit, switchRecurringMode } from './scheduleEdits';

const unchanged: ScheduleEdit = {
  frequency: 'monthly',
  interval: undefined,
  amountText: '12.50',
  priceStart: '2025-01-31',
  dates: { endDate: '', trialEndsOn: '', cancelBy: '' },
};

test('an edit changes the repeat, the dates and the price from a day on, and leaves the schedule’s own price', () => {
  // The new price becomes a change from 31 January on, and the amount stays 1250. The added price
  // takes a revision of its own: this edit ends at 3, the unchanged one further down at 2.
  const rule = testRule({ trialEndsOn: '2025-01-30' });
  const edited = editSchedule(rule, {
    ...unchanged,
    frequency: 'custom',
    interval: { unit: 'week', count: 6 },
    amountText: '14',
    dates: { endDate: '2025-12-31', trialEndsOn: '', cancelBy: '2025-02-10' },
  });
  expect(edited).toMatchObject({
    interval: { unit: 'week', count: 6 },
    nextDate: rule.nextDate,
    amount: 1250,
    endDate: '2025-12-31',
    cancelBy: '2025-02-10',
    priceChanges: [{ amount: 1400, effectiveDate: '2025-01-31' }],
    revision: 3,
  });
  // The key itself must be gone, which a matcher that treats undefined as absent would not show.
  expect('trialEndsOn' in edited).toBe(false);
  // By now 14 is the price in force on that day, so repeating it adds no second change.
  const monthlyAgain = editSchedule(edited, { ...unchanged, amountText: '14' });
  expect('interval' in monthlyAgain).toBe(false);
});

test('an edit without any change counts as one and adds no price', () => {
  const rule = testRule();
  expect(editSchedule(rule, unchanged)).toEqual({ ...rule, revision: 2 });
});

test.each<[string, Partial<ScheduleEdit>, message: string]>([
  [
    'an emptied count',
    { frequency: 'custom', interval: { unit: 'day', count: 0 } },
    'Choose a repeating interval from 1 to 366.',
  ],
  [
    'a price after the end',
    { amountText: '14', priceStart: '2025-03-01', dates: { endDate: '2025-02-28' } },
    'Choose a price start date within the remaining schedule.',
  ],
])('%s is refused', (_case, edit, message) => {
  expect(() => editSchedule(testRule(), { ...unchanged, ...edit })).toThrow(message);
});

test('a schedule from before it could ask for its entries records them until it is switched', () => {
  // Without a stored mode the schedule counts as auto_post, so the first switch has to make it
  // ask.
  const { mode, revision, ...older } = testRule();
  const asks = switchRecurringMode(older);
  expect(asks).toMatchObject({ mode: 'remind_only', revision: 2 });
  expect(switchRecurringMode(asks)).toMatchObject({ mode: 'auto_post', revision: 3 });
});

test('one price change goes, the others stay', () => {
  const first = editSchedule(testRule(), { ...unchanged, amountText: '14' });
  // The second price starts later and differs from the 14 in force by then, so both changes are
  // kept until one is removed by its start date.
  const both = editSchedule(first, { ...unchanged, amountText: '16', priceStart: '2025-06-30' });
  const { priceChanges } = removePriceChange(both, '2025-01-31');
  expect(priceChanges?.map(({ effectiveDate }) => effectiveDate)).toEqual(['2025-06-30']);
});
