import { expect, test } from 'vitest';
import { mergeBudgetLimits, previousBudgetAllocations, updateBudgetRollover, validBudgetRollover } from '../rollover';
import { testEntry, testWallet } from '../testing/records';
import type { Budget, DateKey, Transaction } from '../types';
import { prepareBudgets, withBudget } from './prepareBudgets';
import { budgetTickRanges, queryBudgetProgress } from './progress';

const budget = (fields: Partial<Budget> = {}): Budget => ({
  id: 'budget-a',
  category: 'Groceries',
  limit: 10_000,
  currency: 'EUR',
  period: 'monthly',
  ...fields,
});
const since = (...changes: [DateKey, number][]) => ({
  since: changes[0]?.[0] as DateKey,
  limits: changes.map(([start, limit]) => ({ start, limit })),
});
const spent = (date: DateKey, amount: number, fields: Partial<Transaction> = {}) =>
  testEntry({ date, amount, category: 'Groceries', ...fields });
const progressOf = async (target: Budget, transactions: readonly Transaction[], today: DateKey = '2025-03-15') =>
  (await queryBudgetProgress([target], transactions, today))[0];

test('what earlier months left over is carried into this one', async () => {
  const rolling = budget({ rollover: since(['2025-01-01', 10_000]) });
  const transactions = [
    spent('2025-01-20', 3000),
    spent('2025-02-20', 12_000),
    spent('2025-03-02', 4000),
    spent('2025-03-10', 500, { action: 'refunded', type: 'income' }),
    spent('2025-03-16', 900),
    spent('2025-03-03', 900, { status: 'pending_confirmation' }),
    spent('2025-03-03', 900, { action: 'moved' }),
    spent('2024-12-31', 900),
  ];
  const progress = await progressOf(rolling, transactions);
  expect(progress).toMatchObject({
    start: '2025-03-01',
    end: '2025-03-31',
    carry: 5000,
    allowance: 15_000,
    spent: 3500,
    remaining: 11_500,
    percentage: 23,
    overspent: false,
  });
  expect(progress?.ticks.filter((_, day) => [0, 1, 8, 9, 30].includes(day)).map((tick) => tick.spent)).toEqual([
    0, 4000, 4000, 3500, 3500,
  ]);
  expect(await progressOf(budget(), transactions)).toMatchObject({ carry: 0, allowance: 10_000, spent: 3500 });
});

test('a changed limit holds from its month on', async () => {
  const changed = budget({ limit: 8000, rollover: since(['2025-01-01', 10_000], ['2025-03-01', 8000]) });
  expect(await progressOf(changed, [])).toMatchObject({ carry: 20_000, allowance: 28_000 });
  const later = budget({ rollover: since(['2025-06-01', 10_000]) });
  expect(await progressOf(later, [])).toMatchObject({ carry: 0, allowance: 10_000 });
});

test.each([
  [1, 8, 13],
  [1, 3, 33],
  [5, 4, 125],
  [1, 0, 0],
])('%i of %i is %i percent', async (amount, limit, percentage) => {
  const splits = [
    { category: 'Home', originalAmount: 7, amount: 7 },
    { category: 'Groceries', originalAmount: amount, amount },
  ];
  const entry = spent('2025-03-01', amount + 7, { category: 'Home', splits });
  expect(await progressOf(budget({ limit }), [entry])).toMatchObject({ spent: amount, percentage });
});

test('the query refuses what it cannot judge and stops when nobody waits', async () => {
  const wrongDay = '2025-02-30' as DateKey;
  await expect(queryBudgetProgress([], [], wrongDay)).rejects.toThrow('Choose a valid calendar date.');
  await expect(progressOf(budget({ limit: -1 }), [])).rejects.toThrow('The backup contains an invalid budget.');
  await expect(queryBudgetProgress([], [], '2025-03-15', AbortSignal.abort())).rejects.toThrow('cancelled');
  const caller = new AbortController();
  const query = queryBudgetProgress([budget()], [spent('2025-03-01', 1)], '2025-03-15', caller.signal);
  caller.abort();
  await expect(query).rejects.toThrow('Budget calculation cancelled.');
});

test.each([
  ['weekly', '2025-03-10', '2025-03-16', 7, '2025-03-16'],
  ['monthly', '2024-02-01', '2024-02-29', 29, '2024-02-29'],
  ['yearly', '2024-01-01', '2024-12-31', 52, '2024-12-23'],
  ['yearly', '2025-01-01', '2025-12-31', 52, '2025-12-24'],
] as const)('a %s budget from %s to %s has %i ticks', (period, start, end, count, lastStart) => {
  const ranges = budgetTickRanges(period, start, end);
  expect([ranges.length, ranges.at(-1)]).toEqual([count, { start: lastStart, end }]);
});

