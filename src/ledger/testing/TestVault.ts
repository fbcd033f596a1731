import type { UndoRecord } from '../entries/deletion';
import { deleteEntry, restoreEntry, saveEntry, updateEntry, updateEntryReceipts } from '../entries/entryChanges';
import type { TransactionInput, WalletChange, WalletContext, WalletUpdater } from '../requests';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from '../snapshot/canonical';
import type { StoredReceipt, Transaction, VaultSnapshot, Wallet } from '../types';
import { applyWalletChange } from '../walletChange';
import { findWallet, snapshotWallets } from '../wallets';
import { TEST_TIME } from './records';

/**
 * A vault in memory. Every change takes the form in which it would be written, where the strictest checks stand.
 */
export class TestVault {
  snapshot: VaultSnapshot;
  /** What records of deletions name. */
  deviceId = 'device';
  private lastDeletion: UndoRecord | undefined;

  constructor(...wallets: readonly [Wallet, ...Wallet[]]) {
    this.snapshot = written(wallets[0], wallets);
  }

  get wallets(): readonly Wallet[] {
    return snapshotWallets(this.snapshot);
  }

  wallet(id: string): Wallet {
    const wallet = findWallet(this.wallets, id);
    if (!wallet) throw new Error(`no wallet ${id}`);
    return wallet;
  }

  /** The target is the active wallet unless another is named. */
  commit<Change extends WalletChange>(
    updater: WalletUpdater<Change>,
    targetId = this.snapshot.wallet.settings.walletId,
  ): Change {
    const open = { wallet: this.snapshot.wallet, wallets: this.wallets };
    const { change, next } = applyWalletChange(open, targetId, updater);
    if (next !== open) this.snapshot = written(next.wallet, next.wallets);
    return change;
  }

  /** What the pages of one wallet can do about its entries. */
  commands(walletId?: string) {
    const commit = <Change extends WalletChange>(updater: WalletUpdater<Change>) => this.commit(updater, walletId);
    return {
      saveTransaction: (input: TransactionInput) => commit(saveEntry(input)),
      updateTransaction: (entryId: string, input: TransactionInput, includeFollowing: boolean) =>
        commit(updateEntry(entryId, input, includeFollowing)),
      updateReceipts: (context: WalletContext, entryId: string, revision: number, receipts: readonly StoredReceipt[]) =>
        commit(updateEntryReceipts(context, entryId, revision, receipts)),
      deleteTransaction: (entryId: string, includeFollowing: boolean) => {
        this.lastDeletion = commit(deleteEntry(entryId, includeFollowing, this.deviceId)).undo;
      },
      restoreTransaction: ({ id }: Pick<Transaction, 'id'>) => {
        commit(restoreEntry(id, this.lastDeletion));
        this.lastDeletion = undefined;
      },
    };
  }
}

export function testSnapshot(active: Wallet, wallets: readonly Wallet[] = [active]): VaultSnapshot {
  return {
    profile: { id: 'vault', provider: 'local', createdAt: TEST_TIME },
    wallet: active,
    wallets,
    activeWalletId: active.settings.walletId,
    savedAt: TEST_TIME,
  };
}

function written(active: Wallet, wallets: readonly Wallet[]): VaultSnapshot {
  const canonical = canonicalSnapshotForWrite(testSnapshot(active, wallets));
  assertSnapshotAdmissible(canonical);
  return canonical;
}
