import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { Transaction } from '../../../ledger/types';
import { draftCategory } from './openDraft';
import { recentCategoryNames } from './recentCategoryNames';

test.each([
  [' groceries ', 'Groceries'],
  ['  ', undefined],
  [undefined, undefined],
  ['Rent', undefined],
])('a prefilled "%s" is the category %s', (name, expected) => {
  expect(draftCategory(name, ['Groceries', 'GROCERIES', 'Bills'])).toBe(expected);
});

test('the categories used last stand first', () => {
  const used = (category: string, minute: number, fields: Partial<Transaction> = {}) =>
    testEntry({ id: category + minute, category, createdAt: `2025-03-01T10:0${minute}:00.000Z`, ...fields });
  const recent = (...transactions: Transaction[]) =>
    recentCategoryNames(
      testWallet({}, { transactions, categories: { expense: ['A', 'B', 'C', 'D'], income: ['E'] } }),
      'expense',
    );
  expect(recent()).toEqual(['A', 'B', 'C']);
  expect(recent(used('C', 1), used('C', 2), used('B', 2), used('Gone', 3))).toEqual(['C', 'B', 'A']);
  expect(
    recent(
      used('D', 1, { action: 'moved' }),
      used('C', 1, { type: 'income' }),
      used('E', 1, { action: 'refunded', type: 'income' }),
    ),
  ).toEqual(['E', 'A', 'B']);
});
