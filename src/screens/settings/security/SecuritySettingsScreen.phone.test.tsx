import { expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Alert } from 'react-native';
import { testWallet } from '../../../ledger/testing/records';
import { SettingsStack } from '../../../ui/pages/SettingsStack';
import { BiometricCancelled } from '../../../vault/biometrics';
import { SecuritySettingsScreen } from './SecuritySettingsScreen';
import { useReplacement } from './useReplacement';

type Props = ComponentProps<typeof SecuritySettingsScreen>;

const FINGERPRINT = { available: true, hardware: true, label: 'Fingerprint' };

function open(props: Partial<Props> = {}) {
  return render(
    <NavigationContainer>
      <SettingsStack>
        <SecuritySettingsScreen
          state={testWallet()}
          autoLockSeconds={0}
          biometric={FINGERPRINT}
          biometricEnabled={false}
          onClose={jest.fn()}
          onUpdateAutoLock={jest.fn<Props['onUpdateAutoLock']>()}
          onSetBiometric={jest.fn<Props['onSetBiometric']>()}
          onChangePassphrase={jest.fn<Props['onChangePassphrase']>()}
          onRotateRecovery={jest.fn<Props['onRotateRecovery']>()}
          onRekeyVault={jest.fn<Props['onRekeyVault']>()}
          {...props}
        />
      </SettingsStack>
    </NavigationContainer>,
  );
}

const fingerprint = () => screen.getByRole('switch', { name: 'Fingerprint' });

test('a fingerprint that failed is told, one that was not wanted is not', async () => {
  const onSetBiometric = jest.fn<Props['onSetBiometric']>();
  onSetBiometric
    .mockRejectedValueOnce(new BiometricCancelled('dismissed'))
    .mockRejectedValueOnce(new Error('Too often.'));
  await open({ onSetBiometric });
  await fireEvent.press(fingerprint());
  await waitFor(() => expect(fingerprint()).toBeEnabled());
  expect(onSetBiometric).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('alert')).toBeNull();
  await fireEvent.press(fingerprint());
  expect(await screen.findByText('Too often.')).toBeTruthy();
});

test('a device without an enrolled finger is led to its settings', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => undefined);
  await open({ biometric: { ...FINGERPRINT, available: false, reason: 'Set up {method} in device Settings first.' } });
  await fireEvent.press(fingerprint());
  const buttons = [expect.objectContaining({ text: 'Cancel' }), expect.objectContaining({ text: 'Open Settings' })];
  expect(alert).toHaveBeenCalledWith('Fingerprint', 'Set up Fingerprint in device Settings first.', buttons);
});

test('a new phrase is given up when its page goes, and when it comes after that', async () => {
  const prepared = () => ({
    phrase: '',
    confirmationIndexes: [],
    confirm: jest.fn<() => Promise<void>>(),
    cancel: jest.fn(),
  });
  const [first, second, late] = [prepared(), prepared(), prepared()];
  const { result, unmount } = await renderHook(() => useReplacement());
  await act(() => result.current.hold(first));
  await act(() => result.current.hold(second));
  expect([first, second].map(({ cancel }) => cancel.mock.calls.length)).toEqual([1, 0]);
  await unmount();
  result.current.hold(late);
  expect([second, late].map(({ cancel }) => cancel.mock.calls.length > 0)).toEqual([true, true]);
});
