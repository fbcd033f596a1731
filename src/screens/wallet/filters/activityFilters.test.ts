import { expect, test } from 'vitest';
import { buildCategoryActivityFilter } from '../../../ledger/activity/activity';
import { testWallet } from '../../../ledger/testing/records';
import { preloadCatalog } from '../../../localization/loadCatalog';
import { setLanguage } from '../../../localization/presentation';
import { type ActivityFilters, activeFilters, meantCategories, THIS_MONTH } from './activityFilters';

const wallet = testWallet();
const categories = (names: readonly string[], label?: string) =>
  buildCategoryActivityFilter(
    wallet,
    names.map((category) => ({ category, type: 'expense' })),
    'month',
    label,
  );

test.each<[Partial<ActivityFilters>, readonly string[]]>([
  [{}, []],
  [{ type: 'expense', scope: 'last-week' }, ['Expenses only', 'Last week']],
  [{ status: 'due', notes: 'without-note' }, ['Due for confirmation', 'Without notes']],
  [{ categories: categories(['Groceries']) }, ['Groceries']],
  [{ categories: categories(['Groceries', 'Bills']) }, ['2 categories']],
  [{ categories: categories(['Groceries', 'Bills'], 'Household') }, ['Household']],
])('%o is told as %j', (filters, labels) => {
  expect(activeFilters(wallet, { ...THIS_MONTH, ...filters }).map(({ label }) => label)).toEqual(labels);
});

test('categories are searched by the names under which they are shown', async () => {
  expect(meantCategories(wallet, 'groc')).toEqual([]); // is their own name already
  await preloadCatalog('fr');
  setLanguage('fr');
  expect(['COURS ', 'virement', ' '].map((searched) => meantCategories(wallet, searched))).toEqual([
    ['Groceries'],
    ['Transfer'],
    [],
  ]);
});
