import { beforeEach, expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { applyDebtAction } from '../../ledger/debts';
import { applyGoalAction } from '../../ledger/savingsGoals';
import { testEntry, testWallet } from '../../ledger/testing/records';
import type { Wallet } from '../../ledger/types';
import { configureFormatting } from '../../localization/formattingStore';
import { DebtsModal } from './debts/DebtsModal';
import { SavingsGoalsModal } from './goals/SavingsGoalsModal';

beforeEach(() => configureFormatting('en-IE', 'EUR'));

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

interface PageProps<Action> {
  readonly wallet: Wallet;
  readonly onAction: (action: Action) => Promise<void>;
  readonly onClose: () => void;
}

/** Shows the wallet as its changes leave it. */
async function plan<Action>(
  Page: ComponentType<PageProps<Action>>,
  start: Wallet,
  apply: (wallet: Wallet, action: Action) => Wallet,
) {
  let wallet = start;
  const page = () => <Page wallet={wallet} onAction={onAction} onClose={jest.fn()} />;
  const onAction = async (action: Action) => {
    wallet = apply(wallet, action);
    await rerender(page());
  };
  const { rerender } = await render(page());
  return () => wallet;
}

test('a goal takes what the balance has left, gives it back, and keeps what was typed when that fails', async () => {
  await plan(SavingsGoalsModal, testWallet({}, { openingBalance: 10_000 }), applyGoalAction);
  await fireEvent.press(screen.getByText('Create savings goal'));
  await type('Goal name', 'Bicycle');
  await type('Goal target in EUR', '80');
  await press('Save savings goal');

  await press('Bicycle, €0.00 of €80.00\nActive');
  await type('Allocation amount in EUR', '1,000.50');
  await press('Allocate existing funds');
  expect(await screen.findByText('Use a decimal amount without thousands separators.')).toBeTruthy();
  expect(screen.getByLabelText('Allocation amount in EUR').props.value).toBe('1,000.50');

  await type('Allocation amount in EUR', '80');
  await press('Allocate existing funds');
  expect(await screen.findByText('Goal reached')).toBeTruthy();
  expect(screen.getByRole('progressbar', { name: '€80.00 of €80.00' })).toBeTruthy();
  expect(screen.getByLabelText('Allocation amount in EUR').props.value).toBe('');
  await press('Allocate existing funds'); // twice in a row, as some people press every button
  expect(screen.queryByText(/^Use a decimal amount/)).toBeNull();
  await press('Undo latest allocation change');
  expect(await screen.findByText(/−\u2060€80.00 \(Undo\)$/)).toBeTruthy();
  expect(screen.queryByText('Undo latest allocation change')).toBeNull();
});

test('an edit of a debt keeps what nobody has touched', async () => {
  const terms = { counterparty: 'Ines', direction: 'receivable', principalText: '80', openedOn: '2025-03-01' } as const;
  const details = { dueOn: '2025-06-01', memo: 'Bicycle', originEntryId: 'loan' } as const;
  const loan = testWallet({}, { transactions: [testEntry({ id: 'loan' })] });
  const start = applyDebtAction(loan, { kind: 'create', ...terms, ...details });
  const stored = await plan(DebtsModal, start, applyDebtAction);
  await press('Ines, They owe me: €80.00\nActive');
  await press('Edit debt');
  await press('Save debt');
  expect(stored().settings.debts).toMatchObject([{ revision: 2, ...details }]);
});

test('a debt is repaid by entries that still fit, and what went wrong with it can be read in the list', async () => {
  const received = (id: string, amount: number) => testEntry({ id, title: id, amount, type: 'income' });
  const transactions = [received('Too much', 90_000), received('First half', 4000), received('Rest', 4000)];
  await plan(DebtsModal, testWallet({}, { transactions }), applyDebtAction);
  await fireEvent.press(screen.getByText('Create debt'));
  await type('Person or business', 'Ines');
  await type('Original amount owed', '80');
  await press('Save debt');

  await press('Ines, They owe me: €80.00\nActive');
  await press('First half, €40.00, 10 Mar 2025');
  await press('Rest, €40.00, 10 Mar 2025');
  expect(await screen.findByText('€0.00')).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^Rest/ })).toBeNull();
  await press('Too much, €900.00, 10 Mar 2025');
  const refusal = 'This entry exceeds the outstanding debt. Choose another entry or edit the principal.';
  expect(await screen.findByText(refusal)).toBeTruthy();
  await fireEvent.press(screen.getAllByRole('button', { name: 'Back' }).at(-1) as never);
  expect(screen.getByText(refusal)).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Ines, They owe me: €0.00\nRepaid' })).toBeTruthy();
});
