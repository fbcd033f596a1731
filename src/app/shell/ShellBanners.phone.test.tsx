import { expect, jest, test } from '@jest/globals';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectGoogle } from '../../cloud/storage/connectGoogle';
import { RECONNECT_GOOGLE } from '../../cloud/storage/googleMessages';
import { openApp } from '../testing/openApp';

jest.mock('../../cloud/storage/connectGoogle', () => ({ connectGoogle: jest.fn(), offersGoogle: () => true }));

test('a notice that asks for a new sign-in keeps the way there when an attempt fails', async () => {
  await openApp(undefined, 'en', { notice: RECONNECT_GOOGLE });
  const connect = async () => fireEvent.press(await screen.findByText('Connect Google Drive'));
  jest.mocked(connectGoogle).mockRejectedValue(new Error('Another time.'));
  await connect();
  expect(await screen.findByText('Another time.')).toBeTruthy();
  await connect();
  await waitFor(() => expect(connectGoogle).toHaveBeenCalledTimes(2));
});
