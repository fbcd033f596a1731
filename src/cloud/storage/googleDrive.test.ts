import { expect, test, vi } from 'vitest';
import { MAX_BACKUP_BYTES } from '../../ledger/limits';
import { startGoogleStandIn } from '../testing/startGoogleStandIn';
import { deleteGoogleBackup, downloadGoogleBackup, listGoogleBackups, uploadGoogleBackup } from './googleBackups';
import {
  deleteGoogleReceipt,
  deleteGoogleSyncRevision,
  downloadGoogleBackupFile,
  listDriveFiles,
  uploadDriveFile,
} from './googleDrive';

const bytes = (text: string) => new TextEncoder().encode(text);

test('an object comes back as it went up, whatever its bytes are', async () => {
  const google = await startGoogleStandIn();
  const token = google.token();
  const content = Uint8Array.from({ length: 1000 }, (_, index) => index % 256);
  const file = await uploadDriveFile(token, "quonda-it's\\here.quonda", content, 'a note');
  await uploadDriveFile(token, 'quonda-other.quonda', bytes('--quonda-\r\n\r\n--'));
  expect(await listDriveFiles(token, "quonda-it's\\")).toEqual([file]);
  expect(file).toMatchObject({ size: '1000', description: 'a note' });
  expect(await downloadGoogleBackupFile(token, file)).toEqual(content);
  expect(await listDriveFiles(google.token('another'), 'quonda-')).toEqual([]);
});

test('a long listing comes in pages, the newest first', async () => {
  const google = await startGoogleStandIn();
  const folder = google.folder();
  for (let index = 0; index < 250; index += 1) {
    const modifiedTime = new Date(index * 1000).toISOString();
    folder.set(`${index}`, {
      id: `${index}`,
      name: `quonda-${index}`,
      modifiedTime,
      size: '0',
      bytes: Buffer.alloc(0),
    });
  }
  const files = await listDriveFiles(google.token(), 'quonda-');
  expect(files.map(({ id }) => Number(id))).toEqual(Array.from({ length: 250 }, (_, index) => 249 - index));
  expect(google.log).toHaveLength(3);
});

test.each<[string, (page: number) => unknown, string]>([
  ['no object', () => null, 'invalid backup list'],
  ['an object without an id', () => ({ files: [{ name: 'a' }] }), 'invalid backup list'],
  ['a size that is none', () => ({ files: [{ id: 'a', name: 'a', size: '12a' }] }), 'invalid backup list'],
  ['pages that go round', () => ({ nextPageToken: 'again' }), 'incomplete backup list'],
  ['pages without end', (page) => ({ nextPageToken: `${page}` }), 'Too many backup versions'],
])('a listing with %s is refused whole', async (_, answer, message) => {
  const fetch = vi.fn(async () => Response.json(answer(fetch.mock.calls.length)));
  vi.stubGlobal('fetch', fetch);
  await expect(listDriveFiles('token', 'quonda-')).rejects.toThrow(message);
  vi.unstubAllGlobals();
});

test('a page that answers in place of Google is no listing, and may be gone a little later', async () => {
  vi.stubGlobal('fetch', async () => new Response('<html>Sign in to this network</html>'));
  await expect(listDriveFiles('token', 'quonda-')).rejects.toMatchObject({
    message: 'The cloud response could not be read safely. Try again.',
    isPassing: true,
  });
  vi.unstubAllGlobals();
});

test('each removal takes its own kind of object only, and one that is gone is removed', async () => {
  const google = await startGoogleStandIn();
  const token = google.token();
  const part = await uploadDriveFile(token, 'quonda-sync-a-b-0.quonda', bytes(''));
  const receipt = await uploadDriveFile(token, 'quonda-receipt-a-b.quonda', bytes(''));
  const backup = await uploadDriveFile(token, 'quonda-vault-a-backup-b.quonda', bytes(''));
  await expect(deleteGoogleSyncRevision(token, receipt)).rejects.toThrow('Only sync revisions');
  await expect(deleteGoogleReceipt(token, part)).rejects.toThrow('Only receipt objects');
  await expect(deleteGoogleBackup(token, part)).rejects.toMatchObject({ name: 'BackupGoneError' });
  await deleteGoogleSyncRevision(token, part);
  await deleteGoogleSyncRevision(token, part);
  await deleteGoogleReceipt(token, receipt);
  await deleteGoogleBackup(token, backup);
  expect(google.folder().size).toBe(0);
});

test('a token is enough to keep a backup and to get the newest of a vault', async () => {
  const google = await startGoogleStandIn();
  const token = google.token();
  await expect(downloadGoogleBackup(token, 'a')).rejects.toThrow('No encrypted Google Drive backup exists');
  await uploadGoogleBackup(token, 'a', bytes('old'));
  const receipt = await uploadGoogleBackup(token, 'a', bytes('new'));
  await uploadGoogleBackup(token, 'ab', bytes('other'));
  expect(await listGoogleBackups(token, 'a')).toHaveLength(2);
  const newest = await downloadGoogleBackup(token, 'a');
  expect([newest.file.id, new TextDecoder().decode(newest.bytes)]).toEqual([receipt.remoteFileId, 'new']);
});

test('what is too large is neither sent nor asked for', async () => {
  const google = await startGoogleStandIn();
  const large = { length: MAX_BACKUP_BYTES + 1 } as Uint8Array;
  await expect(uploadDriveFile('token', 'quonda-a', large)).rejects.toMatchObject({ kind: 'size' });
  const listed = { id: 'a', size: String(MAX_BACKUP_BYTES + 1) };
  await expect(downloadGoogleBackupFile('token', listed)).rejects.toMatchObject({ kind: 'size' });
  expect(google.log).toEqual([]);
});
