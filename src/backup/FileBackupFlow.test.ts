import { expect, test } from 'vitest';
import { PickerCancelled, type SaveResult } from '../platform/saveFileContract';
import { VaultSession } from '../vault/session';
import { FileBackupFlow } from './FileBackupFlow';

/** As Expo's modules fail. */
function nativeError(code: string, cause: string): Error {
  const call = "Call to function 'FileSystemDirectory.createFile' has been rejected.";
  return Object.assign(new Error(`${call}\n→ Caused by: ${cause}`), { code });
}

const COULD_NOT = 'Could not save the backup. Try again.';

test.each<[string, () => Promise<SaveResult>, string, string]>([
  ['a saved file', async () => 'saved', 'Encrypted backup saved.', ''],
  [
    'a download',
    async () => 'download-started',
    'Download started. Find the encrypted backup in your browser’s downloads.',
    '',
  ],
  ['a cancelled choice', () => Promise.reject(new PickerCancelled()), '', ''],
  ['a full disk', () => Promise.reject(new Error('The disk is full.')), '', 'The disk is full.'],
  [
    'a folder that a phone may not write to',
    () => Promise.reject(nativeError('ERR_UNABLE_TO_CREATE', 'file could not be created')),
    '',
    COULD_NOT,
  ],
  [
    'a full phone',
    () => Promise.reject(nativeError('ERR_UNEXPECTED', 'write failed: ENOSPC (No space left on device)')),
    '',
    'This device is out of storage. Your wallet is safe; free up space to keep syncing.',
  ],
  [
    'a place that the browser may no longer write to',
    () => Promise.reject(new DOMException('An attempt was made to write to a file', 'NoModificationAllowedError')),
    '',
    COULD_NOT,
  ],
  ['a fault of the program', () => Promise.reject(new TypeError('x is undefined')), '', COULD_NOT],
  [
    'a full browser',
    () => Promise.reject(new DOMException('The operation failed', 'QuotaExceededError')),
    '',
    'This device is out of storage. Your wallet is safe; free up space to keep syncing.',
  ],
  ['a failure without words', () => Promise.reject('?'), '', COULD_NOT],
  [
    'a failure at once',
    () => {
      throw new Error('No folder.');
    },
    '',
    'No folder.',
  ],
])('%s is told on every page', async (_, task, message, error) => {
  const flow = new FileBackupFlow(new VaultSession());
  await flow.start(task);
  expect(flow.state.get()).toEqual({ phase: 'idle', message, error });
});

test('a second press joins the first, and a save that nobody waits for stays silent', async () => {
  const flow = new FileBackupFlow(new VaultSession());
  const endings: ((result: SaveResult) => void)[] = [];
  const task = () => new Promise<SaveResult>((resolve) => endings.push(resolve));
  const first = flow.start(task);
  expect([flow.start(task), endings.length]).toEqual([first, 1]);
  flow.reset();
  const second = flow.start(task);
  endings[0]?.('saved');
  await first;
  expect(flow.state.get().phase).toBe('exporting');
  endings[1]?.('download-started');
  await second;
  expect(flow.state.get().message).toMatch(/^Download started/);
});

test('the next unlock, perhaps of another vault, hears nothing of an earlier backup', async () => {
  const session = new VaultSession();
  const flow = new FileBackupFlow(session);
  await flow.start(async () => 'saved');
  session.invalidate();
  expect(flow.state.get()).toEqual({ phase: 'idle', message: '', error: '' });
});
