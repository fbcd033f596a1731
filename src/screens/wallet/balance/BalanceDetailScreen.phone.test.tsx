import { beforeEach, expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { confirmOpeningBalance, reconcileWallet } from '../../../ledger/balanceCheck';
import { addCalendarDays, dateKey } from '../../../ledger/dates';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import type { Wallet } from '../../../ledger/types';
import { configureFormatting, formatCurrency, formatDate } from '../../../localization/formattingStore';
import { BalanceDetailScreen } from './BalanceDetailScreen';

beforeEach(() => configureFormatting('en-GB', 'EUR'));

const today = dateKey(new Date());
const yesterday = addCalendarDays(today, -1);
const wallet = testWallet(
  {},
  {
    openingBalance: 10_000,
    transactions: [
      testEntry({ id: 'lunch', date: today }),
      testEntry({ id: 'shoes', date: yesterday, amount: 5000 }),
      testEntry({ id: 'across-the-date-line', date: addCalendarDays(today, 1), amount: 12_900 }),
    ],
  },
);

/** The page over a wallet that really changes. */
function Balance({ fails }: { readonly fails?: boolean }) {
  const [state, setState] = useState(wallet);
  const commit = async (next: Wallet) => {
    if (fails) throw new Error('Storage is full.');
    setState(next);
  };
  return (
    <BalanceDetailScreen
      state={state}
      onClose={jest.fn()}
      onUpdateOpeningBalance={(balance) => commit(confirmOpeningBalance(state, balance))}
      onReconcile={(amount, date) => commit(reconcileWallet(state, amount, date))}
    />
  );
}

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

test('the parts of the sum have their signs where other amounts have them, also in Arabic with Western digits', async () => {
  configureFormatting('ar-LB', 'EUR', 'ar', 'latn');
  await render(<Balance />);
  expect(screen.getByText(formatCurrency(-19_150))).toBeTruthy();
  expect(screen.getByText(formatCurrency(0, true))).toBeTruthy();
});

test('a check finds no difference where there is none, today and on an earlier day', async () => {
  await render(<Balance />);
  await press('Check recorded balance');
  expect(screen.getByLabelText('Verified balance').props.value).toBe('37.50');
  expect(screen.getByText('The balances match. No correction will be added.')).toBeTruthy();
  await press(formatDate(yesterday, { year: 'numeric', month: 'long', day: 'numeric' }));
  expect(screen.getByLabelText('Verified balance').props.value).toBe('50.00');
  await press('Confirm balance matches');
  expect(await screen.findByText('Balance check saved.')).toBeTruthy();
  expect(screen.getByText(/^Last checked: .*€50.00$/)).toBeTruthy();
});

test('a difference is told before it becomes a correction, and a later change is noticed', async () => {
  await render(<Balance />);
  await press('Check recorded balance');
  await type('Verified balance', '30');
  expect(screen.getByText(/^Correction: −\u2060€7.50\./)).toBeTruthy();
  await press('Save balance correction');
  expect(await screen.findByRole('button', { name: /^Starting balance/ })).toBeTruthy();
  expect(screen.getAllByText('−€199.00')).toHaveLength(1);

  await press(/^Starting balance/);
  await type('Starting balance', '1');
  await press('Save starting balance');
  expect(await screen.findByText(/^Entries or starting funds covered by this check have changed/)).toBeTruthy();
});

test('what cannot be saved stays with its reason', async () => {
  await render(<Balance fails />);
  await press(/^Starting balance/);
  expect(screen.queryByRole('button', { name: 'Check recorded balance' })).toBeNull();
  for (const [typed, reason] of [
    ['1,000.50', 'Use a decimal amount without thousands separators.'],
    ['1.234', 'EUR supports 2 decimal places.'],
    ['-12', 'Storage is full.'],
  ] as const) {
    await type('Starting balance', typed);
    expect(screen.queryByRole('alert')).toBeNull();
    await press('Save starting balance');
    expect(await screen.findByText(reason)).toBeTruthy();
    expect(screen.getByLabelText('Starting balance').props.value).toBe(typed);
  }
});
