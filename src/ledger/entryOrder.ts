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

/** In the order of a text of each, which is made only once. */
export function sortedBy<T>(list: readonly T[], textOf: (item: T) => string): T[] {
  return list
    .map((item) => ({ item, text: textOf(item) }))
    .sort((a, b) => compareTexts(a.text, b.text))
    .map(({ item }) => item);
}