test('the editor’s texts become the budgets of one period', () => {
  const weekly = budget({ id: 'weekly', period: 'weekly' });
  const gone = budget({ id: 'gone', category: 'Old times' });
  const wallet = testWallet(
    {},
    { budgets: [weekly, gone, budget(), budget({ id: 'twin' }), budget({ id: 'bills', category: 'Bills' })] },
  );
  const limits = { 'monthly:Groceries': '120,50', 'monthly:Bills': ' ', 'monthly:Fees': '0' };
  const prepared = prepareBudgets(wallet, 'monthly', limits, { 'monthly:Fees': { enabled: true } }, '2025-03-15');
  expect(prepared.map(({ id, category, limit }) => [id, category, limit])).toEqual([
    ['weekly', 'Groceries', 10_000],
    ['gone', 'Old times', 10_000],
    ['budget-a', 'Groceries', 12_050],
    [expect.stringMatching(/^[0-9a-f-]{36}$/), 'Fees', 0],
  ]);
  expect(prepared[3]?.rollover).toEqual(since(['2025-03-01', 0]));
  const prepare = (text: string) => () => prepareBudgets(wallet, 'monthly', { 'monthly:Groceries': text });
  expect(prepare('-1')).toThrow('Groceries: Enter zero or a positive limit. Leave blank to remove it.');
  expect(prepare('1.234')).toThrow('Groceries: EUR supports 2 decimal places.');
});

test('a budget can be edited whatever is wrong with another one of its period', () => {
  const changedAhead = budget({ id: 'ahead', category: 'Bills', rollover: since(['2999-01-01', 10_000]) });
  const invalid = budget({ id: 'invalid', category: 'Fees', rollover: { since: '2025-01-01', limits: [] } });
  const wallet = testWallet({}, { budgets: [budget(), changedAhead, invalid] });
  const edit = { period: 'monthly', rollover: { enabled: false } } as const;
  const edited = withBudget(wallet, { ...edit, category: 'Groceries', limitText: '50' });
  expect(edited).toEqual([{ ...wallet.budgets[0], limit: 5000 }, ...wallet.budgets.slice(1)]);
  const twin = budget({ id: 'twin', category: 'Bills', limit: 700 });
  const withTwin = { ...wallet, budgets: [...wallet.budgets, twin] };
  expect(withBudget(withTwin, { ...edit, category: 'Groceries', limitText: '50' })).toEqual(edited);
  const limitAhead = { ...edit, category: 'Bills', rollover: { enabled: true } };
  expect(() => withBudget(wallet, { ...limitAhead, limitText: '50' })).toThrow('Check the device date');
  expect(withBudget(wallet, { ...limitAhead, limitText: '100' })).toEqual(wallet.budgets);
});

test('the history of limits grows by one change per period', () => {
  const start = updateBudgetRollover(budget(), undefined, { enabled: true }, '2025-03-15');
  const edit = (previous: Budget, limit: number, today: DateKey) =>
    updateBudgetRollover({ ...previous, limit }, previous, undefined, today);
  const twice = edit(edit(start, 9000, '2025-03-20'), 8000, '2025-03-21');
  expect(twice.rollover).toEqual(since(['2025-03-01', 8000]));
  const april = edit(twice, 7000, '2025-04-01');
  expect(april.rollover).toEqual(since(['2025-03-01', 8000], ['2025-04-01', 7000]));
  expect(previousBudgetAllocations(april, '2025-06-01')).toBe(22_000n);
  expect(() => edit(april, 1, '2025-03-31')).toThrow('The budget has a later limit change.');
  expect(updateBudgetRollover(april, april, { enabled: true, reset: true }, '2025-03-31').rollover?.since).toBe(
    '2025-03-01',
  );
  expect(updateBudgetRollover(april, april, { enabled: false }, '2025-04-01')).not.toHaveProperty('rollover');
});

test('weeks and years are counted whole', () => {
  const weekly = budget({ period: 'weekly', rollover: since(['2025-03-03', 10]) });
  const yearly = budget({ period: 'yearly', rollover: since(['2023-01-01', 10]) });
  expect(previousBudgetAllocations(weekly, '2025-04-07')).toBe(50n); // over the change to summer time
  expect(previousBudgetAllocations(yearly, '2025-01-01')).toBe(20n);
});

test('merged categories add up their limits, month by month', () => {
  const one = budget({ limit: 3, rollover: since(['2025-01-01', 1], ['2025-03-01', 3]) });
  const other = budget({ id: 'b', limit: 20, rollover: since(['2025-01-01', 10], ['2025-02-01', 20]) });
  const merged = mergeBudgetLimits(one, other);
  expect(merged).toMatchObject({ id: 'budget-a', limit: 23 });
  expect(merged.rollover).toEqual(since(['2025-01-01', 11], ['2025-02-01', 21], ['2025-03-01', 23]));
  expect(validBudgetRollover(merged)).toBe(true);
  expect(() => mergeBudgetLimits(one, budget())).toThrow('These categories have different rollover starts.');
  expect(() => mergeBudgetLimits(budget({ limit: Number.MAX_SAFE_INTEGER }), budget())).toThrow(
    'outside the supported range',
  );
});

test.each([
  ['another limit', { limit: 9000, rollover: since(['2025-01-01', 10_000]) }],
  ['a start within a month', { rollover: since(['2025-01-02', 10_000]) }],
  ['a week that begins on a Sunday', { period: 'weekly', rollover: since(['2025-03-02', 10_000]) }],
  ['changes out of order', { rollover: since(['2025-02-01', 1], ['2025-01-01', 10_000]) }],
  ['no changes', { rollover: { since: '2025-01-01', limits: [] } }],
] as const)('a history with %s is invalid', (_, fields) => {
  expect(validBudgetRollover(budget(fields))).toBe(false);
});
