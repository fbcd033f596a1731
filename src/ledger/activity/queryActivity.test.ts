import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { testEntry } from '../testing/records';
import type { DateKey, Transaction } from '../types';
import type { ActivityQuery, ActivityRows } from './activityTypes';
import { ALL_ACTIVITY, foldActivity, queryActivity } from './queryActivity';

const today: DateKey = '2026-03-18'; // a Wednesday
const ALL: ActivityQuery = { ...ALL_ACTIVITY, today };

const pending = { status: 'pending_confirmation' } as const;
const income = { type: 'income' } as const;
const split = (category: string, amount: number) => ({ category, amount, originalAmount: amount });

const entries: readonly Transaction[] = [
  testEntry({ id: 'lunch', date: today, amount: 1250, memo: 'With the team' }),
  testEntry({ id: 'bill', date: today, amount: 4000, category: 'Bills', ...pending }),
  testEntry({ id: 'salary', date: '2026-03-16', amount: 90_000, category: 'Salary', ...income }),
  testEntry({ id: 'back', date: '2026-03-16', amount: 500, action: 'refunded', ...income }),
  testEntry({ id: 'moved', date: '2026-03-16', amount: 700, category: 'Transfer', action: 'moved' }),
  testEntry({ id: 'rent', date: '2026-04-01', amount: 60_000, category: 'Bills', ...pending }),
  testEntry({ id: 'bonus', date: '2026-04-02', amount: 20_000, category: 'Salary', ...income, ...pending }),
  testEntry({ id: 'ticket', date: '2026-04-02', amount: 3000, category: 'Travel' }),
  testEntry({
    id: 'market',
    title: 'Market',
    date: '2026-02-28',
    amount: 3000,
    category: 'Groceries',
    splits: [split('Groceries', 2000), split('Home', 1000)],
  }),
];

/** "# day net" for a heading, "> count net" for the fold row, else the entry's id. */
function shown({ rowCount, getRow }: ActivityRows): string[] {
  return Array.from({ length: rowCount }, (_, index) => {
    const row = getRow(index);
    if (row.kind === 'entry') return row.entry.id;
    if (row.kind === 'upcoming') return `> ${row.count} ${row.net}`;
    return `${row.upcoming ? 'plan ' : ''}# ${row.day ?? row.month ?? 'amount'} ${row.net}`;
  });
}

const plans = ['> 2 -40000', 'plan # 2026-04-02 20000', 'bonus', 'plan # 2026-04-01 -60000', 'rent'];
const march16 = ['# 2026-03-16 89800', 'back', 'moved', 'salary'];
const february = ['# 2026-02-28 -3000', 'market'];

test('newest first: the fold, the planned days, then all others', async () => {
  const result = await queryActivity(entries, ALL);
  const others = ['# 2026-04-02 -3000', 'ticket', '# 2026-03-18 -1250', 'bill', 'lunch', ...march16, ...february];
  expect(shown(result)).toEqual([...plans, ...others]);
  expect(result).toMatchObject({ count: 9, income: 90_000, expense: 1250 + 3000 + 3000 - 500 });
  expect(shown(foldActivity(result, false))).toEqual(['> 2 -40000', ...others]);
  expect(foldActivity(result, true)).toBe(result);
  expect(result.getRow(1).key).toBe('group-u2026-04-02');
  expect(result.getRow(8)).toMatchObject({ key: 'bill', first: true, last: false });
  for (const index of [-1, 0.5, result.rowCount]) {
    expect(() => result.getRow(index)).toThrow('Activity row is outside the result.');
  }
});

