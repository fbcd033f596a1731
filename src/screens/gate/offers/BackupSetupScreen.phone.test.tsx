import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BackupSetupScreen } from './BackupSetupScreen';

test('what the cloud refused is no longer said when a file is saved instead', async () => {
  const start = jest.fn();
  await render(
    <BackupSetupScreen
      backupCurrent={false}
      fileBackup={{ state: { phase: 'idle', message: '', error: '' }, start }}
      cloud={{
        connected: true,
        onGoogleConnected: async () => {},
        onGoogleBackup: () => Promise.reject(new Error('No room.')),
      }}
      onFinish={() => {}}
    />,
  );
  await fireEvent.press(screen.getByRole('button', { name: 'Back up to Google Drive' }));
  expect(screen.getByText('No room.')).toBeTruthy();
  await fireEvent.press(screen.getByRole('button', { name: 'Save backup file' }));
  expect(start).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('No room.')).toBeNull();
});
