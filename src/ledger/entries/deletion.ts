/** Changes that entries of several wallets must make together: deleting, undoing, confirming, keeping fees in step. */

import { reuniteWithCategories } from '../categories/returningRecords';
import { dateKey, isCalendarDate } from '../dates';
import { entryStatus, isPosted, isTransferFee, nextRevision, revisionAbove, revisionOf } from '../entryFields';
import { withFieldsOf } from '../fields';
import { occurrenceEntryId } from '../occurrences';
import type { DateKey, RecurringRule, Timestamp, Tombstone, Transaction, Wallet } from '../types';
import { findWallet, requireWallet } from '../wallets';

/** What one wallet lost in a deletion, whole, so that it can be brought back. */
export interface DeletedRecords {
  readonly walletId: string;
  readonly transactions: readonly Transaction[];
  readonly rules: readonly RecurringRule[];
}

/** The last deletion: the only one that can be undone. */
export interface UndoRecord {
  readonly id: string;
  readonly records: readonly DeletedRecords[];
}

type Revised = { readonly id: string; readonly revision?: number };

const isTransferLeg = (entry: Transaction) => entry.action === 'moved' && Boolean(entry.transferGroupId);

/** Deletes an entry, with it the whole transfer or, if asked, the rest of its schedule. */
export function deleteMovement(
  wallets: readonly Wallet[],
  walletId: string,
  entryId: string,
  includeFollowing: boolean,
  deviceId: string,
): { wallets: Wallet[]; deleted: DeletedRecords[] } {
  const entry = findWallet(wallets, walletId)?.transactions.find(({ id }) => id === entryId);
  if (!entry) throw new Error('This transaction is no longer available.');
  const deletedAt = new Date().toISOString();
  const ruleId = includeFollowing ? entry.recurringEntryId : undefined;
  const follows = (candidate: Transaction) =>
    candidate.recurringEntryId === ruleId && candidate.date >= entry.date && !isPosted(candidate);

  const deleted: DeletedRecords[] = [];
  const remaining = wallets.map((wallet) => {
    const own = wallet.settings.walletId === walletId;
    const goes = (candidate: Transaction) =>
      (own && (candidate.id === entryId || (ruleId !== undefined && follows(candidate)))) ||
      (isTransferLeg(entry) && candidate.transferGroupId === entry.transferGroupId);
    const transactions = wallet.transactions.filter(goes);
    const rules = own && ruleId ? wallet.recurringEntries.filter(({ id }) => id === ruleId) : [];
    if (transactions.length + rules.length === 0) return wallet;
    const record = { walletId: wallet.settings.walletId, transactions, rules };
    deleted.push(record);
    return withoutRecords(wallet, record, deviceId, deletedAt);
  });
  return { wallets: remaining, deleted };
}

function withoutRecords(wallet: Wallet, record: DeletedRecords, deviceId: string, deletedAt: Timestamp): Wallet {
  const { walletId, transactions, rules } = record;
  const tombstone =
    (entityType: Tombstone['entityType']) =>
    (removed: Revised): Tombstone => ({
      entityType,
      entityId: removed.id,
      revision: nextRevision(removed),
      walletId,
      deviceId,
      deletedAt,
    });
  const goneEntries = new Set<Transaction>(transactions);
  const goneRules = new Set<RecurringRule>(rules);
  return {
    ...wallet,
    transactions: wallet.transactions.filter((entry) => !goneEntries.has(entry)),
    recurringEntries:
      rules.length > 0 ? wallet.recurringEntries.filter((rule) => !goneRules.has(rule)) : wallet.recurringEntries,
    tombstones: [
      ...withoutTombstones(wallet.tombstones, record),
      ...transactions.map(tombstone('entry')),
      ...rules.map(tombstone('recurring_rule')),
    ],
    settings: { ...wallet.settings, updatedAt: deletedAt },
  };
}

function withoutTombstones(tombstones: readonly Tombstone[], record: DeletedRecords): Tombstone[] {
  const entryIds = new Set(record.transactions.map(({ id }) => id));
  const ruleIds = new Set(record.rules.map(({ id }) => id));
  return tombstones.filter(
    ({ entityType, entityId }) =>
      !(entityType === 'entry' && entryIds.has(entityId)) &&
      !(entityType === 'recurring_rule' && ruleIds.has(entityId)),
  );
}

/** Brings a deletion back, each record newer than the tombstone that stood for it. */
export function restoreMovement(wallets: readonly Wallet[], records: readonly DeletedRecords[]): Wallet[] {
  if (!records.every(({ walletId }) => findWallet(wallets, walletId))) {
    throw new Error('A wallet needed for undo is no longer available.');
  }
  return wallets.map((wallet) => {
    const record = records.find(({ walletId }) => walletId === wallet.settings.walletId);
    return record ? withRecords(wallet, record) : wallet;
  });
}

