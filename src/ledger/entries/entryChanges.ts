/** What the entry editor and an entry's details ask for. Each gives the updater of one commit. */
import { text } from '../../localization/translate';
import { nextRevision } from '../entryFields';
import { omit } from '../fields';
import { mapRecords } from '../mapRecords';
import { editFollowingOccurrences } from '../recurring/schedules';
import type { TransactionInput, WalletChange, WalletContext, WalletUpdater } from '../requests';
import type { DateKey, StoredReceipt, Transaction, Wallet } from '../types';
import { assertWalletContext } from '../walletContext';
import { changeOfWallets } from '../wallets';
import { applyTransactionInput } from './applyTransactionInput';
import { confirmMovement, deleteMovement, restoreMovement, type UndoRecord } from './deletion';
import { RECEIPT_ISSUE, validStoredReceipts } from './receipts';
import { saveTransfer, updateTransfer } from './transfers';

const ENTRY_CHANGED = text('This entry changed. Close its details and open it again.');

export function saveEntry(input: TransactionInput): WalletUpdater {
  return (target, wallets) => {
    assertWalletContext(target, input.walletContext);
    return input.action === 'moved' ? saveTransfer(target, wallets, input) : applyTransactionInput(target, input);
  };
}

/** `includeFollowing` carries the change to the later entries of the schedule that still wait. */
export function updateEntry(entryId: string, input: TransactionInput, includeFollowing: boolean): WalletUpdater {
  return (target, wallets) => {
    assertWalletContext(target, input.walletContext);
    const existing = target.transactions.find(({ id }) => id === entryId);
    if (existing) assertRevision(existing, input.expectedRevision);
    return existing?.action === 'moved' && existing.transferGroupId
      ? updateTransfer(target, wallets, existing, input)
      : updateSingleEntry(target, entryId, existing, input, includeFollowing);
  };
}

/** What was confirmed or corrected elsewhere meanwhile is not overwritten. */
function assertRevision({ revision = 1 }: Transaction, expected = revision): void {
  if (revision !== expected) throw new Error(ENTRY_CHANGED);
}

function updateSingleEntry(
  target: Wallet,
  entryId: string,
  existing: Transaction | undefined,
  input: TransactionInput,
  includeFollowing: boolean,
): WalletChange {
  if (existing?.externalTransfer && input.action !== 'moved') {
    throw new Error('Keep this entry as a transfer. Delete it before replacing it with another kind of entry.');
  }
  // Edited in place it would take the money from this wallet and bring it to none.
  if (existing && existing.action !== 'moved' && input.action === 'moved') {
    throw new Error('Delete this entry and add a new transfer instead.');
  }
  const { wallet, entry } = applyTransactionInput(target, input, entryId);
  if (!includeFollowing || !existing?.recurringEntryId || !entry) return { wallet };
  return { wallet: editFollowingOccurrences(wallet, existing, entry, input.recurringMode) };
}

/** Refuses receipts that no entry could keep at once, before anything waits for its turn. */
export function updateEntryReceipts(
  context: WalletContext,
  entryId: string,
  expectedRevision: number,
  receipts: readonly StoredReceipt[],
): WalletUpdater {
  if (!validStoredReceipts(receipts)) throw new Error(RECEIPT_ISSUE);
  const copies = receipts.map((receipt) => ({ ...receipt }));
  return (target) => {
    assertWalletContext(target, context);
    return { wallet: withReceipts(target, entryId, expectedRevision, copies) };
  };
}

function withReceipts(
  wallet: Wallet,
  entryId: string,
  expectedRevision: number,
  receipts: readonly StoredReceipt[],
): Wallet {
  const entry = wallet.transactions.find(({ id }) => id === entryId);
  if (!entry) throw new Error(ENTRY_CHANGED);
  assertRevision(entry, expectedRevision);
  const changed = {
    ...omit(entry, ['receipts']),
    ...(receipts.length > 0 && { receipts }),
    revision: nextRevision(entry),
    updatedAt: new Date().toISOString(),
  };
  return { ...wallet, transactions: mapRecords(wallet.transactions, (other) => (other === entry ? changed : other)) };
}

/** The change comes with what takes it back. */
export function deleteEntry(
  entryId: string,
  includeFollowing: boolean,
  deviceId: string,
): WalletUpdater<WalletChange & { readonly undo: UndoRecord }> {
  return (target, wallets) => {
    const result = deleteMovement(wallets, target.settings.walletId, entryId, includeFollowing, deviceId);
    return { ...changeOfWallets(target, result.wallets), undo: { id: entryId, records: result.deleted } };
  };
}

/** Takes a deletion back, if it is the last one. */
export function restoreEntry(entryId: string, lastDeletion: UndoRecord | undefined): WalletUpdater {
  return (target, wallets) => {
    if (lastDeletion?.id !== entryId) throw new Error('Undo is no longer available.');
    return changeOfWallets(target, restoreMovement(wallets, lastDeletion.records));
  };
}

/** Records that a planned entry has happened. */
export function confirmEntry(entry: Transaction, date: DateKey): WalletUpdater {
  return (target, wallets) =>
    changeOfWallets(target, confirmMovement(wallets, target.settings.walletId, entry, undefined, date));
}
