import { entriesByDay } from '../entriesByDay';
import { isPosted, signedAmount } from '../entryFields';
import { compareTexts } from '../entryOrder';
import type { Transaction, Wallet } from '../types';

export interface TrendPoint {
  readonly x: number;
  readonly y: number;
}

const TREND_POINTS = 256;
const TREND_BUCKETS = 126;

/** The recorded balance after each entry, lowest at 0, thinned out to what a small chart can show. */
export function getBalanceTrend(wallet: Wallet): TrendPoint[] {
  const balances = [wallet.openingBalance];
  let balance = wallet.openingBalance;
  const days = entriesByDay(wallet.transactions);
  for (const date of [...days.keys()].sort()) {
    for (const movement of movementsOf(days.get(date) ?? [])) {
      balance += movement;
      balances.push(balance);
    }
  }
  const lowest = balances.reduce((least, value) => Math.min(least, value));
  const point = (position: number) => ({ x: position + 1, y: (balances[position] as number) - lowest });
  return [{ x: 0, y: 0 }, ...trendPositions(balances).map(point)];
}

const movements = new WeakMap<readonly Transaction[], readonly number[]>();

/** What each posted entry of a day did to the balance, one after the other. */
function movementsOf(day: readonly Transaction[]): readonly number[] {
  const known = movements.get(day);
  if (known) return known;
  const posted = day.filter(isPosted).sort((a, b) => compareTexts(a.createdAt, b.createdAt));
  const found = posted.map(signedAmount);
  movements.set(day, found);
  return found;
}

/** All positions, or the first, the last, and the lowest and highest of each stretch between them. */
function trendPositions(balances: readonly number[]): number[] {
  const last = balances.length - 1;
  if (balances.length <= TREND_POINTS) return [...balances.keys()];
  const step = Math.ceil((last - 1) / TREND_BUCKETS);
  const positions = [0];
  for (let start = 1; start < last; start += step) {
    let [low, high] = [start, start];
    for (let position = start; position < Math.min(start + step, last); position += 1) {
      const value = balances[position] as number;
      if (value < (balances[low] as number)) low = position;
      if (value > (balances[high] as number)) high = position;
    }
    positions.push(...new Set([Math.min(low, high), Math.max(low, high)]));
  }
  return [...positions, last];
}
