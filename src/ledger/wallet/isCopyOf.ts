import type { Wallet } from '../types';

/**
 * Whether one of two wallets is a copy of the other. A copy has ids of its own: merging looks for the old ones and would
 * take its entries for new ones.
 */
export function isCopyOf(local: Wallet, incoming: Wallet): boolean {
  if (hasCopiedSchedule(local, incoming)) return true;
  const ours = strangersTo(incoming, local);
  const theirs = strangersTo(local, incoming);
  // A schedule records several entries in one moment, alike but for their day. Where each side has deleted the one that
  // the other has kept, both have had both.
  return haveOneAlike(ours, theirs.filter(neverHere)) || haveOneAlike(ours.filter(neverHere), theirs);
}

/** A copied schedule keeps the moment of its rate, and can outlive every entry from before the copy. */
function hasCopiedSchedule(local: Wallet, incoming: Wallet): boolean {
  const ours = new Set(idsOf(local));
  if (idsOf(incoming).some((id) => ours.has(id))) return false; // the same wallet, whose schedules were made anew
  const known = new Set(scheduleTraces(local));
  return scheduleTraces(incoming).some((trace) => known.has(trace));
}

const idsOf = ({ transactions, recurringEntries, tombstones }: Wallet) => [
  ...[...transactions, ...recurringEntries].map(({ id }) => id),
  ...tombstones.map(({ entityId }) => entityId),
];

const scheduleTraces = ({ recurringEntries }: Wallet) =>
  recurringEntries.map(({ exchangeRateTimestamp, type, title }) => `${exchangeRateTimestamp} ${type} ${title}`);

interface Stranger {
  /** What stays of an entry: its owner may have changed its name since, or its amount. */
  readonly traces: readonly string[];
  /** The side without it has a record of its deletion, perhaps from an earlier merge. */
  readonly isDeleted: boolean;
}

const neverHere = ({ isDeleted }: Stranger) => !isDeleted;

/** The entries of the other side that a wallet does not have. */
function strangersTo({ transactions, tombstones }: Wallet, other: Wallet): readonly Stranger[] {
  const held = new Set(transactions.map(({ id }) => id));
  const deleted = new Set(tombstones.map(({ entityId }) => entityId));
  return other.transactions
    .filter(({ id }) => !held.has(id))
    .map(({ id, createdAt, type, amount, title }) => ({
      traces: [amount, title].map((kept) => JSON.stringify([createdAt, type, kept])),
      isDeleted: deleted.has(id),
    }));
}

function haveOneAlike(some: readonly Stranger[], others: readonly Stranger[]): boolean {
  const known = new Set(others.flatMap(({ traces }) => traces));
  return some.some(({ traces }) => traces.some((trace) => known.has(trace)));
}
