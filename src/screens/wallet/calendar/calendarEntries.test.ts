/*
 * Tests calendarDay and calendarIndicators on one small wallet: four stored entries around 10
 * March 2025 and a weekly rule that is next due on that day. A second wallet differs only in its
 * rule, a daily one that starts in 1700, which makes the forecast fail while the stored entries
 * stay the same.
 */
import { expect, test } from 'vitest';
import { testEntry, testRule, testWallet } from '../../../ledger/testing/records';
import type { Transaction } from '../../../ledger/types';
import { calendarDay, calendarIndicators } from './calendarEntries';

const DAY = '2025-03-10';
/**
 * Rent was created on 1 March but is expected under DAY, so an entry's day comes from its date and
 * not from createdAt.
 */
const entries = [
  testEntry({ id: 'salary', type: 'income', amount: 250_000, createdAt: '2025-03-10T09:00:00.000Z' }),
  testEntry({ id: 'transfer', action: 'moved', amount: 5000, createdAt: '2025-03-10T18:00:00.000Z' }),
  testEntry({ id: 'rent', amount: 60_000, status: 'pending_confirmation', createdAt: '2025-03-01T08:00:00.000Z' }),
  testEntry({ id: 'shoes', date: '2025-03-11' }),
];
const wallet = testWallet(
  {},
  { transactions: entries, recurringEntries: [testRule({ frequency: 'weekly', nextDate: DAY })] },
);
const tooOld = { ...wallet, recurringEntries: [testRule({ frequency: 'daily', nextDate: '1700-01-01' })] };

test('a day lists what is recorded, planned and forecast, and sums up what has moved', () => {
  const day = calendarDay(wallet, DAY);
  // Rent is listed although it is pending, but stays out of the sums: expense is 5000 from the
  // transfer alone, not 65,000.
  expect(day.entries.map(({ id }) => id)).toEqual(['transfer', `projection-rule-a-${DAY}`, 'salary', 'rent']);
  expect(day).toMatchObject({ income: 250_000, expense: 5000, forecastFailed: false });
});

test('what is recorded is still listed and marked when the schedules cannot be followed', () => {
  const day = calendarDay(tooOld, DAY);
  expect(day.entries.map(({ id }) => id)).toEqual(['transfer', 'salary', 'rent']);
  expect(day.forecastFailed).toBe(true);
  // A day that holds nothing still gets its key, with an empty list.
  expect([...calendarIndicators(tooOld, ['2025-03-11', '2025-03-12'])]).toEqual([
    ['2025-03-11', ['expense']],
    ['2025-03-12', []],
  ]);
});

test('days are marked once with all that they hold, for the days that are asked about alone', () => {
  // The weekly rule falls on the 10th and again on the 17th. The 10th holds both the pending rent
  // and a forecast, yet 'scheduled' appears once.
  expect([...calendarIndicators(wallet, [DAY, '2025-03-11', '2025-03-17'])]).toEqual([
    [DAY, ['income', 'expense', 'scheduled']],
    ['2025-03-11', ['expense']],
    ['2025-03-17', ['scheduled']],
  ]);
  expect(calendarIndicators(wallet, []).size).toBe(0);
});

test('the marks of a day stay in the order of the entries when one is added', () => {
  const shown = (transactions: readonly Transaction[]) =>
    calendarIndicators({ ...wallet, transactions }, ['2025-03-11']).get('2025-03-11');
  expect(shown(entries)).toEqual(['expense']);
  // The refund stands ahead of the shoes in the list, so 'income' comes first.
  expect(shown([testEntry({ id: 'refund', type: 'income', date: '2025-03-11' }), ...entries])).toEqual([
    'income',
    'expense',
  ]);
});
