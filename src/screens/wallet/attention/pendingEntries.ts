import { entryStatus } from '../../../ledger/entryFields';
import { earliestFirst } from '../../../ledger/entryOrder';
import type { DateKey, Transaction } from '../../../ledger/types';

/** Entries that wait for somebody to say whether their money has moved. */
export interface PendingEntries {
  /** Dated today or earlier. */
  readonly due: readonly Transaction[];
  readonly upcoming: readonly Transaction[];
}

export function pendingEntries(entries: readonly Transaction[], today: DateKey): PendingEntries {
  const waiting = entries.filter((entry) => entryStatus(entry) === 'pending_confirmation');
  const transfers = new Set(waiting.map((entry) => entry.action === 'moved' && entry.transferGroupId));
  // Confirming a transfer confirms its fee.
  const isAsked = ({ action, transferGroupId }: Transaction) =>
    action === 'moved' || !transferGroupId || !transfers.has(transferGroupId);
  const asked = waiting.filter(isAsked);
  return { due: asked.filter(({ date }) => date <= today), upcoming: asked.filter(({ date }) => date > today) };
}

export interface AttentionGroups {
  readonly past: readonly Transaction[];
  readonly today: readonly Transaction[];
  readonly planned: readonly Transaction[];
}

/** The earliest first, since it waits the longest. */
export function attentionGroups({ due, upcoming }: PendingEntries, today: DateKey): AttentionGroups {
  const sorted = [...due].sort(earliestFirst);
  return {
    past: sorted.filter(({ date }) => date < today),
    today: sorted.filter(({ date }) => date === today),
    planned: [...upcoming].sort(earliestFirst),
  };
}
