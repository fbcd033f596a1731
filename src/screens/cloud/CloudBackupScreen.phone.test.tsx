import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { connectGoogle } from '../../cloud/storage/connectGoogle';
import { reconnectGoogle } from '../../cloud/storage/googleConnection';
import type { CloudStorage } from '../../cloud/storage/storageTypes';
import { NOT_SYNCED } from '../../cloud/sync/SyncSchedule';
import type { SyncReviewConflict } from '../../cloud/sync/syncReview';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { testEntry } from '../../ledger/testing/records';
import { TabShownContext } from '../../ui/layout/screenArea';
import { CloudBackupScreen } from './CloudBackupScreen';
import type { CloudScreenProps } from './cloudScreenProps';

jest.mock('../../cloud/storage/connectGoogle', () => ({ connectGoogle: jest.fn() }));

const account = 'drive:one';
const files = [2, 1].map((day) => ({
  id: `${day}`,
  name: `quonda-vault-one-backup-${day}.quonda`,
  modifiedTime: `2026-03-0${day}T12:00:00.000Z`,
  description: '',
}));
const conflict: SyncReviewConflict = {
  path: 'wallet/one/entry/lunch',
  walletName: 'Everyday',
  fingerprint: 'lunch',
  alternatives: [
    { id: 'here', source: 'local', value: testEntry({ title: 'Lunch' }) },
    { id: 'there', source: 'cloud' },
  ],
};
const props: CloudScreenProps = {
  cloud: {
    google: { subject: account } as GoogleConnection,
    sync: { provider: 'google', account, automatic: true },
  },
  backupLine: { text: 'No backup yet', stale: false },
  backupBasis: 'now',
  fileBackup: { phase: 'idle', message: '', error: '' },
  backingUp: false,
  automaticBackups: { enabled: true, busy: false, error: 'No connection.', setEnabled: jest.fn(async () => {}) },
  sync: {
    ...NOT_SYNCED,
    review: { basis: 'now', heads: [], conflicts: [conflict] },
    configure: jest.fn(),
    now: jest.fn(),
    refreshReview: jest.fn(),
  },
  openStorage: () => ({ provider: 'google', account, list: async () => files }) as unknown as CloudStorage,
  onGoogleConnected: jest.fn(async () => {}),
  onICloudConnected: jest.fn(async () => {}),
  onDisconnect: jest.fn(async () => {}),
  onBackUp: jest.fn(async () => {}),
  onRestore: jest.fn(async () => {}),
  onRetention: jest.fn(async () => {}),
  onClose: jest.fn(),
};
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

test('every page of the cloud leads back, and the first one closes also while something runs', async () => {
  await render(<CloudBackupScreen {...props} />);
  await press('Advanced');
  await press('Load backup versions');
  await press('Remove this version');
  expect(screen.getByText('Confirm version removal')).toBeTruthy();
  await press('Back');

  await press(/Restore a backup$/);
  await press(/^Mar 1/);
  await screen.rerender(<CloudBackupScreen {...props} sync={{ ...props.sync, busy: true }} />); // by itself, meanwhile
  await fireEvent.changeText(screen.getByLabelText('Backup passphrase'), ' secret ');
  await press('Preview selected backup');
  expect(props.onRestore).toHaveBeenCalledWith('google', ' secret ', false, '1', expect.anything());
  await screen.rerender(<CloudBackupScreen {...props} />);
  await press('Back');
  await press('Back');

  await press('Review sync conflicts');
  await fireEvent.press(screen.getByRole('radio', { name: /Keep the cloud version/ }));
  await press('Confirm sync choices');
  const choice = { side: 'remote', version: 'there', fingerprint: 'lunch' } as const;
  const answered = new Map([[conflict.path, choice]] as const);
  expect(props.sync.now).toHaveBeenCalledWith(answered);
  const more = { ...conflict, path: 'wallet/one/entry/dinner', fingerprint: 'dinner' } as const;
  const review = { basis: 'now', heads: ['two'], conflicts: [conflict, more] };
  await screen.rerender(
    <CloudBackupScreen {...props} sync={{ ...props.sync, review, answered, error: 'Look again.' }} />,
  );
  expect(screen.getByText('Reviewed 1 of 2')).toBeTruthy();
  expect(screen.getByText('Look again.')).toBeTruthy();
  for (const held of [review, undefined]) {
    await screen.rerender(<CloudBackupScreen {...props} sync={{ ...props.sync, review: held, offline: true }} />);
    expect(screen.getByText(/^Offline/)).toBeTruthy();
    expect(screen.queryByText('No conflicts to review.')).toBeNull();
  }
  await press('Back');

  await screen.rerender(<CloudBackupScreen {...props} backingUp />);
  expect(screen.getByRole('button', { name: /Restore a backup$/ })).toBeDisabled();
  await press('Back');
  expect(props.onClose).toHaveBeenCalledTimes(1);
});

