import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { testWallet } from '../../ledger/testing/records';
import { vaultRepository } from '../../vault/repository';
import { createRoot, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import UnlockedApp from '../UnlockedApp';

const wallet = testWallet();

async function openApp(appLanguage?: string) {
  const root = createRoot();
  const vault = { mode: 'unlocked', wallet, wallets: [wallet] } as Partial<UnlockedVault> as UnlockedVault;
  root.state.set({ vault, ...(appLanguage && { appLanguage }) });
  await render(<UnlockedApp root={root} />);
  return root;
}

test('every tab can be opened, and a saved entry leads back to them', async () => {
  const save = jest.spyOn(vaultRepository, 'save').mockResolvedValue();
  const root = await openApp();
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
  await fireEvent.press(await screen.findByText('Lunch'));
  expect(await screen.findByText('Add photo')).toBeTruthy();
  await fireEvent.press(screen.getByText('Delete Transaction'));
  expect(screen.getByText(/You can undo after deletion/)).toBeTruthy();
});

test('typing keeps the vault open', async () => {
  const root = await openApp();
  await fireEvent.press(screen.getByRole('button', { name: 'Add transaction' }));
  root.lastActivityAt = { wall: 0, steady: 0 };
  // What the renderer does first when a field changes: it asks the views around the field, the outermost one first.
  await fireEvent(screen.getByLabelText('Transaction name'), 'changeCapture');
  expect(root.lastActivityAt.wall).toBeGreaterThan(0);
});

test("page headers run in the direction of the app's language", async () => {
  await openApp('ar');
  const headers = screen.container.queryAll(({ type }) => type === 'RNSScreenStackHeaderConfig');
  expect(headers.map(({ props }) => props.direction)).toContain('rtl');
});

test('a tapped reminder leads to the saved rates', async () => {
  const root = await openApp();
  await act(async () => root.rateReminders.set({ openRequested: true }));
  expect(await screen.findByText('Add an exchange rate')).toBeTruthy();
  expect(screen.getByRole('tab', { name: 'Settings', selected: true })).toBeTruthy();
});
