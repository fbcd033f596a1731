import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { connectGoogle } from '../../../cloud/storage/connectGoogle';
import { reconnectGoogle } from '../../../cloud/storage/googleConnection';
import type { CloudFile } from '../../../cloud/storage/storageTypes';
import type { GoogleConnection } from '../../../ledger/cloudTypes';
import { GoogleRestoreGate } from './GoogleRestoreGate';

const mockList = jest.fn<() => Promise<readonly CloudFile[]>>();
jest.mock('../../../cloud/storage/connectGoogle', () => ({ connectGoogle: jest.fn() }));
jest.mock('../../../cloud/storage/GoogleAccount', () => ({
  GoogleAccount: class {
    storage = { provider: 'google', account: 'drive:one', list: mockList };
    close = () => {};
  },
}));

test('an account that lets nobody in any more is connected anew, and then shows its backups', async () => {
  jest.mocked(connectGoogle).mockResolvedValue({} as GoogleConnection);
  const connect = () => fireEvent.press(screen.getByRole('button', { name: 'Connect Google Drive' }));
  const layout = (content: ReactNode, actions: ReactNode) => (
    <>
      {content}
      {actions}
    </>
  );
  await render(<GoogleRestoreGate vaultId={undefined} onRestore={async () => {}} renderLayout={layout} />);
  mockList.mockRejectedValueOnce(reconnectGoogle());
  await connect();
  expect(await screen.findByText(/Reconnect Google/)).toBeTruthy();
  const backup = { id: '1', name: 'quonda-vault-one-backup-1.quonda', modifiedTime: '2026-03-01T12:00:00.000Z' };
  mockList.mockResolvedValue([backup]);
  await connect();
  expect(await screen.findByLabelText('Backup passphrase')).toBeTruthy();
  expect(screen.queryByText(/Reconnect Google/)).toBeNull();
});
