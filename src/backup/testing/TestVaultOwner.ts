import type { WalletUpdater } from '../../ledger/requests';
import { testSnapshot } from '../../ledger/testing/TestVault';
import type { Wallet } from '../../ledger/types';
import { applyWalletChange } from '../../ledger/walletChange';
import type { VaultKeys } from '../../vault/keys';
import { VaultSession } from '../../vault/session';
import { WriteCoordinator } from '../../vault/writeQueue';
import { backupBasis } from '../coverage/backupBasis';
import { backupFreshness } from '../coverage/coverage';
import type { BackupContext, BackupVault } from '../recordedBackup';

/** An open vault in memory, which lends itself to backups as the root does. */
export class TestVaultOwner implements BackupContext {
  readonly session = new VaultSession();
  readonly appWrites = new WriteCoordinator();
  vault: BackupVault | undefined;

  constructor(keys: Pick<VaultKeys, 'header' | 'dataKey'>, ...wallets: [Wallet, ...Wallet[]]) {
    this.vault = { ...keys, profile: testSnapshot(wallets[0]).profile, wallet: wallets[0], wallets };
  }

  readonly openVault = () => this.vault;

  readonly commitWalletState: BackupContext['commitWalletState'] = (update) => this.commit(update);

  lock(): void {
    this.vault = undefined;
    this.session.invalidate();
  }

  async basis(): Promise<string> {
    const { header, profile, wallets } = this.opened();
    return backupBasis(header, profile, wallets);
  }

  async freshness() {
    return backupFreshness(await this.basis(), this.opened().wallets);
  }

  protected commit(update: WalletUpdater): Promise<void> {
    const { assertCurrent } = this.session.capture();
    return this.appWrites.enqueue(async () => {
      assertCurrent();
      const vault = this.opened();
      const { next } = applyWalletChange(vault, vault.wallet.settings.walletId, update);
      this.vault = { ...vault, ...next };
    });
  }

  protected opened(): BackupVault {
    if (!this.vault) throw new Error('locked');
    return this.vault;
  }
}
