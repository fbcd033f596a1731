import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { TransactionInput } from '../../ledger/requests';
import { testEntry, testWallet } from '../../ledger/testing/records';
import type { Wallet } from '../../ledger/types';
import { NewTransactionScreen } from './NewTransactionScreen';

test('an expense is saved once, and stays as typed when it cannot be saved', async () => {
  const told: unknown[] = [];
  let fail = (_: Error): void => {};
  const onSave = jest.fn((_: TransactionInput) => new Promise<void>((_resolve, reject) => (fail = reject)));
  await render(
    <NewTransactionScreen
      state={testWallet()}
      onSave={onSave}
      onSavingChange={(saving) => told.push(saving)}
      onClose={() => told.push('closed')}
    />,
  );
  await fireEvent.changeText(screen.getByLabelText('Transaction amount'), '12.50');
  await fireEvent.changeText(screen.getByLabelText('Transaction name'), 'Lunch');
  await fireEvent.press(screen.getByTestId('entry-save'));
  expect(screen.getByRole('alert')).toHaveTextContent('Choose a category.');
  await fireEvent.press(screen.getByText('Eating out'));
  expect(screen.queryByRole('alert')).toBeNull();

  const { onClick } = screen.getByTestId('entry-save').props;
  await act(async () => {
    onClick({});
    onClick({}); // before the next draw
  });
  // As a finger would: `fireEvent` looks for somebody else who takes the press when a paused button doesn't.
  await act(async () => screen.getByLabelText('Close').props.onClick({}));
  expect(onSave).toHaveBeenCalledTimes(1);
  expect(onSave.mock.calls[0]?.[0]).toMatchObject({ amountText: '12.50', name: 'Lunch', category: 'Eating out' });

  await act(async () => fail(new Error('The device is full.')));
  expect(screen.getByRole('alert')).toHaveTextContent('The device is full.');
  expect(screen.getByDisplayValue('Lunch')).toBeTruthy();
  expect(told).toEqual([true, false]);
});

test('a planned income says so, and a balance correction asks for no category', async () => {
  const props = { onSave: jest.fn(async () => {}), onSavingChange: jest.fn(), onClose: jest.fn() };
  const planned = { initialDate: '2999-01-01', initialDraft: { kind: 'income' } } as const;
  const { unmount } = await render(<NewTransactionScreen {...props} {...planned} state={testWallet()} />);
  expect(screen.getByText('Planned')).toBeTruthy();
  expect(screen.getByLabelText('Save planned entry')).toBeTruthy();
  await unmount();

  const correction = testEntry({ action: 'adjusted', category: 'Balance correction' });
  const wallet = testWallet({}, { openingBalance: 5000, transactions: [correction] });
  await render(<NewTransactionScreen {...props} initialTransaction={correction} state={wallet} />);
  expect(screen.getByDisplayValue('37.50')).toBeTruthy();
  expect(screen.queryByText('Category')).toBeNull();
});

test('the categories used last keep their places while entries of another device arrive', async () => {
  const used = (category: string, day: number) =>
    testEntry({ id: category, category, createdAt: `2025-03-0${day}T10:00:00.000Z` });
  const [first, second, third] = [used('Bills', 1), used('Eating out', 2), used('Groceries', 3)];
  const props = { onSave: jest.fn(async () => {}), onSavingChange: jest.fn(), onClose: jest.fn() };
  const { rerender } = await render(
    <NewTransactionScreen {...props} state={testWallet({}, { transactions: [first, second] })} />,
  );
  const names = () =>
    within(screen.getByTestId('entry-categories'))
      .getAllByText(/./)
      .map(({ props }) => props.children);
  const before = names();
  expect(before).toContain('Bills');
  await rerender(<NewTransactionScreen {...props} state={testWallet({}, { transactions: [first, second, third] })} />);
  expect(names()).toEqual(before);
});

test('a letter looks at none of the entries, of which there can be a hundred thousand', async () => {
  const wallet = testWallet({}, { transactions: [testEntry({ category: 'Eating out' })] });
  const look = jest.fn((entries: Wallet['transactions'], member: PropertyKey) => Reflect.get(entries, member));
  const state = { ...wallet, transactions: new Proxy(wallet.transactions, { get: look }) };
  const props = { onSave: jest.fn(async () => {}), onSavingChange: jest.fn(), onClose: jest.fn() };
  await render(<NewTransactionScreen {...props} state={state} />);
  expect(look).toHaveBeenCalled();
  look.mockClear();
  await fireEvent.changeText(screen.getByLabelText('Transaction name'), 'L');
  await fireEvent.changeText(screen.getByLabelText('Transaction amount'), '1');
  expect(look).not.toHaveBeenCalled();
});

test('a holiday in another currency gets its rate, its category and a later use of both', async () => {
  const onSave = jest.fn(async (_: TransactionInput) => {});
  await render(
    <NewTransactionScreen state={testWallet()} onSave={onSave} onSavingChange={jest.fn()} onClose={jest.fn()} />,
  );
  const type = (label: string, value: string) => fireEvent.changeText(screen.getByLabelText(label), value);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  await type('Transaction amount', '48');
  await type('Transaction name', 'Tent');
  await press('Change currency, currently EUR');
  await fireEvent.press(screen.getByText('CHF'));
  await type('Wallet amount (EUR)', '60');
  expect(screen.getByText('1 CHF = 1.25 EUR')).toBeTruthy();
  await fireEvent.press(screen.getByText('Reuse this rate'));
  await press('Review reuse');
  expect(screen.getByText('This entry only')).toBeTruthy();

  await press('New category');
  await type('New category name', 'Bills');
  await fireEvent.press(screen.getByTestId('new-category-done'));
  expect(screen.getByRole('alert')).toHaveTextContent(/already exists/);
  await type('New category name', ' $& ');
  await fireEvent.press(screen.getByTestId('new-category-done'));
  expect(screen.getByRole('button', { name: '\u2068$&\u2069, new category' })).toBeSelected();
  await fireEvent.press(screen.getByTestId('entry-save'));
  expect(onSave.mock.calls[0]?.[0]).toMatchObject({
    category: '$&',
    currency: 'CHF',
    walletAmountText: '60',
    ratePolicyReview: { from: 'CHF', scope: 'day' },
  });
});

test('a transfer stays between its two wallets', async () => {
  const props = { onSave: jest.fn(async () => {}), onSavingChange: jest.fn(), onClose: jest.fn() };
  const leg = { action: 'moved', category: 'Transfer', transferGroupId: 'group' } as const;
  const sent = testEntry({ ...leg, linkedWalletId: 'wallet-b' });
  const savings = testWallet(
    { walletId: 'wallet-b', walletName: 'Savings' },
    { transactions: [testEntry({ ...leg, type: 'income', amount: 1200, linkedWalletId: 'wallet-a' })] },
  );
  const wallets = [testWallet({}, { transactions: [sent] }), savings, testWallet({ walletId: 'wallet-c' })] as const;
  await render(<NewTransactionScreen {...props} state={wallets[0]} wallets={wallets} initialTransaction={sent} />);
  expect(screen.getByRole('button', { name: 'Savings, EUR' })).toBeDisabled();
  expect(screen.getByLabelText('Amount received in destination wallet').props.value).toBe('12.00');
  for (const absent of ['Expense', 'Category', 'Make this repeat', 'Transfer fee']) {
    expect(screen.queryByText(absent)).toBeNull();
  }
});
