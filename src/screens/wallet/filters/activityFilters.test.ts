/*
 * Checks the labels that activeFilters gives. Each case lays a few changes over THIS_MONTH, so the
 * empty one shows that the starting filters count as none.
 */
import { expect, test } from 'vitest';
import { buildCategoryActivityFilter } from '../../../ledger/activity/activity';
import { testWallet } from '../../../ledger/testing/records';
import { type ActivityFilters, activeFilters, THIS_MONTH } from './activityFilters';

const wallet = testWallet();
/**
 * Without a label the filter gets one that activeFilters tells as a name or a count; "Household"
 * shows that a label given here is kept instead.
 */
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
