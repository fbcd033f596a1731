import { expect, test } from 'vitest';
import { testEntry } from '../testing/records';
import type { DateKey, Transaction } from '../types';
import { meterEntries, meterGroups, meterSlices } from './meters';
import { monthsBackTo, shiftMonth, spendingTimeline } from './timeline';

const TODAY = '2025-03-15';
let count = 0;
const spent = (date: DateKey, amount: number, category = 'Groceries', fields: Partial<Transaction> = {}) =>
  testEntry({ id: `entry-${++count}`, date, amount, category, ...fields });
const refunded = { action: 'refunded', type: 'income', categoryType: 'expense' } as const;
const shares = (...amounts: [category: string, amount: number][]) =>
  amounts.map(([category, amount]) => ({ category, amount, originalAmount: amount }));

const march = [
  spent('2025-03-15', 1000),
  spent('2025-03-15', 3000, 'Home', { splits: shares(['Home', 2000], ['Bills', 1000]) }),
  spent('2025-03-14', 400, 'Home', refunded),
  spent('2025-03-20', 50, 'Home', { status: 'pending_confirmation' }),
  spent('2025-02-15', 700),
  spent('2025-02-16', 900),
  spent('2024-12-01', 5000, 'Salary', { action: 'received', type: 'income' }),
];

test('a running month is compared with the month before up to the same day', () => {
  const { ticks, ...timeline } = spendingTimeline(march, '2025-03', TODAY);
  expect(ticks).toHaveLength(31);
  expect(ticks[14]).toEqual({
    key: TODAY,
    amount: 4000,
    segments: [
      { category: 'Home', amount: 2000 },
      { category: 'Bills', amount: 1000 }, // by name, as the amounts are equal
      { category: 'Groceries', amount: 1000 },
    ],
  });
  expect(ticks[13]).toEqual({ key: '2025-03-14', amount: -400, segments: [] });
  expect(timeline).toMatchObject({ unit: 'day', elapsed: 14, total: 3600, previousTotal: 700, firstMonth: '2024-12' });
  expect(timeline.categories.get('Home')).toBe(1600);
  expect(timeline.previousDays?.slice(13, 16)).toEqual([0, 700, 900]);
});

test.each([
  ['a past month', '2025-02', TODAY, { elapsed: 27, total: 1600 }],
  ['a month to come', '2025-04', TODAY, { elapsed: -1, total: 0, previousTotal: 3600 }],
  ['the last day of a longer month', '2025-03', '2025-03-31', { elapsed: 30, previousTotal: 1600 }],
] as const)('%s', (_case, month, today, expected) => {
  expect(spendingTimeline(march, month, today)).toMatchObject(expected);
});

test.each([
  ['a new wallet', [], 31, 'day', 0],
  ['three months', [spent('2025-01-31', 5)], 90, 'day', 5],
  ['four months', [spent('2024-12-31', 5)], 4, 'month', 5],
  ['thirty months, of which the oldest count all the same', [spent('2022-10-01', 5), spent(TODAY, 2)], 24, 'month', 7],
] as const)('all time of %s', (_case, entries, length, unit, total) => {
  const timeline = spendingTimeline(entries, 'all', TODAY);
  expect(timeline).toMatchObject({ unit, total, elapsed: unit === 'month' ? length - 1 : timeline.ticks.length - 17 });
  expect(timeline.ticks).toHaveLength(length);
  expect(timeline).not.toHaveProperty('previousTotal');
});

test('months step over the end of a year', () => {
  expect([shiftMonth('2024-12', 1), shiftMonth('2025-01', -1), shiftMonth('2025-03', -24)]).toEqual([
    '2025-01',
    '2024-12',
    '2023-03',
  ]);
});

test('months are counted back to the first one, also to the oldest there can be, and to no more than fit', () => {
  expect(monthsBackTo('1000-01', '1000-02-03', 600)).toEqual(['1000-02', '1000-01']);
  expect(monthsBackTo('1000-01', TODAY, 600)).toHaveLength(600);
});

test.each([
  ['six have a meter each', 'ABCDEF', 'A B C D E F'],
  ['of seven, the smallest share one', 'ABCDEFG', 'A B C D E F+G'],
  ['a category of the same name joins them', ['Other', ...'ABCDEF'], 'A B C D E F+Other'],
  ['what has a budget is left out', 'ABCDEFGX', 'A B C D E F+G'],
])('%s', (_case, names, groups) => {
  const categories = new Map([...names].reverse().map((name) => [name, 10]));
  const found = meterGroups(categories, new Set('X'), 5);
  expect(found.map((group) => group.names.join('+')).join(' ')).toBe(groups);
  expect(found.at(-1)).toMatchObject({ other: groups.includes('+'), amount: groups.includes('+') ? 20 : 10 });
});

test('a meter steps through its entries from the first on, with their shares alone', () => {
  const entries = meterEntries(march, '2025-03', new Set(['Home', 'Bills']));
  expect(entries.map(({ date, amount }) => [date, amount])).toEqual([
    ['2025-03-14', -400],
    [TODAY, 3000],
  ]);
  const refund = spent('2025-03-14', 400, 'Home', { ...refunded, splits: shares(['Home', 300], ['Bills', 100]) });
  expect(meterEntries([refund], '2025-03', new Set(['Home']))).toMatchObject([{ amount: -300 }]);
  expect(meterEntries(march, 'all', new Set(['Groceries'])).map(({ amount }) => amount)).toEqual([700, 900, 1000]);
});

test('every expense has a part of its meter, refunds have none', () => {
  const amounts = (...values: number[]) =>
    values.map((amount) => ({ id: '', title: '', date: TODAY, amount }) as const);
  expect(meterSlices(amounts(100, -50, 300), 40)).toEqual([{ start: 0, end: 10 }, undefined, { start: 10, end: 40 }]);
  expect(meterSlices(amounts(1, 999, 1), 3)).toEqual([
    { start: 0, end: 1 },
    { start: 0, end: 3 },
    { start: 2, end: 3 },
  ]);
  expect(meterSlices(amounts(5), 0)).toEqual([undefined]);
});
