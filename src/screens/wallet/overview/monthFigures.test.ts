import { expect, test } from 'vitest';
import { testEntry } from '../../../ledger/testing/records';
import { monthFigures } from './monthFigures';

test('a month has what was earned in it, and what was spent less what came back', () => {
  const entries = [
    testEntry({ id: 'lunch', date: '2026-03-31', amount: 1200 }),
    testEntry({ id: 'back', date: '2026-03-01', type: 'income', action: 'refunded', amount: 200 }),
    testEntry({ id: 'salary', date: '2026-03-28', type: 'income', action: 'received', amount: 90_000 }),
    testEntry({ id: 'moved', date: '2026-03-28', action: 'moved', amount: 5000 }),
    testEntry({ id: 'planned', date: '2026-03-30', amount: 700, status: 'pending_confirmation' }),
    testEntry({ id: 'rent', date: '2026-04-01', amount: 60_000 }),
  ];
  expect(monthFigures(entries, '2026-03-15')).toEqual({ income: 90_000, spending: 1000 });
  expect(monthFigures(entries, '2025-03-15')).toEqual({ income: 0, spending: 0 });
});
