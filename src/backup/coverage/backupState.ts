import type { VaultProfile, Wallet } from '../../ledger/types';
import { createPacer, untilQuiet } from '../../platform/pacer';
import type { VaultHeader } from '../../vault/keys';
import { backupBasis } from './backupBasis';
import { type BackupFreshness, backupChangesDue, backupFreshness } from './coverage';

/** How the vault stands to its backups. */
export interface BackupState {
  readonly status: BackupFreshness;
  /** The person wants to be asked for a backup of the latest changes. */
  readonly changesDue: boolean;
  readonly basis: string;
}

export const NO_BACKUP_STATE: BackupState = { status: 'none', changesDue: false, basis: '' };

interface CoveredVault {
  readonly header: VaultHeader;
  readonly profile: VaultProfile;
  readonly wallets: readonly Wallet[];
}

/**
 * Publishes the state of the vault that it was last told of, once the pages have drawn that. A newer one takes the place
 * of a run that is still at work; a locked vault, which is none, is told at once.
 */
export function backupStateFollower(publish: (state: BackupState) => void) {
  let latest = new AbortController();
  return async (vault: CoveredVault | undefined, backupOnChanges = false): Promise<void> => {
    latest.abort();
    latest = new AbortController();
    const { signal } = latest;
    if (!vault) return publish(NO_BACKUP_STATE);
    await untilQuiet();
    if (signal.aborted) return;
    const giveWay = createPacer(12, 'background'); // behind the judging of an opened vault, for which a save waits
    const pace = async () => {
      await giveWay();
      if (signal.aborted) throw signal.reason;
    };
    try {
      const basis = await backupBasis(vault.header, vault.profile, vault.wallets, pace);
      if (!signal.aborted) publish(stateAt(basis, vault.wallets, backupOnChanges));
    } catch (error) {
      if (!signal.aborted) throw error;
    }
  };
}

/** Whether to ask is a choice of the device, and holds for all wallets. */
function stateAt(basis: string, wallets: readonly Wallet[], backupOnChanges: boolean): BackupState {
  const asking = wallets.map((wallet) => ({ ...wallet, settings: { ...wallet.settings, backupOnChanges } }));
  return { status: backupFreshness(basis, wallets), changesDue: backupChangesDue(basis, asking), basis };
}