test('the end of a cycle is said aloud to whoever asked for it', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const idle = { ...props.sync, review: undefined, checkedAt: '2026-03-02T12:00:00.000Z' };
  const show = (sync: CloudScreenProps['sync']) => screen.rerender(<CloudBackupScreen {...props} sync={sync} />);
  await render(<CloudBackupScreen {...props} sync={idle} />);
  announce.mockClear();
  await show({ ...idle, checkedAt: '2026-03-02T12:01:00.000Z' }); // by itself
  expect(announce).not.toHaveBeenCalled();
  await press('Sync now');
  await show({ ...idle, busy: true });
  for (const minute of [2, 3]) await show({ ...idle, checkedAt: `2026-03-02T12:0${minute}:00.000Z` });
  expect(announce.mock.calls.map(([message]) => message)).toEqual(['Sync completed.']);
  await press('Sync now');
  await show(props.sync);
  expect(announce).toHaveBeenLastCalledWith('Review sync conflicts', expect.anything());
});

test('a backup that fails is not told as done', async () => {
  await render(<CloudBackupScreen {...props} onBackUp={() => Promise.reject(new Error('No room.'))} />);
  await press(/Back up now$/);
  expect(await screen.findByText('No room.')).toBeTruthy();
  expect(screen.queryByText('Encrypted Google Drive backup completed.')).toBeNull();
});

test('a backup is told as done until its page is left, and then how it stands', async () => {
  const at = '2026-03-02T12:00:00Z';
  const upload = { provider: 'google-drive', lastBackedUpAt: at, capturedAt: at, basis: 'now' } as const;
  const cloud = { ...props.cloud, googleDrive: { ...upload, accountSubject: account } };
  const page = (shown: boolean) => (
    <TabShownContext value={shown}>
      <CloudBackupScreen {...props} cloud={cloud} />
    </TabShownContext>
  );
  await render(page(true));
  await press(/Back up now$/);
  expect(await screen.findByText('Encrypted Google Drive backup completed.')).toBeTruthy();
  for (const shown of [false, true]) await screen.rerender(page(shown));
  expect(screen.getByText('No changes since this backup.')).toBeTruthy();
});

test('what went wrong on one page is not told on the next', async () => {
  const list = async () => Promise.reject(new Error('No versions today.'));
  await render(<CloudBackupScreen {...props} openStorage={() => ({ account, list }) as unknown as CloudStorage} />);
  await press(/Restore a backup$/);
  await press('Load backup versions');
  expect(await screen.findByText('No versions today.')).toBeTruthy();
  await press('Back');
  await press('Advanced');
  expect(screen.queryByText('No versions today.')).toBeNull();
});

test('whoever is asked to connect Google anew can do so right there, until they have', async () => {
  const connect = () => screen.queryByRole('button', { name: 'Connect Google Drive' });
  const list = async () => Promise.reject(reconnectGoogle());
  const openStorage = () => ({ account, list }) as unknown as CloudStorage;
  await render(<CloudBackupScreen {...props} openStorage={openStorage} />);
  expect(connect()).toBeNull();
  await press(/Restore a backup$/);
  await press('Load backup versions');
  expect(await screen.findByText(/Reconnect Google/)).toBeTruthy();
  jest.mocked(connectGoogle).mockRejectedValueOnce(new Error('Another time.'));
  await press('Connect Google Drive');
  expect(await screen.findByText('Another time.')).toBeTruthy();

  await press('Back');
  await press('Review sync conflicts');
  expect(connect()).toBeTruthy();
  await press('Back');
  const connection = { subject: account, connectedAt: 'now' } as GoogleConnection;
  jest.mocked(connectGoogle).mockResolvedValueOnce(connection);
  await press('Connect Google Drive');
  expect(props.onGoogleConnected).toHaveBeenCalledWith(connection);
  expect(connect()).toBeNull();
});
