/*
 * Drives the whole `VaultGateScreen` as a person would, finding buttons and fields by their
 * accessible names and checking which callbacks the gate calls. The tests cover the setup and its
 * way back, the confirmation of the recovery words, both kinds of secret, the automatic biometric
 * prompt and a backup that the app was opened with. They share one set of props, `gate`, and add
 * to it what each case needs.
 */
import { expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter, Platform } from 'react-native';
import type { OpenedBackup } from '../../backup/openBackupFile';
import { setAppPresence } from '../../platform/testing/appState';
import type { ImportAnswer } from '../backup/BackupImportEditor';
import { VaultGateScreen } from './VaultGateScreen';
import { Wordmark } from './Wordmark';

// Puts the testing module in place of the real app state, so that `setAppPresence` below reaches
// the code under test.
jest.mock('../../platform/appState', () => jest.requireActual('../../platform/testing/appState'));

/**
 * These mocks are made once for the file, and no test here resets them. A new test that counts
 * calls should bring a mock of its own, as the biometric test does.
 */
const gate = {
  busy: false,
  error: '',
  news: '',
  onClearError: jest.fn(),
  onTypeSecret: jest.fn(),
  onCreate: jest.fn(),
  onConfirmRecovery: jest.fn(),
  onUnlock: jest.fn(),
  onImport: jest.fn<() => Promise<ImportAnswer>>(),
  onCloudRestore: jest.fn<() => Promise<void>>(),
  onOpenedBackupTaken: jest.fn(),
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const hasBackButton = Platform.OS === 'android';
/**
 * Android gets the event of its hardware button, other platforms a press on the page's own back
 * button. The event is not a press on an element, so it needs its own `act`.
 */
const pressBack = () =>
  hasBackButton
    ? act(() => DeviceEventEmitter.emit('hardwareBackPress'))
    : fireEvent.press(screen.getByTestId('onboarding-back'));

test('a new device leads through the setup, and the back button of the phone leads out again', async () => {
  const leaveApp = jest.spyOn(BackHandler, 'exitApp');
  await render(<VaultGateScreen {...gate} mode="missing" />);
  await press('Create a new wallet');
  expect(screen.getByRole('progressbar', { name: 'Setup progress: 1 of 3' })).toBeTruthy();
  await fireEvent.changeText(screen.getByLabelText('Wallet name'), 'Every day');
  await press('Continue');
  const balance = () => screen.getByLabelText('Starting balance');
  await fireEvent.changeText(balance(), 'a lot');
  expect(screen.getByText('Enter a valid starting balance in this currency.')).toBeTruthy();
  await fireEvent.changeText(balance(), '2,345');
  // Types on from what the field holds now, since the field may have rewritten "2,345". The check
  // after going back expects "2345.60", without the comma.
  await fireEvent.changeText(balance(), `${balance().props.value}.60`);
  await press('Continue');
  expect(screen.getByRole('button', { name: 'Create my wallet' })).toBeDisabled();
  expect(screen.getByRole('progressbar', { name: /^Passphrase strength/ })).toBeTruthy();

  // Three steps back lead from the passphrase to the balance, to the name and to the welcome page.
  // The values are still there because the gate screen holds the setup fields, not the single
  // pages.
  await pressBack();
  expect(balance().props.value).toBe('2345.60');
  await pressBack();
  expect(screen.getByLabelText('Wallet name').props.value).toBe('Every day');
  await pressBack();
  expect(leaveApp).not.toHaveBeenCalled();
  // Leaving the app needs the hardware button. On the welcome page nothing lies behind, so the
  // gate no longer handles "back" and the fourth press reaches `exitApp`.
  if (!hasBackButton) return;
  await pressBack();
  expect(leaveApp).toHaveBeenCalledTimes(1);
});

test('a screen reader says the name over the gate as one word', async () => {
  await render(<Wordmark size={40} />);
  expect(screen.getByRole('img', { name: 'Quonda' })).toBeTruthy();
});

test('the words of a new vault are confirmed by three of them', async () => {
  const words = 'one two three four five six seven eight nine ten eleven twelve';
  await render(<VaultGateScreen {...gate} mode="missing" recoveryPhrase={words} />);
  // Pressed before any word is filled in: the button must not confirm yet.
  await press('I saved it securely');
  expect(gate.onConfirmRecovery).not.toHaveBeenCalled();
  // Spaces around a word and capital letters do not count against it.
  await fireEvent.changeText(screen.getByLabelText('Word 3'), ' THREE ');
  await fireEvent.changeText(screen.getByLabelText('Word 7'), 'seven');
  await fireEvent.changeText(screen.getByLabelText('Word 11'), 'eleven');
  await press('I saved it securely');
  expect(gate.onConfirmRecovery).toHaveBeenCalledTimes(1);
});

test('a vault opens with the passphrase as typed, or with the recovery phrase', async () => {
  await render(
    <VaultGateScreen {...gate} mode="locked" error="Could not unlock. Check the passphrase or recovery phrase." />,
  );
  expect(screen.getByRole('alert')).toBeTruthy();
  // Typed first and sent last: switching to the phrase and back must leave it as it was, spaces
  // included.
  await fireEvent.changeText(screen.getByLabelText('Vault passphrase'), ' with spaces ');
  await press('Forgot passphrase?');
  await fireEvent.changeText(screen.getByLabelText('Recovery phrase'), 'twelve\nwords');
  await press('Unlock wallet');
  await press('Use passphrase');
  await press('Unlock wallet');
  // Compares the full list of calls, so an extra unlock or another order fails as well.
  expect(gate.onUnlock.mock.calls).toEqual([
    ['twelve\nwords', true],
    [' with spaces ', false],
  ]);
});

test('a finger or a face is asked for once each time that somebody comes to the app, until they type', async () => {
  const onBiometricUnlock = jest.fn();
  await render(<VaultGateScreen {...gate} mode="locked" onBiometricUnlock={onBiometricUnlock} />);
  // Gives back the total of calls so far, not the new ones, so the expected numbers run 1, 2 and
  // then 2 again. Each change of state has its own `act`, which lets the effects of leaving run
  // before the return.
  const comesBackFrom = async (place: 'inactive' | 'background') => {
    await act(() => setAppPresence(place));
    await act(() => setAppPresence('active'));
    return onBiometricUnlock.mock.calls.length;
  };
  expect(await comesBackFrom('inactive')).toBe(1); // such as the system's own prompt
  expect(await comesBackFrom('background')).toBe(2);
  // One letter is enough: the gate asks by itself only while the passphrase is empty and the
  // phrase is not chosen.
  await fireEvent.changeText(screen.getByLabelText('Vault passphrase'), 's');
  expect(await comesBackFrom('background')).toBe(2);
});

test('a backup that the app is opened with waits for what goes on', async () => {
  const opened = { key: '1:backup', name: 'everyday.quonda', backup: { createdAt: '2027-03-05T12:00:00.000Z' } };
  const gateWithFile = { ...gate, mode: 'missing', openedBackup: opened as OpenedBackup } as const;
  // While `busy` is set the gate holds the file back. The rerender without it lets the effect open
  // the import page and report the key, which is why the welcome button is gone at the end.
  await render(<VaultGateScreen {...gateWithFile} busy />);
  expect(gate.onOpenedBackupTaken).not.toHaveBeenCalled();
  await screen.rerender(<VaultGateScreen {...gateWithFile} />);
  expect(gate.onOpenedBackupTaken).toHaveBeenCalledWith('1:backup');
  expect(screen.queryByText('Create a new wallet')).toBeNull();
});
