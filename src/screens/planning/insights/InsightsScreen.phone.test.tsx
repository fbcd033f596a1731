import { beforeEach, expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { dateKey, monthOf } from '../../../ledger/dates';
import { type SpendingPeriod, spendingTimeline } from '../../../ledger/spending/timeline';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { Budget, BudgetPeriod, Wallet } from '../../../ledger/types';
import { configureFormatting } from '../../../localization/formattingStore';
import { TabShownContext } from '../../../ui/layout/screenArea';
import { NativeTabRoot } from '../../../ui/tabs/NativeTabRoot';
import { InsightsScreen } from './InsightsScreen';
import { SpendingMeters } from './SpendingMeters';

beforeEach(() => configureFormatting('en-IE', 'EUR'));

const today = dateKey(new Date());
const onOpenCategory = jest.fn();
const onOpenComparison = jest.fn();

const spent = (category: string, amount: number) =>
  testEntry({ id: category, title: category, category, amount, date: today });
const limit = (category: string, period: BudgetPeriod, amount = 10_000): Budget => ({
  id: `${category} ${period}`,
  category,
  limit: amount,
  currency: 'EUR',
  period,
});
const page = (records: Partial<Wallet>, tabShown = true) => (
  <NavigationContainer>
    <TabShownContext value={tabShown}>
      <NativeTabRoot>
        <InsightsScreen
          state={testWallet({}, records)}
          onOpenCategory={onOpenCategory}
          onOpenComparison={onOpenComparison}
        />
      </NativeTabRoot>
    </TabShownContext>
  </NavigationContainer>
);
test('the most urgent budget comes first, and keeps its place until the tab is left', async () => {
  const budgets = [limit('Groceries', 'monthly'), limit('Bills', 'monthly'), limit('Eating out', 'monthly')];
  await render(page({ budgets, transactions: [spent('Bills', 20_000), spent('Eating out', 15_000)] }));
  expect(await screen.findByRole('adjustable', { name: /^Bills, €100.00 over, of €100.00/ })).toBeTruthy();
  expect(screen.getByLabelText('Budget 1 of 3')).toBeTruthy();
  const later = { budgets, transactions: [spent('Eating out', 90_000)] };
  await screen.rerender(page(later));
  expect(await screen.findByRole('adjustable', { name: /^Bills, €100.00, left of €100.00/ })).toBeTruthy();
  expect(screen.getByRole('button', { name: /^Eating out, €900.00 of €100.00/ })).toBeTruthy();
  await screen.rerender(page(later, false));
  await screen.rerender(page(later));
  expect(await screen.findByRole('button', { name: /^Bills, €0.00 of €100.00/ })).toBeTruthy();
});

test('only categories with a monthly budget beside them have no meter', async () => {
  const budgets = [limit('Groceries', 'weekly'), limit('Bills', 'monthly')];
  await render(page({ budgets, transactions: [spent('Groceries', 8000), spent('Bills', 2000)] }));
  expect(await screen.findByRole('adjustable', { name: /^Groceries/ })).toBeTruthy();
  const meter = screen.getByRole('button', { name: 'Groceries, €80.00, 80%' });
  expect(screen.queryByRole('button', { name: /^Bills, €20.00, 20%/ })).toBeNull();
  await fireEvent(meter, 'accessibilityAction', { nativeEvent: { actionName: 'next' } });
  await fireEvent.press(meter);
  expect(onOpenCategory).toHaveBeenCalledWith({
    label: 'Groceries',
    color: '#C05BCB',
    period: 'month',
    selections: [{ category: 'Groceries', type: 'expense' }],
  });
  await fireEvent.press(screen.getByRole('button', { name: /^Compare with / }));
  expect(onOpenComparison).toHaveBeenCalledWith(monthOf(today));
});

test('budgets that cannot be worked out leave the spending to be seen', async () => {
  await render(page({ budgets: [limit('Bills', 'monthly', -1)], transactions: [spent('Bills', 2000)] }));
  expect(await screen.findByRole('alert')).toHaveTextContent(/^Budget totals are unavailable/);
  expect(screen.getByRole('button', { name: 'Bills, €20.00, 100%' })).toBeTruthy();
});

test('an entry that a screen reader has stepped to does not stay in another period', async () => {
  const transactions = [testEntry({ title: 'Feast', category: 'Groceries', date: '2025-03-10' })];
  const meters = (period: SpendingPeriod) => (
    <SpendingMeters
      state={testWallet({}, { transactions })}
      shown={{ period, today, timeline: spendingTimeline(transactions, period, today) }}
      budgeted={new Set()}
      onOpenCategory={onOpenCategory}
    />
  );
  await render(meters('2025-03'));
  const next = { nativeEvent: { actionName: 'next' } };
  await fireEvent(screen.getByRole('button', { name: /^Groceries/ }), 'accessibilityAction', next);
  expect(screen.getByText('Feast')).toBeTruthy();
  await screen.rerender(meters('all'));
  expect(screen.queryByText('Feast')).toBeNull();
});
