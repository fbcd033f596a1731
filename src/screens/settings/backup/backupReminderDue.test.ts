import { expect, test } from 'vitest';
import { testEntry, testWallet } from '../../../ledger/testing/records';
import { backupReminderDue } from './backupReminderDue';

const now = Date.parse('2025-03-31T09:00:00Z');

test.each([
  ['of six days ago', '2025-03-25T09:00:00Z', false],
  ['of a week ago', '2025-03-24T09:00:00Z', true],
  ['that was made by a clock ahead of ours', '2030-01-01T09:00:00Z', true],
])('after a backup %s', (_, lastBackupAt, due) => {
  const wallet = testWallet({ lastBackupAt }, { transactions: [testEntry()] });
  expect(backupReminderDue([wallet], 'weekly', now)).toBe(due);
});
