import { beforeEach, expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState } from 'react';
import type { CategoryActivityFilter } from '../../ledger/activity/activity';
import { addCalendarDays, dateKey } from '../../ledger/dates';
import { testEntry, testWallet } from '../../ledger/testing/records';
import type { Budget } from '../../ledger/types';
import { configureFormatting } from '../../localization/formattingStore';
import { ContentWidthContext } from '../../ui/layout/screenArea';
import { SettingsStack } from '../../ui/pages/SettingsStack';
import { WalletScreen, type WalletScreenProps } from './WalletScreen';

beforeEach(() => configureFormatting('en-IE', 'EUR'));

const today = dateKey(new Date());
const transactions = [
  testEntry({ id: 'lunch', date: today }),
  testEntry({
    id: 'rent',
    title: 'Rent',
    date: addCalendarDays(today, 3),
    amount: 60_000,
    status: 'pending_confirmation',
  }),
  testEntry({ id: 'shoes', title: 'Shoes', date: addCalendarDays(today, -1), amount: 5000 }),
];

const wallet = testWallet({}, { openingBalance: 10_000, transactions });

/** The shell holds the filter of the categories. */
function ShownWallet({ width = 390, ...props }: Partial<WalletScreenProps> & { readonly width?: number }) {
  const [categoryFilter, setCategoryFilter] = useState<CategoryActivityFilter>();
  return (
    <ContentWidthContext value={width}>
      <WalletScreen
        state={wallet}
        onOpenAdd={jest.fn()}
        onOpenTransaction={jest.fn()}
        onOpenDate={jest.fn()}
        onOpenBalance={jest.fn()}
        onOpenRepeats={jest.fn()}
        onOpenAttention={jest.fn()}
        onDismissQuickStart={jest.fn()}
        categoryFilter={categoryFilter}
        onCategoryFilterChange={setCategoryFilter}
        {...props}
      />
    </ContentWidthContext>
  );
}

function page(props: Parameters<typeof ShownWallet>[0]) {
  return (
    <NavigationContainer>
      <SettingsStack>
        <ShownWallet {...props} />
      </SettingsStack>
    </NavigationContainer>
  );
}

test('shows the balance and the entries by day, plans behind their fold', async () => {
  const onOpenTransaction = jest.fn();
  await render(page({ onOpenTransaction }));
  expect(await screen.findByText('€37.50')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Hide balance' }));
  expect(screen.queryByText('€37.50')).toBeNull();
  await choose('All time');
  expect(await screen.findByText('Today')).toBeTruthy();
  expect(screen.getByText('Yesterday')).toBeTruthy();
  expect(screen.queryByText('Rent')).toBeNull();

  await fireEvent.press(screen.getByRole('button', { name: '1 planned, −€600.00' }));
  expect(screen.getByText('Rent')).toBeTruthy();
  expect(screen.getByText('Planned')).toBeTruthy();

  await fireEvent.press(screen.getByRole('button', { name: /^Lunch, .*, Eating out, −€12.50$/ }));
  expect(onOpenTransaction).toHaveBeenCalledWith(expect.objectContaining({ id: 'lunch' }));
});

test('filters follow each other, and all of them can be taken back', async () => {
  await render(page({}));
  await choose('All time', 'Eating out', 'Pending');
  const pills = screen.getAllByRole('button', { name: /^Remove .* filter$/ });
  expect(pills.map((pill) => within(pill).getByText(/./).props.children)).toEqual([
    'All time',
    'Pending',
    'Eating out',
  ]);
  expect(await screen.findByLabelText('Entries, 1, Total')).toBeTruthy();

  await fireEvent.press(screen.getByRole('button', { name: 'Remove All time filter' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Remove Eating out filter' }));
  expect(screen.getByLabelText('Spent, €0.00, This month')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Clear all' }));
  expect(screen.queryByRole('button', { name: /^Remove/ })).toBeNull();
  expect(screen.getByText('This month')).toBeTruthy();
});

test('a hidden balance stays hidden when the phone is turned', async () => {
  await render(page({}));
  await fireEvent.press(screen.getByRole('button', { name: 'Hide balance' }));
  await screen.rerender(page({ width: 1700 })); // the tests' letters are twice as large as usual
  expect(screen.getByText('••••••')).toBeTruthy();
});

test('the forecast opens below the balance and is hidden with it', async () => {
  const overdue = testEntry({ date: addCalendarDays(today, -40), status: 'pending_confirmation' });
  const state = testWallet({}, { openingBalance: 10_000, transactions: [overdue] });
  await render(page({ state }));
  await fireEvent.press(screen.getByRole('button', { name: 'Through month-end' }));
  expect(screen.getByText('€87.50')).toBeTruthy();
  expect(screen.queryByText('Other money in')).toBeNull();
  expect(screen.getByText('Includes overdue planned entries.')).toBeTruthy();
  await screen.rerender(page({ state, width: 1700 })); // stays open when the phone is turned
  expect(screen.getByText('€87.50')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Hide balance' }));
  expect(screen.queryByText('€87.50')).toBeNull();
});

test('an overspent budget stands beside the list, and narrows it to its category', async () => {
  const budget: Budget = { id: 'lunch', category: 'Eating out', limit: 1000, currency: 'EUR', period: 'weekly' };
  const calm: Budget = { ...budget, id: 'food', category: 'Groceries' };
  const state = { ...wallet, budgets: [calm, budget] };
  await render(page({ state, width: 1700 }));
  await fireEvent.press(await screen.findByRole('button', { name: /^Eating out, €[\d.]+ of €10.00, \d days? left$/ }));
  expect(screen.getByRole('button', { name: 'Remove Eating out filter' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Remove This week filter' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^Groceries/ })).toBeNull();
});

test('the quick start leads to what is due, and goes when it is dismissed', async () => {
  const props = { onOpenAdd: jest.fn(), onOpenRepeats: jest.fn(), onDismissQuickStart: jest.fn() };
  const state = testWallet({ openingBalanceConfirmed: true });
  await render(page({ state, ...props }));
  expect(screen.getByText('Step 2 of 3')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Log your first expense, current step' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Add a recurring bill, upcoming' }));
  await screen.rerender(page({ state: { ...state, transactions: [testEntry()] }, ...props }));
  await fireEvent.press(screen.getByRole('button', { name: 'I do not have recurring bills' }));
  for (const called of Object.values(props)) expect(called).toHaveBeenCalledTimes(1);
  await screen.rerender(page({ state: testWallet({ quickStartDismissed: true }), ...props }));
  expect(screen.queryByText('Set up your wallet')).toBeNull();
});

test('an empty wallet asks for its first entry', async () => {
  const onOpenAdd = jest.fn();
  await render(page({ state: testWallet(), onOpenAdd }));
  await fireEvent.press(await screen.findByText('Add transaction'));
  expect(onOpenAdd).toHaveBeenCalledTimes(1);
});

/** In the sheet of filters. */
async function choose(...options: readonly string[]): Promise<void> {
  await fireEvent.press(screen.getByRole('button', { name: /^Filter activity/ }));
  for (const name of options) await fireEvent.press(screen.getByRole('button', { name }));
  await fireEvent.press(screen.getByRole('button', { name: 'Show results' }));
}
