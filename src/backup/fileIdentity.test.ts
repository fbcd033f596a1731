import { expect, test } from 'vitest';
import { isOpenedBackupUrl, newBackupFileName, openedBackupName } from './fileIdentity';

test.each([
  ['content://downloads/7', 'android', true],
  ['content://downloads/7', 'ios', false],
  ['file:///Inbox/Home.QUONDA', 'ios', true],
  ['file:///Inbox/Home.quonda?copy', 'ios', false],
  ['file:///Inbox/Home.quonda#1', 'android', false],
  ['file:///Inbox/Home.json', 'ios', false],
  ['https://example.org/Home.quonda', 'android', false],
  ['file:///Home.quonda', 'web', false],
])('%s opens a backup on %s: %s', (url, system, opens) => {
  expect(isOpenedBackupUrl(url, system)).toBe(opens);
});

test.each([
  ['file:///Inbox/My%20home.quonda', undefined, 'My home.quonda'],
  ['content://downloads/7', undefined, 'Quonda backup'],
  ['file:///Inbox/Home.quonda', 'Home', 'Quonda backup'],
  ['content://downloads/7', '100%.quonda', 'Quonda backup'],
])('%s, called %s, is shown as %s', (url, name, shown) => {
  expect(openedBackupName(url, name)).toBe(shown);
});

test('a file carries the day of the world’s clock', () => {
  expect(newBackupFileName(new Date('2025-02-01T00:30:00+02:00'))).toMatch(
    /^quonda-backup-2025-01-31-[0-9a-f-]{36}\.quonda$/,
  );
});