test.each<[string, Partial<ActivityQuery>, readonly string[]]>([
  [
    'oldest first, plans last',
    { order: 'oldest', scope: 'all', type: 'expense' },
    ['# 2026-02-28 -3000', 'market', '# 2026-03-16 -700', 'moved', '# 2026-03-18 -1250', 'bill', 'lunch'].concat([
      '# 2026-04-02 -3000',
      'ticket',
      '> 1 -60000',
      'plan # 2026-04-01 -60000',
      'rent',
    ]),
  ],
  [
    'equal amounts newest first, plans among the others',
    { order: 'amount-high', type: 'expense' },
    ['# amount 0', 'rent', 'bill', 'ticket', 'market', 'lunch', 'moved'],
  ],
  [
    'by month, pending entries without their money',
    { days: false, type: 'income' },
    ['# 2026-04 0', 'bonus', '# 2026-03 90500', 'back', 'salary'],
  ],
  ['this week', { scope: 'week', status: 'posted' }, ['# 2026-03-18 -1250', 'lunch', ...march16]],
  ['last week', { scope: 'last-week', today: '2026-03-23', type: 'income' }, ['# 2026-03-16 90500', 'back', 'salary']],
  ['this month', { scope: 'month', today: '2026-02-01' }, february],
  ['due by today', { status: 'due' }, ['# 2026-03-18 0', 'bill']],
  ['with a note', { notes: 'with-note' }, ['# 2026-03-18 -1250', 'lunch']],
  ['a word across two fields', { query: ' MARKET groc' }, february],
  ['an amount is no text', { query: '1250' }, []],
  [
    'a share of a split counts alone',
    { categories: { selections: [{ type: 'expense', category: 'Home' }] } },
    ['# 2026-02-28 -1000', 'market'],
  ],
  [
    'a refund belongs to the expenses',
    { categories: { selections: [{ type: 'expense', category: 'Eating out' }] } },
    ['# 2026-03-18 -1250', 'lunch', '# 2026-03-16 500', 'back'],
  ],
  ['no category chosen', { categories: { selections: [] } }, []],
])('%s', async (_, options, rows) => {
  expect(shown(await queryActivity(entries, { ...ALL, ...options }))).toEqual(rows);
});

test('a query that nobody waits for ends with an error', async () => {
  await expect(queryActivity([], ALL, AbortSignal.abort())).rejects.toThrow('Activity query cancelled.');
  const controller = new AbortController();
  const query = queryActivity(entries, ALL, controller.signal);
  controller.abort();
  await expect(query).rejects.toThrow('Activity query cancelled.');
});

test('a total that is no exact number is refused', async () => {
  const most = testEntry({ amount: Number.MAX_SAFE_INTEGER });
  const list = [most, { ...most, id: 'more', date: '2025-03-11' as const }];
  await expect(queryActivity(list, ALL)).rejects.toThrow('The amount is outside the supported range.');
});

test('what is remembered of earlier lists never shows', async () => {
  const anyEntry = fc
    .record({
      id: fc.constantFrom('a', 'b', 'c', 'd', 'e', 'f'),
      date: fc.constantFrom<DateKey[]>('2026-03-17', today, '2026-03-19', '2026-04-01'),
      amount: fc.integer({ min: 1, max: 3 }),
      status: fc.constantFrom('posted', 'pending_confirmation'),
      createdAt: fc.constantFrom('2026-03-01T08:00:00.000Z', '2026-03-02T08:00:00.000Z'),
    })
    .map(testEntry);
  const anyList = fc.uniqueArray(anyEntry, { selector: ({ id }) => id });
  const anyQuery = fc.record({
    order: fc.constantFrom('newest', 'oldest', 'amount-low'),
    status: fc.constantFrom('all', 'due'),
    days: fc.boolean(),
  });
  const anyStep = fc.record({ list: anyList, keeps: fc.nat(6), query: anyQuery });
  await fc.assert(
    fc.asyncProperty(fc.array(anyStep, { minLength: 2, maxLength: 5 }), async (steps) => {
      let current: readonly Transaction[] = [];
      for (const { list, keeps, query } of steps) {
        const added = new Set(list.map(({ id }) => id));
        current = [...list, ...current.filter(({ id }) => !added.has(id)).slice(0, keeps)];
        const fresh = current.map((entry) => ({ ...entry }));
        const options = { ...ALL, ...query };
        expect(shown(await queryActivity(current, options))).toEqual(shown(await queryActivity(fresh, options)));
      }
    }),
  );
});
