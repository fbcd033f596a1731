import { expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { testWallet } from '../../ledger/testing/records';
import { vaultRepository } from '../../vault/repository';
import { createRoot, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { MainShell } from './MainShell';
import { RootContext } from './useOpenVault';

const wallet = testWallet();

test('every tab can be opened, and a saved entry leads back to them', async () => {
  const save = jest.spyOn(vaultRepository, 'save').mockResolvedValue();
  const root = createRoot();
  root.state.set({ vault: { mode: 'unlocked', wallet, wallets: [wallet] } as Partial<UnlockedVault> as UnlockedVault });
  await render(
    <RootContext value={root}>
      <NavigationContainer>
        <MainShell />
      </NavigationContainer>
    </RootContext>,
  );
  for (const name of ['Insights', 'Calendar', 'Settings']) {
    await fireEvent.press(screen.getByRole('tab', { name }));
    expect(screen.getByRole('tab', { name, selected: true })).toBeTruthy();
  }
  await fireEvent(screen.getByRole('tab', { name: 'Wallet' }), 'longPress');
  expect(screen.getByRole('tab', { name: 'Wallet', selected: true })).toBeTruthy();
  await fireEvent.press(screen.getByRole('tab', { name: 'Settings' }));

  await fireEvent.press(screen.getByRole('button', { name: 'Add transaction' }));
  await fireEvent.changeText(screen.getByLabelText('Transaction amount'), '12.50');
  await fireEvent.changeText(screen.getByLabelText('Transaction name'), 'Lunch');
  await fireEvent.press(screen.getByText('Eating out'));
  await fireEvent.press(screen.getByRole('button', { name: 'Save Transaction' }));
  await waitFor(() => expect(screen.queryByLabelText('Transaction amount')).toBeNull());
  expect(save).toHaveBeenCalledTimes(1);
  expect(unlockedVault(root)?.wallet.transactions).toMatchObject([{ title: 'Lunch', amount: 1250 }]);
  await fireEvent.press(screen.getByRole('tab', { name: 'Wallet' }));
  expect(await screen.findByText('Lunch')).toBeTruthy();
});
