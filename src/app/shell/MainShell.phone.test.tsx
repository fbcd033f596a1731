import { expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { TransactionInput } from '../../ledger/requests';
import { testWallet } from '../../ledger/testing/records';
import { MainShell } from './MainShell';

const wallet = testWallet();

test('every tab can be opened, and a saved entry leads back to them', async () => {
  const onLock = jest.fn();
  const onSaveTransaction = jest.fn(async (_: TransactionInput) => {});
  await render(
    <NavigationContainer>
      <MainShell
        state={wallet}
        wallets={[wallet]}
        notice=""
        onDismissNotice={jest.fn()}
        saveError=""
        saveInProgress={false}
        onLock={onLock}
        onUpdateSettings={jest.fn(async () => {})}
        onSaveTransaction={onSaveTransaction}
      />
    </NavigationContainer>,
  );
  for (const name of ['Insights', 'Calendar', 'Settings']) {
    await fireEvent.press(screen.getByRole('tab', { name }));
    expect(screen.getByRole('tab', { name, selected: true })).toBeTruthy();
  }
  await fireEvent(screen.getByRole('tab', { name: 'Wallet' }), 'longPress');
  expect(screen.getByRole('tab', { name: 'Wallet', selected: true })).toBeTruthy();
  await fireEvent.press(screen.getByRole('tab', { name: 'Settings' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Lock now' }));
  expect(onLock).toHaveBeenCalledTimes(1);

  await fireEvent.press(screen.getByRole('button', { name: 'Add transaction' }));
  await fireEvent.changeText(screen.getByLabelText('Transaction amount'), '12.50');
  await fireEvent.changeText(screen.getByLabelText('Transaction name'), 'Lunch');
  await fireEvent.press(screen.getByText('Eating out'));
  await fireEvent.press(screen.getByRole('button', { name: 'Save Transaction' }));
  await waitFor(() => expect(screen.queryByLabelText('Transaction amount')).toBeNull());
  expect(onSaveTransaction).toHaveBeenCalledWith(expect.objectContaining({ amountText: '12.50', name: 'Lunch' }));
});
