import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../testing/records';
import type { CategoryIdentity, Wallet } from '../types';
import {
  assertCategoryIdentities,
  categoryReference,
  ensureCategoryIdentities,
  prepareCategoryMerge,
  renameCategory,
} from './identities';

const wallet = testWallet({}, { transactions: [testEntry({ category: 'Transfer', action: 'moved' })] });
const idOf = (from: Wallet, name: string, type = 'expense') =>
  from.settings.categoryIdentities?.find((identity) => identity.name === name && identity.type === type)?.id ?? '';
const withIdentities = (identities: readonly CategoryIdentity[]): Wallet => {
  return { ...wallet, settings: { ...wallet.settings, categoryIdentities: identities } };
};

test('every device derives the same id for a category', () => {
  const digest = createHash('sha256').update('["wallet-a","expense","Eis & \\"Café\\" ☕"]').digest('hex');
  expect(categoryReference(wallet, 'expense', 'Eis & "Café" ☕')).toBe(`cat-${digest}`);
});

test('completing gives every name an identity and every record its id, once', () => {
  const names = wallet.settings.categoryIdentities?.map(({ type, name }) => `${type} ${name}`);
  expect(names?.slice(0, 3)).toEqual(['income Salary', 'income Stocks', 'expense Groceries']);
  expect(names?.at(-1)).toBe('expense Transfer');
  expect(wallet.transactions[0]?.categoryId).toBe(idOf(wallet, 'Transfer'));
  expect(ensureCategoryIdentities(wallet)).toBe(wallet);
  expect(ensureCategoryIdentities({ ...wallet }).transactions).toBe(wallet.transactions);
});

test('names that every object seems to have are categories like any other', () => {
  const odd = testWallet({}, { categories: { income: ['constructor'], expense: ['__proto__'] } });
  const renamed = renameCategory(odd, idOf(odd, '__proto__'), 'toString');
  expect(renamed.categories).toEqual({ income: ['constructor'], expense: ['toString'] });
});

test('an id of another category is refused, not repaired', () => {
  const wrong = { ...wallet, transactions: [testEntry({ categoryId: idOf(wallet, 'Bills') })] };
  expect(() => ensureCategoryIdentities(wrong)).toThrow('This entry refers to a different category.');
});

test('a renamed category keeps its id, its colour and its records', () => {
  const bills = testEntry({ category: 'Bills' });
  const splits = [
    { category: 'Bills', originalAmount: 1000, amount: 1000 },
    { category: 'Fees', originalAmount: 250, amount: 250 },
  ];
  const before = testWallet(
    {},
    { transactions: [bills, { ...bills, id: 'entry-b', splits }, testEntry({ id: 'entry-c' })] },
  );
  const after = renameCategory(before, idOf(before, 'Bills'), ' Charges ');
  expect(idOf(after, 'Charges')).toBe(idOf(before, 'Bills'));
  expect(after.categories.expense[3]).toBe('Charges');
  expect(Object.entries(after.categoryColors.expense).at(-1)).toEqual(['Charges', '#7C5CD6']);
  expect(after.settings.builtInCategories.expense).not.toContain('Bills');
  expect(after.transactions).toMatchObject([
    { category: 'Charges', revision: 2 },
    { category: 'Charges', revision: 2, splits: [{ category: 'Charges' }, { category: 'Fees' }] },
    { category: 'Eating out' },
  ]);
  expect(after.transactions[2]).toBe(before.transactions[2]);
  expect(ensureCategoryIdentities(after)).toBe(after);

  const reused = { ...after, transactions: [testEntry({ category: 'Bills' })] };
  expect(() => ensureCategoryIdentities(reused)).toThrow('Some category names or references conflict.');
  expect(() => renameCategory(after, idOf(after, 'Charges'), 'Fees')).toThrow('That category already exists.');
  expect(() => renameCategory(after, 'cat-x', 'Fun')).toThrow('This category is no longer available.');
});

const good: CategoryIdentity = { id: `cat-${'0'.repeat(64)}`, type: 'income', name: 'Gifts' };
test.each<[readonly CategoryIdentity[], string]>([
  [[{ ...good, id: `cat-${'A'.repeat(64)}` }], 'The saved category list is invalid.'],
  [[{ ...good, id: `cat-${'0'.repeat(63)}` }], 'The saved category list is invalid.'],
  [[{ ...good, name: '' }], 'The saved category list is invalid.'],
  [Array(30_001).fill(good), 'The saved category list is invalid.'],
  [[good, { ...good, name: 'Prizes' }], 'Some category names or references conflict.'],
])('a stored list that cannot be right is refused (%#)', (identities, message) => {
  expect(() => assertCategoryIdentities(withIdentities(identities))).toThrow(message);
});

test('completing a wallet does not make a wrong list right', () => {
  const completed = ensureCategoryIdentities(
    withIdentities([...(wallet.settings.categoryIdentities ?? []), { ...good, id: 'cat-x' }]),
  );
  expect(() => assertCategoryIdentities(completed)).toThrow('The saved category list is invalid.');
});

test('an imported wallet is brought onto the categories of this one', () => {
  const theirs = testWallet(
    { walletId: 'wallet-b' },
    { transactions: [testEntry(), testEntry({ id: 'b', category: 'Pets' })] },
  );
  const { local, incoming } = prepareCategoryMerge(wallet, theirs);
  expect(incoming.transactions.map(({ categoryId }) => categoryId)).toEqual([
    idOf(local, 'Eating out'),
    categoryReference(local, 'expense', 'Pets'),
  ]);
  const renamed = renameCategory(wallet, idOf(wallet, 'Bills'), 'Charges');
  expect(() => prepareCategoryMerge(wallet, renamed)).toThrow('A shared category has different names.');
});