function withRecords(wallet: Wallet, record: DeletedRecords): Wallet {
  const restoredAt = new Date().toISOString();
  const revive = <T extends Revised>(restored: T, entityType: Tombstone['entityType']): T => {
    const tombstone = wallet.tombstones.find((held) => held.entityType === entityType && held.entityId === restored.id);
    return { ...restored, revision: revisionAbove(revisionOf(restored), revisionOf(tombstone)) };
  };
  const missing = <T extends Revised>(restored: readonly T[], held: readonly T[]) => {
    const ids = new Set(restored.map(({ id }) => id));
    for (const { id } of held) ids.delete(id);
    return restored.filter(({ id }) => ids.has(id));
  };
  const returning = reuniteWithCategories(wallet, {
    transactions: missing(record.transactions, wallet.transactions),
    rules: missing(record.rules, wallet.recurringEntries),
  });
  return {
    ...returning.wallet,
    transactions: [
      ...wallet.transactions,
      ...returning.transactions.map((entry) => ({
        ...inStepWithTransfer(wallet, revive(entry, 'entry')),
        updatedAt: restoredAt,
      })),
    ],
    recurringEntries: [...wallet.recurringEntries, ...returning.rules.map((rule) => revive(rule, 'recurring_rule'))],
    tombstones: withoutTombstones(wallet.tombstones, record),
    settings: { ...returning.wallet.settings, updatedAt: restoredAt },
  };
}

/** A fee that was deleted alone returns to a transfer that may have been recorded, or got another day, meanwhile. */
function inStepWithTransfer(wallet: Wallet, entry: Transaction): Transaction {
  const { transferGroupId } = entry;
  const transfer = transferGroupId && wallet.transactions.find((other) => other.transferGroupId === transferGroupId);
  return transfer ? withFieldsOf(entry, transfer, ['date', 'status']) : entry;
}

/** Records that a planned entry has happened; a transfer's two sides and its fee together, whichever of them is given. */
export function confirmMovement(
  wallets: readonly Wallet[],
  walletId: string,
  entry: Transaction,
  today: DateKey = dateKey(new Date()),
  date?: DateKey,
): readonly Wallet[] {
  const wallet = requireWallet(wallets, walletId);
  const stored = transferOfFee(wallet, storedEntry(wallet, entry));
  const hasCome = (day: unknown) => isCalendarDate(day) && day <= today;
  if (!hasCome(stored.date)) {
    throw new Error(
      'This transaction is planned for a future date. To record an early payment, edit its date to the day it happened.',
    );
  }
  if (isPosted(stored)) return wallets;
  const postingDate = date ?? stored.date;
  if (!hasCome(postingDate)) throw new Error('Choose the day the money moved, on or before today.');
  if (stored.needsRateReview) throw new Error('Open this entry and confirm its exchange rate before recording it.');
  if (isTransferLeg(stored) && !hasCome(otherLeg(wallets, stored).date)) {
    throw new Error('Both sides of the transfer must have a date on or before today. Edit the transfer date first.');
  }
  const happened = (candidate: Transaction) =>
    !isPosted(candidate) &&
    (isTransferLeg(stored) ? candidate.transferGroupId === stored.transferGroupId : candidate === stored);
  const now = new Date().toISOString();
  return wallets.map((each) => {
    const changed = withEntries(each, happened, { date: postingDate, status: 'posted', updatedAt: now });
    return changed === each ? each : { ...changed, settings: { ...changed.settings, updatedAt: now } };
  });
}

/** A projection stands for the entry that the catch-up has recorded for its day. */
function storedEntry(wallet: Wallet, entry: Transaction): Transaction {
  const ruleId = entry.status === 'projected' ? entry.recurringEntryId : undefined;
  const id = ruleId ? occurrenceEntryId(ruleId, entry.date) : entry.id;
  const stored = wallet.transactions.find((candidate) => candidate.id === id);
  if (stored) return stored;
  throw new Error(
    ruleId
      ? 'Reopen this wallet to refresh the scheduled transaction before confirming it.'
      : 'This transaction is no longer available.',
  );
}

/** The side of a transfer that its fee was paid on. Any other entry stands for itself. */
function transferOfFee({ transactions }: Wallet, entry: Transaction): Transaction {
  if (!isTransferFee(entry)) return entry;
  return transactions.find((leg) => isTransferLeg(leg) && leg.transferGroupId === entry.transferGroupId) ?? entry;
}

function otherLeg(wallets: readonly Wallet[], leg: Transaction): Transaction {
  const other = findWallet(wallets, leg.linkedWalletId)?.transactions.find(
    (candidate) => isTransferLeg(candidate) && candidate.transferGroupId === leg.transferGroupId,
  );
  if (!other) throw new Error('The other side of this transfer is missing. Restore that wallet before confirming.');
  return other;
}

/** Gives the fees of a transfer the date and status that one of its sides was edited to. */
export function alignTransferFees(wallets: readonly Wallet[], entry: Transaction): readonly Wallet[] {
  if (!entry.transferGroupId) return wallets;
  const { date, transferGroupId } = entry;
  const status = entryStatus(entry);
  const outOfStep = (candidate: Transaction) =>
    candidate.transferGroupId === transferGroupId &&
    candidate.action !== 'moved' &&
    (candidate.date !== date || entryStatus(candidate) !== status);
  const updatedAt = new Date().toISOString();
  return wallets.map((wallet) => withEntries(wallet, outOfStep, { date, status, updatedAt }));
}

function withEntries(
  wallet: Wallet,
  chosen: (entry: Transaction) => boolean,
  change: Pick<Transaction, 'date' | 'status' | 'updatedAt'>,
): Wallet {
  if (!wallet.transactions.some(chosen)) return wallet;
  const transactions = wallet.transactions.map((entry) =>
    chosen(entry) ? { ...entry, ...change, revision: nextRevision(entry) } : entry,
  );
  return { ...wallet, transactions };
}
