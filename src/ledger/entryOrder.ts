import type { Transaction } from './types';

type Moment = Pick<Transaction, 'id' | 'date' | 'createdAt'>;

// The id decides between entries of the same moment, ascending in both orders.

export function earliestFirst(a: Moment, b: Moment): number {
  return compareTexts(a.date, b.date) || compareTexts(a.createdAt, b.createdAt) || compareTexts(a.id, b.id);
}

export function latestFirst(a: Moment, b: Moment): number {
  return compareTexts(b.date, a.date) || compareTexts(b.createdAt, a.createdAt) || compareTexts(a.id, b.id);
}

/** By their characters, whatever the language. */
export function compareTexts(a: string, b: string): number {
  return a < b ? -1 : a > b ? 1 : 0;
}
