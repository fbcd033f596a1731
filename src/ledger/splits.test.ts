import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { allocateSplits, remapSplitCategory, SPLIT_ISSUE, validTransactionSplits } from './splits';
import { testEntry } from './testing/records';
import type { Transaction, TransactionSplit } from './types';

const shares = (...amounts: readonly number[]) =>
  amounts.map((originalAmount, index) => ({ category: `Category ${index}`, originalAmount }));
const total = (amounts: readonly number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

test.each([
  [[1, 1, 1], 100, [34, 33, 33]],
  [[2, 1], 100, [67, 33]],
  [[1, 2], 100, [33, 67]],
  [[1, 1], 1, [1, 0]],
])('%j of the entered amount are shares of %i: %j', (amounts, baseTotal, expected) => {
  expect(allocateSplits(shares(...amounts), total(amounts), baseTotal).map(({ amount }) => amount)).toEqual(expected);
});

test('shares add up to the cent, and none is off by a whole one', async () => {
  const amount = fc.integer({ min: 1, max: 2 ** 45 });
  await fc.assert(
    fc.property(fc.array(amount, { minLength: 2, maxLength: 20 }), amount, (amounts, baseTotal) => {
      const entered = total(amounts);
      const splits = allocateSplits(shares(...amounts), entered, baseTotal);
      expect(total(splits.map((share) => share.amount))).toBe(baseTotal);
      for (const share of splits) {
        const error = BigInt(share.amount) * BigInt(entered) - BigInt(baseTotal) * BigInt(share.originalAmount);
        expect(error < BigInt(entered) && error > -BigInt(entered)).toBe(true);
      }
    }),
  );
});

test.each([
  [shares(1), 1, SPLIT_ISSUE],
  [shares(...Array<number>(21).fill(1)), 21, SPLIT_ISSUE],
  [shares(1, 2), 4, SPLIT_ISSUE],
  [shares(0, 2), 2, SPLIT_ISSUE],
  [
    [
      { category: 'Food', originalAmount: 1 },
      { category: ' Food ', originalAmount: 1 },
    ],
    2,
    SPLIT_ISSUE,
  ],
  [
    [
      { category: '', originalAmount: 1 },
      { category: 'Food', originalAmount: 1 },
    ],
    2,
    'Enter a category name.',
  ],
])('shares that make no whole are refused (%#)', (parts, entered, message) => {
  expect(() => allocateSplits(parts, entered, 100)).toThrow(message);
});

const id = (letter: string) => `cat-${letter.repeat(64)}`;
const share = (category: string, letter: string, originalAmount: number): TransactionSplit => {
  return { category, categoryId: id(letter), originalAmount, amount: originalAmount };
};
const food = share('Food', 'a', 500);
const home = share('Home', 'b', 400);
const fun = share('Fun', 'c', 350);
const entry = (...splits: readonly TransactionSplit[]) =>
  testEntry({ category: 'Food', categoryId: id('a'), amount: 1250, splits });

test.each<[boolean, Transaction]>([
  [true, entry(food, home, fun)],
  [false, entry(food, home)],
  [false, entry(home, food, fun)],
  [false, { ...entry(food, home, fun), categoryId: undefined }],
  [false, { ...entry(food, home, fun), transferGroupId: 'g' }],
  [false, { ...entry(food, home, fun), action: 'adjusted' }],
])('a stored split is valid: %s (%#)', (valid, stored) => {
  expect(validTransactionSplits(stored)).toBe(valid);
});

test('a share that meets another of its new category joins it', () => {
  const merged = remapSplitCategory(entry(food, home, fun), id('b'), 'Food', id('a'));
  expect(merged.splits).toEqual([share('Food', 'a', 900), fun]);
  const single = remapSplitCategory(merged, id('a'), 'Fun', id('c'));
  expect(single).toMatchObject({ category: 'Fun', categoryId: id('c'), amount: 1250 });
  expect(single).not.toHaveProperty('splits');
});

test('an entry that has nothing of the category stays the same record', () => {
  const whole = testEntry({ categoryId: id('a') });
  const split = entry(food, home, fun);
  expect(remapSplitCategory(whole, id('b'), 'Food', id('c'))).toBe(whole);
  expect(remapSplitCategory(split, id('d'), 'Food', id('c'))).toBe(split);
});
