/*
 * Checks which providers `automaticBackupsDue` names, in which order, for settings built around
 * one fixed time. The defaults describe a backup that is due, and each case changes only what it
 * is about, so that a single condition decides the result.
 */
import { expect, test } from 'vitest';
import type { CloudSettings, ProviderBackupReceipt } from '../../ledger/cloudTypes';
import { AUTOMATIC_BACKUP_INTERVAL, automaticBackupsDue } from './automaticBackupsDue';

const NOW = Date.parse('2026-06-10T12:00:00.000Z');
/**
 * A negative `ms` gives a time ahead of `NOW`.
 */
const agoText = (ms: number) => new Date(NOW - ms).toISOString();
/**
 * One millisecond past the interval and of another basis than 'now', so it is due unless a field
 * says otherwise; at exactly 86,400,000 ms it would still count as recent.
 */
const receipt = (fields: Partial<ProviderBackupReceipt> = {}): ProviderBackupReceipt => ({
  provider: 'google-drive',
  accountSubject: 'drive:1',
  basis: 'before',
  capturedAt: agoText(AUTOMATIC_BACKUP_INTERVAL + 1),
  lastBackedUpAt: agoText(AUTOMATIC_BACKUP_INTERVAL + 1),
  ...fields,
});
const google = { subject: 'drive:1' } as CloudSettings['google'] & object;
/**
 * Has the account that `receipt()` names, so the same receipt fits both providers.
 */
const icloud = { account: 'drive:1', connectedAt: agoText(0) };

test.each<[string, CloudSettings, readonly string[]]>([
  ['nothing is connected', { googleDrive: receipt() }, []],
  ['there was none yet', { google }, ['google']],
  ['the data changed, and the last one is older than a day', { google, googleDrive: receipt() }, ['google']],
  [
    'the last one is just a day old',
    { google, googleDrive: receipt({ lastBackedUpAt: agoText(AUTOMATIC_BACKUP_INTERVAL) }) },
    [],
  ],
  ['nothing has changed', { google, googleDrive: receipt({ basis: 'now', lastBackedUpAt: agoText(1e10) }) }, []],
  [
    'it went to another account',
    { google, googleDrive: receipt({ basis: 'now', accountSubject: 'drive:2' }) },
    ['google'],
  ],
  ['its time cannot be read', { google, googleDrive: receipt({ lastBackedUpAt: '?' }) }, ['google']],
  ['a wrong clock dated it ahead', { google, googleDrive: receipt({ lastBackedUpAt: agoText(-1e10) }) }, ['google']],
  ['two providers wait', { google, icloud, googleDrive: receipt(), icloudBackup: receipt() }, ['icloud', 'google']],
  ['they are turned off', { google, icloud, automaticBackups: false }, []],
])('what is due when %s', (_, cloud, due) => {
  expect(automaticBackupsDue(cloud, 'now', NOW, true)).toEqual(due);
});

// An empty basis stops the check before any provider is looked at, while missing iCloud support
// drops only iCloud.
test('nothing is due before the content of the vault is known, nor on iCloud where it is missing', () => {
  expect(automaticBackupsDue({ google, icloud }, '', NOW, true)).toEqual([]);
  expect(automaticBackupsDue({ google, icloud }, 'now', NOW, false)).toEqual(['google']);
});
