import { expect, test } from 'vitest';
import type { ProviderBackupReceipt } from '../../ledger/cloudTypes';
import { TEST_TIME, testEntry, testWallet } from '../../ledger/testing/records';
import type { BackupCoverage, WalletSettings } from '../../ledger/types';
import {
  acknowledgeBackupChanges,
  backupChangesDue,
  backupFreshness,
  captureBackupCheckpoints,
  providerBackupFreshness,
  recordProviderBackupReceipt,
  recordWalletBackupCoverage,
} from './coverage';

/** Captured at that hour and confirmed half an hour later. */
const coverage = (basis: string, hour: number): BackupCoverage => ({
  basis,
  capturedAt: `2025-01-01T${hour}:00:00.000Z`,
  confirmedAt: `2025-01-01T${hour}:30:00.000Z`,
  method: 'file-confirmed',
});
const walletWith = (settings: Partial<WalletSettings>) => testWallet(settings, { transactions: [testEntry()] });

test.each<[string, Partial<WalletSettings>]>([
  ['current', { backupCoverage: coverage('now', 10) }],
  ['changed', { backupCoverage: coverage('before', 10), lastBackupAt: TEST_TIME }],
  ['unknown', { lastBackupAt: TEST_TIME }],
  ['none', {}],
])('the vault’s backup is %s', (freshness, settings) => {
  expect(backupFreshness('now', [testWallet(), walletWith(settings)])).toBe(freshness);
});

test('a backup is asked for until it is made, or until the person has seen the request', () => {
  const wallets = [walletWith({ backupOnChanges: true }), testWallet({ walletId: 'b' })];
  expect(backupChangesDue('now', wallets)).toBe(true);
  expect(backupChangesDue('now', [walletWith({ backupOnChanges: true, backupCoverage: coverage('now', 10) })])).toBe(
    false,
  );
  const seen = acknowledgeBackupChanges(wallets, 'now');
  expect([backupChangesDue('now', seen), backupChangesDue('later', seen), seen[1] === wallets[1]]).toEqual([
    false,
    true,
    true,
  ]);
  expect(acknowledgeBackupChanges(wallets, 'now', false)).toBe(wallets);
  expect(acknowledgeBackupChanges(wallets, 'now', true)[1]?.settings.backupChangesDismissedBasis).toBe('now');
});

test.each<[string, BackupCoverage | undefined, BackupCoverage, boolean]>([
  ['the first one', undefined, coverage('before', 10), true],
  ['a later one', coverage('before', 10), coverage('earlier', 11), true],
  [
    'one captured earlier that took longer',
    coverage('before', 11),
    { ...coverage('earlier', 10), confirmedAt: coverage('', 12).confirmedAt },
    false,
  ],
  ['one captured at once with it', coverage('before', 10), coverage('earlier', 10), false],
  ['a later one of an older state', coverage('now', 10), coverage('before', 11), false],
  ['an earlier one of the state that is', coverage('before', 11), coverage('now', 10), true],
  ['one after a clock that was wrong', coverage('before', 23), coverage('earlier', 10), true],
])('%s is recorded or not', (_, stored, next, recorded) => {
  const wallet = walletWith(stored ? { backupCoverage: stored } : {});
  const added = testWallet({ walletId: 'new' });
  const [covered, uncovered] = recordWalletBackupCoverage(
    [wallet, added],
    next,
    captureBackupCheckpoints([wallet]),
    'now',
  );
  expect(covered === wallet).toBe(!recorded);
  if (recorded)
    expect(covered?.settings).toMatchObject({
      backupCoverage: next,
      lastBackupAt: next.confirmedAt,
      transactionsAtLastBackup: 1,
    });
  expect(uncovered).toBe(added);
});

const receipt = (hour: number): ProviderBackupReceipt => {
  const { confirmedAt: lastBackedUpAt, ...captured } = coverage('now', hour);
  return {
    provider: 'google-drive',
    lastBackedUpAt,
    basis: captured.basis,
    capturedAt: captured.capturedAt,
    accountSubject: 'me',
  };
};

test('each place remembers its own latest backup', () => {
  const wallet = walletWith({ cloud: { automaticBackups: false } });
  const checkpoints = captureBackupCheckpoints([wallet]);
  const record = (wallets: readonly (typeof wallet)[], hour: number) =>
    recordProviderBackupReceipt(wallets, checkpoints, 'googleDrive', receipt(hour));
  const first = record([wallet], 11);
  expect(first[0]?.settings.cloud).toEqual({ automaticBackups: false, googleDrive: receipt(11) });
  expect(record(record([wallet], 23), 11)).toEqual(first); // 23 o'clock was still to come
});

test.each([
  [undefined, 'now', undefined, 'none'],
  [receipt(10), 'now', 'me', 'current'],
  [receipt(10), 'later', undefined, 'changed'],
  [receipt(10), '', undefined, 'unknown'],
  [receipt(10), 'now', 'somebody', 'unknown'],
])('the backup of one place, %#', (stored, basis, account, freshness) => {
  expect(providerBackupFreshness(basis, stored, account)).toBe(freshness);
});
