import { expect, test } from 'vitest';
import { testWallet } from '../../ledger/testing/records';
import type { WalletSettings } from '../../ledger/types';
import { backupStatusLine, type LastBackup, lastBackup } from './lastBackup';

const now = new Date(2025, 2, 31, 9).getTime(); // the day after a change of clocks
const ago = (ms: number) => new Date(now - ms).toISOString();
const HOUR = 3_600_000;
const WEEK = 168 * HOUR;

const receipt = (lastBackedUpAt: string) =>
  ({ provider: 'google-drive', lastBackedUpAt, basis: '', capturedAt: '' }) as const;
const coverage = (confirmedAt: string) =>
  ({ basis: '', capturedAt: '', confirmedAt, method: 'file-confirmed' }) as const;

test.each<[string, Partial<WalletSettings>[], LastBackup | undefined]>([
  ['none', [{}], undefined],
  [
    'the newest of all wallets',
    [{ backupCoverage: coverage(ago(3)) }, { cloud: { googleDrive: receipt(ago(2)) } }],
    { at: ago(2), place: 'google' },
  ],
  [
    'the first of two that are as new',
    [{ backupCoverage: coverage(ago(2)), cloud: { googleDrive: receipt(ago(2)) } }],
    { at: ago(2), place: 'file' },
  ],
  [
    'none from a time that is no time or lies ahead',
    [{ backupCoverage: coverage('soon'), cloud: { googleDrive: receipt(ago(-1)) } }],
    undefined,
  ],
])('the last backup is %s', (_, settings, expected) => {
  expect(
    lastBackup(
      settings.map((own) => testWallet(own)),
      now,
    ),
  ).toEqual(expected);
});

test.each([
  [2 * HOUR, true, 'Google Drive: last backup today', false],
  [10 * HOUR, true, 'Google Drive: last backup yesterday', false],
  [WEEK, true, 'Google Drive: last backup 7 days ago', false],
  [WEEK + 1, true, 'Google Drive: last backup 7 days ago', true],
  [WEEK + 1, false, 'Google Drive: last backup 7 days ago', false],
])('%d ms after a backup', (age, changed, text, stale) => {
  expect(backupStatusLine({ at: ago(age), place: 'google' }, changed, now)).toEqual({ text, stale });
});

test('a vault without any says so', () => {
  expect(backupStatusLine(undefined, true, now)).toEqual({ text: 'No backup yet', stale: false });
});
