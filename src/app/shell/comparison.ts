import type { MonthKey } from '../../ledger/dates';
import type { Shell } from './shell';

/** Compares a month with the one before it; without a month, the running one. */
export function openComparison({ view }: Shell, month: MonthKey | undefined): void {
  view.set({ over: 'comparison', comparedMonth: month });
}
