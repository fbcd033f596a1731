import { beforeEach, expect, jest, test } from '@jest/globals';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo, StyleSheet, type ViewStyle } from 'react-native';
import type { OpenedBackup } from '../../backup/openBackupFile';
import type { UnlockedBackup } from '../../backup/readBackup';
import { dateKey } from '../../ledger/dates';
import { testEntry, testRule, testWallet } from '../../ledger/testing/records';
import type { Transaction } from '../../ledger/types';
import { configureFormatting } from '../../localization/formattingStore';
import { pickPhoto } from '../../platform/pickers';
import type { PickedFile } from '../../platform/pickersContract';
import { vaultRepository } from '../../vault/repository';
import { type Root, unlockedVault } from '../root';
import type { UnlockedVault } from '../rootState';
import { openApp } from '../testing/openApp';

jest.mock('../../platform/pickers');

beforeEach(() => configureFormatting('en-US', 'USD'));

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

test.each([
  ['a planned transfer', 'To savings', false],
  ['its fee, for all of it,', 'Transfer fee', true],
])('%s asks whether it has happened', async (_, title, isFee) => {
  const planned = { status: 'pending_confirmation', transferGroupId: 'group', date: dateKey(new Date()) } as const;
  const sent = testEntry({ ...planned, id: 'sent', title: 'To savings', action: 'moved', linkedWalletId: 'savings' });
  const fee = testEntry({ ...planned, id: 'fee', title: 'Transfer fee' });
  await openApp(testWallet({}, { transactions: [sent, fee] }));
  await fireEvent.press(await screen.findByText(title));
  expect(await screen.findByText('Add photo')).toBeTruthy();
  expect(screen.getByText('Did the money move?')).toBeTruthy();
  expect(screen.queryByText('This records the whole transfer with its fee.') !== null).toBe(isFee);
  await fireEvent.press(screen.getByText('Delete Transaction'));
  expect(screen.queryByText('Only this fee will be deleted. The transfer stays.') !== null).toBe(isFee);
  expect(screen.queryByText(/^Both sides of this transfer/) === null).toBe(isFee);
});

test('a receipt that arrives from another device while a photo is chosen is not overwritten', async () => {
  const lunch = testEntry({ date: dateKey(new Date()) });
  const walletWith = (entry: Transaction) => testWallet({}, { transactions: [entry] });
  const root = await openApp(walletWith(lunch));
  const { promise: choice, resolve: choose } = Promise.withResolvers<PickedFile>();
  jest.mocked(pickPhoto).mockReturnValue(choice);
  await fireEvent.press(await screen.findByText('Lunch'));
  await fireEvent.press(await screen.findByText('Add photo'));

  const receipts = [{ id: 'other', name: 'bill.pdf', mimeType: 'application/pdf', data: 'JVBERi0=' }] as const;
  const vault = unlockedVault(root) as UnlockedVault;
  const synced = walletWith({ ...lunch, revision: 2, receipts });
  await act(async () => root.state.set({ vault: { ...vault, wallet: synced, wallets: [synced] } }));
  const bytes = new TextEncoder().encode('%PDF-1.7');
  choose({ name: 'mine.pdf', size: bytes.length, bytes: async () => bytes, release: async () => undefined });
  expect(await screen.findByText(/This entry changed/)).toBeTruthy();
  expect(unlockedVault(root)?.wallet).toBe(synced);
});

test('a screen reader hears which wallet is open, and is led to an entry that comes back', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  jest.spyOn(AccessibilityInfo, 'getRecommendedTimeoutMillis').mockResolvedValue(8000);
  jest.spyOn(vaultRepository, 'save').mockResolvedValue();
  const lunch = testEntry({ date: dateKey(new Date()) });
  await openApp(testWallet({ walletName: 'Household' }, { transactions: [lunch] }));
  expect(announce).toHaveBeenCalledWith('Wallet: Household', expect.objectContaining({ queue: true }));

  await fireEvent.press(await screen.findByText('Lunch'));
  await fireEvent.press(await screen.findByText('Delete Transaction'));
  await fireEvent.press(screen.getByRole('button', { name: 'Delete transaction' }));
  await waitFor(() => expect(screen.queryByText('Lunch')).toBeNull());
  lead.mockClear();
  await fireEvent.press(await screen.findByText('Undo'));
  await waitFor(() => expect(lead).toHaveBeenCalledTimes(1));
  const [row] = lead.mock.calls[0] ?? [];
  expect(row).toMatchObject({ props: { accessibilityLabel: expect.stringMatching(/^Lunch/) } });
});

test('typing keeps the vault open', async () => {
  const root = await openApp();
  await fireEvent.press(screen.getByRole('button', { name: 'Add transaction' }));
  root.lastActivityAt = { wall: 0, steady: 0 };
  // What the renderer does first when a field changes: it asks the views around the field, the outermost one first.
  await fireEvent(screen.getByLabelText('Transaction name'), 'changeCapture');
  expect(root.lastActivityAt.wall).toBeGreaterThan(0);
});

test('a phone understands every gradient, also the one below the tabs', async () => {
  await openApp();
  // Phones read fewer forms than browsers do, and draw nothing for the others.
  const { default: read } = jest.requireActual<{ default: (image: unknown) => readonly unknown[] }>(
    'react-native/Libraries/StyleSheet/processBackgroundImage',
  );
  const images = screen.container
    .queryAll(() => true)
    .map(({ props }) => StyleSheet.flatten(props.style as ViewStyle)?.backgroundImage)
    .filter(Boolean);
  expect(images).not.toEqual([]);
  expect(images.filter((image) => read(image).length === 0)).toEqual([]);
});

