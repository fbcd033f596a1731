import { commitWalletChange } from '../commit';
import { type TransactionCommands, transactionCommands, type UndoSlot } from '../entries/commands';
import type { WalletUpdater } from '../requests';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from '../snapshot/canonical';
import type { VaultSnapshot, Wallet } from '../types';
import { TEST_TIME } from './records';

/**
 * The root and the store in memory. Every change runs through the commit pipeline and the form in which it would be
 * written, where the strictest checks stand.
 */
export class TestVault {
  snapshot: VaultSnapshot;
  readonly undo: UndoSlot = {};

  constructor(...wallets: readonly [Wallet, ...Wallet[]]) {
    this.snapshot = written(wallets[0], wallets);
  }

  get wallets(): readonly Wallet[] {
    return this.snapshot.wallets ?? [];
  }

  wallet(id: string): Wallet {
    const wallet = this.wallets.find(({ settings }) => settings.walletId === id);
    if (!wallet) throw new Error(`no wallet ${id}`);
    return wallet;
  }

  /** The target is the active wallet unless another is named. */
  commit(updater: WalletUpdater, targetId = this.snapshot.wallet.settings.walletId): Promise<void> {
    return commitWalletChange(
      {
        writes: { enqueue: (task) => task() },
        targetId,
        assertCurrent: () => undefined,
        getWallets: () => this.wallets,
        getActiveWalletId: () => this.snapshot.wallet.settings.walletId,
        persist: async (active, wallets) => {
          this.snapshot = written(active, wallets);
        },
        publish: () => undefined,
      },
      updater,
    );
  }

  /** The entry commands as the screens of one wallet call them. */
  commands(walletId?: string): TransactionCommands {
    return transactionCommands(
      (updater) => this.commit(updater, walletId),
      () => 'device',
      this.undo,
    );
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
