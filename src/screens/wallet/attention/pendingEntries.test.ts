import { expect, test } from 'vitest';
import { testEntry } from '../../../ledger/testing/records';
import type { Transaction } from '../../../ledger/types';
import { attentionGroups, pendingEntries } from './pendingEntries';

const TODAY = '2025-03-10';
const waiting = (id: string, fields: Partial<Transaction> = {}) =>
  testEntry({ id, status: 'pending_confirmation', ...fields });

const entries = [
  waiting('planned', { date: '2025-03-11' }),
  waiting('b', { createdAt: '2025-01-01T08:00:00.000Z' }),
  waiting('a', { createdAt: '2025-01-01T08:00:00.000Z' }),
  waiting('first', { createdAt: '2024-12-31T08:00:00.000Z' }),
  testEntry({ id: 'recorded' }),
  waiting('late', { date: '2025-03-09' }),
  waiting('transfer', { action: 'moved', transferGroupId: 'one', date: '2025-03-01' }),
  waiting('its fee', { transferGroupId: 'one' }),
  testEntry({ id: 'sent', action: 'moved', transferGroupId: 'two' }),
  waiting('fee of what was sent', { transferGroupId: 'two', date: '2025-03-02' }),
];

test('what waits is asked about in the order in which it came due, a transfer once', () => {
  const pending = pendingEntries(entries, TODAY);
  expect(pending.due).toHaveLength(6);
  const { past, today, planned } = attentionGroups(pending, TODAY);
  expect([past, today, planned].map((group) => group.map(({ id }) => id))).toEqual([
    ['transfer', 'fee of what was sent', 'late'],
    ['first', 'a', 'b'],
    ['planned'],
  ]);
});

test('at midnight the plans of the new day come due', () => {
  expect(pendingEntries(entries, '2025-03-11').upcoming).toEqual([]);
});