test("page headers run in the direction of the app's language", async () => {
  await openApp(undefined, 'ar');
  const headers = screen.container.queryAll(({ type }) => type === 'RNSScreenStackHeaderConfig');
  expect(headers.map(({ props }) => props.direction)).toContain('rtl');
});

test('the settings name the language that their pages are in, also when only this wallet has it', async () => {
  configureFormatting('en-US', 'USD', 'fr');
  await openApp(testWallet({ languageOverride: 'fr' }));
  await fireEvent.press(screen.getAllByRole('tab').at(-1) as never);
  expect(await screen.findByText('Français')).toBeTruthy();
});

test('a backup that the app is opened with waits until another one is done with', async () => {
  const root = await openApp();
  const file = { key: '1', name: 'home.quonda', backup: { createdAt: '2025-01-01T00:00:00Z' } } as OpenedBackup;
  await act(async () => root.state.set({ preparedImport: {} as UnlockedBackup, openedBackup: file }));
  expect(root.state.get().openedBackup).toBe(file);
  await act(async () => root.state.set({ preparedImport: undefined }));
  expect(await screen.findByText(/home\.quonda/)).toBeTruthy();
});

test('each tapped reminder leads to the saved rates', async () => {
  const root = await openApp();
  for (const _ of ['one', 'another while the page of the first is still open']) {
    await fireEvent.press(screen.getByRole('tab', { name: 'Wallet' }));
    await act(async () => root.rateReminders.set({ openRequested: {} }));
    expect(await screen.findByText('Add an exchange rate')).toBeTruthy();
    expect(screen.getByRole('tab', { name: 'Settings', selected: true })).toBeTruthy();
  }
});

test.each([
  ['rates', (root: Root) => root.rateReminders.set({ openRequested: {} }), 'Add an exchange rate'],
  ['backup', (root: Root) => root.state.set({ backupRequested: true }), 'Save backup file'],
] as const)('a tapped reminder for the %s leaves the entry that is being written', async (_, tap, page) => {
  const root = await openApp();
  await fireEvent.press(screen.getByRole('button', { name: 'Add transaction' }));
  await fireEvent.changeText(screen.getByLabelText('Transaction name'), 'Lunch');
  await act(async () => tap(root));
  expect(screen.getByDisplayValue('Lunch')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(await screen.findByText(page)).toBeTruthy();
});

test('nothing that was left open in the settings covers the section that another tab leads to', async () => {
  const root = await openApp(testWallet({ walletName: 'Household' }));
  await fireEvent.press(screen.getByRole('tab', { name: 'Settings' }));
  await fireEvent.press(await screen.findByRole('button', { name: /^Household/ }));
  for (const sheet of ['Saved exchange rates', 'Backup & sync']) {
    await fireEvent.press(await screen.findByText(sheet));
    expect(screen.queryByText(sheet)).toBeNull();
    await fireEvent.press(screen.getByRole('tab', { name: 'Wallet' }));
    await act(async () => root.state.set({ backupRequested: true }));
    expect(await screen.findByText('Save backup file')).toBeTruthy();
  }
  await act(async () => root.rateReminders.set({ openRequested: {} }));
  await fireEvent.press(screen.getByRole('tab', { name: 'Wallet' }));
  await act(async () => root.state.set({ backupRequested: true }));
  await waitFor(() => expect(screen.queryByText('Add an exchange rate')).toBeNull());
});

test('a tapped reminder of a deadline leads to the schedules of the chosen wallet', async () => {
  jest.spyOn(vaultRepository, 'save').mockResolvedValue();
  const dates = { startDate: '2999-01-31', nextDate: '2999-01-31', trialEndsOn: '2999-01-31' } as const;
  const active = testWallet();
  const club = testWallet(
    { walletId: 'club', walletName: 'Club' },
    { recurringEntries: [testRule({ title: 'Magazine', ...dates })] },
  );
  const root = await openApp(active);
  const vault = unlockedVault(root) as UnlockedVault;
  await fireEvent.press(screen.getByLabelText('Open balance details'));
  await act(async () => {
    root.state.set({ vault: { ...vault, wallets: [club, active] } });
    root.deadlineReminders.set({ openRequested: {} });
  });
  await waitFor(() => expect(screen.queryByText('Check your balance')).toBeNull()); // it would cover the question
  await fireEvent.press(await screen.findByText('Club, EUR'));
  expect(await screen.findByLabelText('Pause Magazine')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Close repeating transactions' }));
  await waitFor(() => expect(screen.queryByLabelText('Pause Magazine')).toBeNull());
  await fireEvent.press(screen.getByLabelText('Dismiss deadline review'));
  expect(screen.queryByText('Club, EUR')).toBeNull();
});

test('what somebody opened the app with still leads to its page when the vault was locked', async () => {
  const file = { key: '1', name: 'home.quonda', backup: { createdAt: '2025-01-01T00:00:00Z' } } as OpenedBackup;
  await openApp(undefined, 'en', { openedBackup: file });
  expect(await screen.findByText(/home\.quonda/)).toBeTruthy();
});
