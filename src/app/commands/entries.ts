/** What the entry editor and an entry's details can do. */
import {
  confirmEntry,
  deleteEntry,
  restoreEntry,
  saveEntry,
  updateEntry,
  updateEntryReceipts,
} from '../../ledger/entries/entryChanges';
import type { TransactionInput, WalletContext } from '../../ledger/requests';
import type { DateKey, StoredReceipt, Transaction } from '../../ledger/types';
import { commitWalletState } from '../commits';
import { type Root, unlockedVault } from '../root';

export async function saveTransaction(root: Root, input: TransactionInput): Promise<void> {
  await commitWalletState(root, saveEntry(input));
}

/** `includeFollowing` carries the change to the later entries of the schedule that still wait. */
export async function updateTransaction(
  root: Root,
  entryId: string,
  input: TransactionInput,
  includeFollowing: boolean,
): Promise<void> {
  await commitWalletState(root, updateEntry(entryId, input, includeFollowing));
}

export async function updateReceipts(
  root: Root,
  context: WalletContext,
  entryId: string,
  expectedRevision: number,
  receipts: readonly StoredReceipt[],
): Promise<void> {
  await commitWalletState(root, updateEntryReceipts(context, entryId, expectedRevision, receipts));
}

export async function deleteTransaction(root: Root, entryId: string, includeFollowing: boolean): Promise<void> {
  const deviceId = unlockedVault(root)?.profile.id ?? 'local-device';
  const { undo } = await commitWalletState(root, deleteEntry(entryId, includeFollowing, deviceId));
  root.state.set({ lastDeletion: undo });
}

export async function restoreTransaction(root: Root, { id }: Pick<Transaction, 'id'>): Promise<void> {
  // Asked when its turn comes: the deletion may still be under way.
  await commitWalletState(root, (...vault) => restoreEntry(id, root.state.get().lastDeletion)(...vault));
  root.state.set({ lastDeletion: undefined });
}

/** Records that a planned entry has happened, on the day that is given. */
export async function confirmTransaction(root: Root, entry: Transaction, date: DateKey): Promise<void> {
  await commitWalletState(root, confirmEntry(entry, date));
}
