import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../testing/records';
import type { Budget, EntryType, Wallet } from '../types';
import { applyCategoryAction, type CategoryAction } from './actions';
import { categoryColors, getCategoryColor, getDistinctCategoryColor, isColorDistinctFrom } from './colors';
import { ensureCategoryIdentities } from './identities';
import { registerTransactionCategories } from './registration';
import { sharedCategoryItems, sharedCategoryNames, sharedCategoryUsage } from './sharedCategories';

type Action = CategoryAction extends infer A ? (A extends unknown ? Omit<A, 'basis'> : never) : never;

const act = (wallet: Wallet, action: Action) =>
  applyCategoryAction(wallet, { ...action, basis: JSON.stringify(wallet) } as CategoryAction);
const idOf = (wallet: Wallet, name: string) => sharedCategoryItems(wallet).find((item) => item.name === name)?.id ?? '';
const budget = (id: string, category: string, period: Budget['period']): Budget => {
  return { id, category, period, limit: 100, currency: 'EUR' };
};

const wallet = testWallet(
  {},
  {
    transactions: [
      testEntry({ category: 'Salary', type: 'income' }),
      testEntry({ id: 'entry-b', category: 'Salary' }),
      testEntry({ id: 'entry-c', category: 'Bills' }),
    ],
    budgets: [budget('a', 'Salary', 'monthly'), budget('b', 'Bills', 'monthly'), budget('c', 'Salary', 'weekly')],
  },
);

test('a category is one to people, in whichever lists it stands', () => {
  expect(sharedCategoryNames(wallet).slice(-2)).toEqual(['Salary', 'Stocks']);
  expect(sharedCategoryUsage(wallet, 'Salary')).toEqual({ entries: 2, schedules: 0, budgets: 2 });
});

test('a new category joins both lists with its colour', () => {
  const added = act(wallet, { kind: 'add', name: ' Pets ', color: '#b07a22' });
  expect([added.categories.income.at(-1), added.categories.expense.at(-1)]).toEqual(['Pets', 'Pets']);
  expect([added.categoryColors.income.Pets, added.categoryColors.expense.Pets]).toEqual(['#B07A22', '#B07A22']);
});

test('an edit renames both identities and may keep a colour that is close to others', () => {
  const edit = { kind: 'edit', id: idOf(wallet, 'Salary'), name: 'Wages' } as const;
  const edited = act(wallet, { ...edit, color: '#5EAD37' });
  expect(edited.transactions.map(({ category }) => category)).toEqual(['Wages', 'Wages', 'Bills']);
  expect(idOf(edited, 'Wages')).toBe(idOf(wallet, 'Salary'));
  expect(() => act(wallet, { ...edit, color: '#5262B9' })).toThrow('Choose a color that is easier to tell apart.');
});

const rename = (name: string, newName: string) => (from: Wallet) => {
  return act(from, {
    kind: 'edit',
    id: idOf(from, name),
    name: newName,
    color: getCategoryColor(from, 'expense', name),
  });
};
const merge = (name: string, target: string) => (from: Wallet) =>
  act(from, { kind: 'merge', id: idOf(from, name), targetId: idOf(from, target), shared: true });
const enter = (type: EntryType, category: string) => (from: Wallet) => {
  const entry = testEntry({ id: `entry-${from.transactions.length}`, type, category });
  const entered = { ...from, transactions: [...from.transactions, entry] };
  return ensureCategoryIdentities(registerTransactionCategories(entered, [entry]));
};

test.each<[string, readonly ((from: Wallet) => Wallet)[]]>([
  ['a name passed on', [rename('Bills', 'Pets'), rename('Pets', 'Animals'), rename('Fees', 'Pets')]],
  [
    'income under a name that was spent on',
    [rename('Stocks', 'Shares'), enter('expense', 'Stocks'), enter('income', 'Stocks')],
  ],
  ['a merge into the old name', [rename('Bills', 'Charges'), enter('income', 'Bills'), merge('Charges', 'Bills')]],
])('a renamed category leaves its old name usable: %s', (_, steps) => {
  const { transactions, settings } = steps.reduce((from, step) => step(from), testWallet());
  const ids = settings.categoryIdentities?.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids?.length);
  expect(transactions.every(({ categoryId }) => ids?.includes(categoryId ?? ''))).toBe(true);
});

