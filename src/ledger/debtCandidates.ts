import { debtEntryEligible } from './debts';
import { latestFirst } from './entryOrder';
import type { Debt, Transaction, Wallet } from './types';

/** A page of the entries that can be linked to a debt. */
export interface CandidatePage {
  readonly entries: readonly Transaction[];
  /** How many came before. */
  readonly offset: number;
  readonly hasNext: boolean;
}

export const CANDIDATES_PER_PAGE = 20;

/** Entries that can repay the debt, and repay no other one. */
export function repaymentCandidates({ transactions, settings }: Wallet, debt: Debt, offset: number): CandidatePage {
  const linked = new Set(settings.debts?.flatMap(({ repaymentEntryIds }) => repaymentEntryIds));
  const fits = (entry: Transaction) =>
    debtEntryEligible(debt, entry) && !linked.has(entry.id) && entry.id !== debt.originEntryId;
  return pageOf(transactions, fits, offset);
}

/** Entries that can be the loan itself. */
export function originCandidates(
  { transactions, settings }: Wallet,
  direction: Debt['direction'],
  offset: number,
): CandidatePage {
  const debt = { direction, currency: settings.baseCurrency };
  return pageOf(transactions, (entry) => debtEntryEligible(debt, entry, true), offset);
}

/** Newest first, however the list came to be. A page that has lost its last entry gives way to the one before. */
function pageOf(
  entries: readonly Transaction[],
  fits: (entry: Transaction) => boolean,
  wantedOffset: number,
): CandidatePage {
  const found = newest(entries, fits, wantedOffset + CANDIDATES_PER_PAGE + 1);
  const lastPage = Math.floor(Math.max(0, found.length - 1) / CANDIDATES_PER_PAGE) * CANDIDATES_PER_PAGE;
  const offset = Math.min(wantedOffset, lastPage);
  const end = offset + CANDIDATES_PER_PAGE;
  return { entries: found.slice(offset, end), offset, hasNext: found.length > end };
}

/** One pass without sorting the entries, because a wallet can have a hundred thousand. */
function newest(
  entries: readonly Transaction[],
  fits: (entry: Transaction) => boolean,
  limit: number,
): readonly Transaction[] {
  const found: Transaction[] = [];
  for (const entry of entries) {
    const place = found.findLastIndex((other) => latestFirst(other, entry) < 0) + 1;
    if (place === limit || !fits(entry)) continue;
    found.splice(place, 0, entry);
    if (found.length > limit) found.pop();
  }
  return found;
}
