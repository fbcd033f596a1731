import { expect, jest, test } from '@jest/globals';
import { render, screen } from '@testing-library/react-native';
import { offersGoogle } from '../../cloud/storage/connectGoogle';
import { BackupSetupScreen } from './offers/BackupSetupScreen';
import { RestorePage } from './restore/RestorePage';

jest.mock('../../cloud/storage/connectGoogle', () => ({ offersGoogle: jest.fn() }));

const later = async () => {};
const restore = <RestorePage busy={false} onBusyChange={later} onBack={later} onPlace={later} onClearError={later} />;
const firstBackup = (
  <BackupSetupScreen
    backupCurrent={false}
    fileBackup={{ state: { phase: 'idle', message: '', error: '' }, start: later }}
    cloud={{ connected: false, onGoogleConnected: later, onGoogleBackup: later }}
    onFinish={later}
  />
);

test.each([
  ['a restore', restore, 'Choose a backup file', 'Restore from Google Drive'],
  ['the first backup', firstBackup, 'Save backup file', 'Connect Google Drive'],
])('%s begins with Google Drive only where somebody can sign in to it', async (_, page, file, google) => {
  const offered = () => screen.getAllByRole('button', { name: new RegExp(`${file}|${google}`) });
  jest.mocked(offersGoogle).mockReturnValue(false);
  await render(page);
  expect(offered()[0]).toHaveAccessibleName(file);
  jest.mocked(offersGoogle).mockReturnValue(true);
  await render(page);
  expect(offered()[0]).toHaveAccessibleName(google);
});