test('the colour that is proposed for a new category is accepted, however many there are', () => {
  let crowded = testWallet();
  for (let count = 0; count < 40; count++) {
    const color = getDistinctCategoryColor(crowded, 'expense');
    crowded = act(crowded, { kind: 'add', name: `Category ${count}`, color });
  }
  expect(sharedCategoryNames(crowded)).toHaveLength(48);
});

test('merging moves everything, each record to the category of its own kind', () => {
  const merged = act(wallet, {
    kind: 'merge',
    id: idOf(wallet, 'Salary'),
    targetId: idOf(wallet, 'Bills'),
    shared: true,
  });
  expect(merged.transactions.map(({ category, revision }) => [category, revision])).toEqual([
    ['Bills', 2],
    ['Bills', 2],
    ['Bills', undefined],
  ]);
  expect(merged.budgets.map(({ id, limit, category }) => [id, limit, category])).toEqual([
    ['b', 200, 'Bills'],
    ['c', 100, 'Bills'],
  ]);
  expect(merged.categories.income).toEqual(['Stocks', 'Bills']);
  expect(merged.settings.builtInCategories.income).toEqual(['Stocks', 'Bills']);
  expect(merged.settings.categoryIdentities?.some(({ name }) => name === 'Salary')).toBe(false);
});

test('an unused category goes without a trace', () => {
  const removed = act(wallet, { kind: 'remove', id: idOf(wallet, 'Fees'), shared: true });
  expect(JSON.stringify(removed)).not.toContain('Fees');
});

test.each<[string, Action]>([
  ['Enter a category name.', { kind: 'add', name: ' ', color: '#000000' }],
  ['Choose a category color.', { kind: 'add', name: 'Pets', color: 'black' }],
  ['That category already exists.', { kind: 'add', name: 'Salary', color: '#000000' }],
  ['This category is no longer available.', { kind: 'edit', id: 'cat-x', name: 'Pets', color: '#000000' }],
  ['This category is in use.', { kind: 'remove', id: idOf(wallet, 'Bills'), shared: true }],
  ['This category is in use.', { kind: 'remove', id: idOf(wallet, 'Bills') }],
  ['Choose a different category.', { kind: 'merge', id: idOf(wallet, 'Bills'), targetId: 'cat-x', shared: true }],
  [
    'Choose a different category of the same type.',
    { kind: 'merge', id: idOf(wallet, 'Bills'), targetId: idOf(wallet, 'Stocks') },
  ],
])('%s (%#)', (message, action) => {
  expect(() => act(wallet, action)).toThrow(message);
});

test('an action on a wallet that has changed since is refused', () => {
  const action = { kind: 'add', name: 'Pets', color: '#b07a22', basis: JSON.stringify(wallet) } as const;
  const changed = applyCategoryAction(wallet, action);
  expect(() => applyCategoryAction(changed, action)).toThrow('The wallet changed. Review the category again.');
});

test('entries bring their categories along, each in a colour far from the others', () => {
  const lists = { income: [], expense: [] };
  const bare = testWallet({}, { categories: lists, categoryColors: { income: {}, expense: { Kept: '#123456' } } });
  const entries = ['A', 'B', 'Kept'].map((category) => testEntry({ id: category, category }));
  const registered = registerTransactionCategories(bare, entries);
  expect(registered.categories.expense).toEqual(['A', 'B', 'Kept']);
  expect(registered.categoryColors.expense).toMatchObject({ A: categoryColors[0], Kept: '#123456' });
  expect(registerTransactionCategories(registered, entries)).toBe(registered);

  const twenty = Array.from({ length: 20 }, (_, index) => testEntry({ category: `Category ${index}` }));
  const colors = Object.values(registerTransactionCategories(bare, twenty).categoryColors.expense);
  const apart = colors.slice(1).map((color, index) => isColorDistinctFrom(color, colors.slice(1, index + 1)));
  expect(apart).not.toContain(false);

  const many = Array.from({ length: 10_000 }, (_, index) => `Category ${index}`);
  const full = { ...bare, categories: { income: [], expense: many } };
  expect(() => registerTransactionCategories(full, entries)).toThrow('supported collection capacity');
});
