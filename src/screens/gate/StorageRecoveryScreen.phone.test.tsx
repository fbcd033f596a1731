import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StorageRecoveryScreen } from './StorageRecoveryScreen';

test('storage that cannot be opened is tried again', async () => {
  const retry = jest.fn();
  await render(<StorageRecoveryScreen onRetry={retry} />);
  expect(screen.getByText('Could not open local storage')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Retry recovery' }));
  expect(retry).toHaveBeenCalledTimes(1);
});
