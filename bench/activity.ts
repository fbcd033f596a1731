/*
 * Times `queryActivity` over 100,000 entries in four situations and gives the median of fifteen
 * runs for each. `reload` and `addExpense` replace the shared `entries` before the clock starts,
 * so their own work stays out of the figures. The last two measurements change nothing and query
 * the list that the added expenses left behind.
 */
import type { ActivityQuery } from '../src/ledger/activity/activityTypes';
import { ALL_ACTIVITY, queryActivity } from '../src/ledger/activity/queryActivity';
import { HOUSEHOLD_TODAY, householdWallet } from '../src/ledger/testing/household';
import type { Transaction } from '../src/ledger/types';
import { median } from './median';
import type { Measurement } from './run';

const ALL: ActivityQuery = { ...ALL_ACTIVITY, today: HOUSEHOLD_TODAY };
const TIMES = 15;

/** What the wallet's list waits for when it shows ten years. */
export async function measureActivity(): Promise<Measurement[]> {
  const { transactions } = householdWallet({ years: 10, entries: 100_000 });
  let entries = transactions;
  const reload = () => {
    // New objects in a new array, so nothing remembered for the old objects by identity can help
    // the next query.
    entries = transactions.map((entry) => ({ ...entry }));
  };
  const addExpense = (count: number) => {
    entries = [{ ...(transactions[0] as Transaction), id: `lunch-${count}`, date: HOUSEHOLD_TODAY }, ...entries];
  };
  const measure = async (name: string, limit: number, query: Partial<ActivityQuery>, change?: typeof addExpense) => {
    const durations: number[] = [];
    for (let count = 0; count < TIMES; count++) {
      change?.(count);
      // `count % 5` cuts up to four letters off the front, from 'garden centre' to 'en centre', so
      // neighbouring runs search for different texts.
      const start = performance.now();
      // Another text each time, or the answer would be remembered.
      await queryActivity(entries, { ...ALL, ...query, ...(query.query && { query: query.query.slice(count % 5) }) });
      durations.push(performance.now() - start);
    }
    return { name: `${name}, 100,000 entries`, value: median(durations), unit: 'ms', limit };
  };
  return [
    await measure('activity after unlocking', 200, {}, reload),
    await measure('activity after one more expense', 16, {}, addExpense),
    await measure('activity found by a text', 200, { query: 'garden centre' }),
    await measure('activity by amount', 200, { order: 'amount-high' }),
  ];
}
