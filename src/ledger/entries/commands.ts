/** What the entry editor and an entry's details can do. Each command is one commit. */
import { omit } from '../fields';
import { mapRecords } from '../mapRecords';
import { editFollowingOccurrences } from '../recurring/schedules';
import type { TransactionInput, WalletChange, WalletContext, WalletUpdater } from '../requests';
import type { StoredReceipt, Transaction, Wallet } from '../types';
import { assertWalletContext } from '../wallet/context';
import { applyTransactionInput } from './applyTransactionInput';
import { type DeletionRecord, deleteMovement, restoreMovement, type UndoRecord } from './deletion';
import { RECEIPT_ISSUE, validStoredReceipts } from './receipts';
import { saveTransfer, updateTransfer } from './transfers';

/** The one deletion that can be taken back. The root empties it on every lock. */
export interface UndoSlot {
  current?: UndoRecord;
}

export type TransactionCommands = ReturnType<typeof transactionCommands>;

export function transactionCommands(
  commit: (updater: WalletUpdater) => Promise<void>,
  currentDeviceId: () => string | undefined,
  undo: UndoSlot,
) {
  return {
    saveTransaction(input: TransactionInput): Promise<void> {
      return commit((target, wallets) => {
        assertWalletContext(target, input.walletContext);
        if (input.action === 'moved') return saveTransfer(target, wallets, input);
        return { wallet: applyTransactionInput(target, input) };
      });
    },

    /** `applyToFollowing` carries the change to the later entries of the schedule that still wait. */
    updateTransaction(entryId: string, input: TransactionInput, applyToFollowing: boolean): Promise<void> {
      return commit((target, wallets) => {
        assertWalletContext(target, input.walletContext);
        const existing = target.transactions.find(({ id }) => id === entryId);
        return existing?.action === 'moved' && existing.transferGroupId
          ? updateTransfer(target, wallets, existing, input)
          : updateSingleEntry(target, entryId, existing, input, applyToFollowing);
      });
    },

    async updateReceipts(
      context: WalletContext,
      entryId: string,
      expectedRevision: number,
      receipts: readonly StoredReceipt[],
    ): Promise<void> {
      if (!validStoredReceipts(receipts)) throw new Error(RECEIPT_ISSUE);
      const copies = receipts.map((receipt) => ({ ...receipt }));
      await commit((target) => {
        assertWalletContext(target, context);
        return { wallet: withReceipts(target, entryId, expectedRevision, copies) };
      });
    },

    async deleteTransaction(entryId: string, includeFollowing: boolean): Promise<void> {
      let records: readonly DeletionRecord[] = [];
      await commit((target, wallets) => {
        const { walletId } = target.settings;
        const deviceId = currentDeviceId() ?? 'local-device';
        const result = deleteMovement(wallets, walletId, entryId, includeFollowing, deviceId);
        records = result.deleted;
        return changeOf(target, result.wallets);
      });
      undo.current = { id: entryId, records };
    },

    async restoreTransaction(entry: Pick<Transaction, 'id'>): Promise<void> {
      await commit((target, wallets) => {
        if (undo.current?.id !== entry.id) throw new Error('Undo is no longer available.');
        return changeOf(target, restoreMovement(wallets, undo.current.records));
      });
      undo.current = undefined;
    },
  };
}

function updateSingleEntry(
  target: Wallet,
  entryId: string,
  existing: Transaction | undefined,
  input: TransactionInput,
  applyToFollowing: boolean,
): WalletChange {
  if (existing?.externalTransfer && input.action !== 'moved') {
    throw new Error('Keep this entry as a transfer. Delete it before replacing it with another kind of entry.');
  }
  // Edited in place it would take the money from this wallet and bring it to none.
  if (existing && existing.action !== 'moved' && input.action === 'moved') {
    throw new Error('Delete this entry and add a new transfer instead.');
  }
  const wallet = applyTransactionInput(target, input, entryId);
  const updated = wallet.transactions.find(({ id }) => id === entryId);
  if (!applyToFollowing || !existing?.recurringEntryId || !updated) return { wallet };
  return { wallet: editFollowingOccurrences(wallet, existing, updated, input.recurringMode) };
}

function withReceipts(
  wallet: Wallet,
  entryId: string,
  expectedRevision: number,
  receipts: readonly StoredReceipt[],
): Wallet {
  const entry = wallet.transactions.find(({ id }) => id === entryId);
  if (!entry || (entry.revision ?? 1) !== expectedRevision) {
    throw new Error('This entry changed. Close its details and open it again.');
  }
  const changed = {
    ...omit(entry, ['receipts']),
    ...(receipts.length > 0 && { receipts }),
    revision: expectedRevision + 1,
    updatedAt: new Date().toISOString(),
  };
  return { ...wallet, transactions: mapRecords(wallet.transactions, (other) => (other === entry ? changed : other)) };
}

function changeOf(target: Wallet, wallets: readonly Wallet[]): WalletChange {
  const { walletId } = target.settings;
  return { wallet: wallets.find(({ settings }) => settings.walletId === walletId) ?? target, wallets };
}
