import { type BackupState, NO_BACKUP_STATE } from '../backup/coverage/backupState';
import { FileBackupFlow } from '../backup/FileBackupFlow';
import { type Moment, moment } from '../platform/moment';
import { createStore, type Store } from '../platform/store';
import type { DataKey } from '../vault/keys';
import type { RecoveryReplacement } from '../vault/security/credentialChange';
import { VaultSession } from '../vault/session';
import { WriteCoordinator } from '../vault/writeQueue';
import { createReminders, type Reminders } from './reminderStore';
import type { RootCloud } from './rootCloud';
import { INITIAL_STATE, type RootState, type UnlockedVault } from './rootState';

/**
 * The one owner of the vault in memory. Created once and alive as long as the app; boot, lock, unlock and commit are
 * functions over it. What screens show stands in `state`, the rest is read and written by commands alone.
 */
export interface Root {
  readonly state: Store<RootState>;
  /** Of saved exchange rates that are due for a review. */
  readonly rateReminders: Store<Reminders>;
  /** Of trials that end and subscriptions that have to be cancelled. */
  readonly deadlineReminders: Store<Reminders>;
  /** Every command of an unlocked vault that reads or changes it runs here, one after another. */
  readonly appWrites: WriteCoordinator;
  readonly session: VaultSession;
  /** How far the open vault is covered by backups. */
  readonly backupState: Store<BackupState>;
  /** The one save of a backup file, which several pages offer. */
  readonly fileBackup: FileBackupFlow;
  /** Of backups that are unlocked and not yet shown. */
  readonly pendingBackupKeys: Set<DataKey>;
  /** See `cloudOf`. */
  cloud: RootCloud | undefined;
  /** The one new recovery phrase that waits for its owner's confirmation. */
  replacement: RecoveryReplacement | undefined;
  /** The latest boot run; one that it replaced publishes nothing. */
  bootRun: number;
  /** The latest catch-up of the schedules; only that one reports. */
  catchUpRun: number;
  /** A vault is being created or opened: a second press starts nothing. */
  opening: boolean;
  /** When the person last touched an unlocked page. */
  lastActivityAt: Moment;
  /** When the app went to the background, until it is back. */
  backgroundAt: Moment | undefined;
  /** The database close of a lock, while it runs. */
  closingDatabase: Promise<void> | undefined;
  /** After a failed close nothing is opened until the app restarts. */
  closeFailed: boolean;
  /** Biometric unlock was switched off because it failed: the next unlock offers to set it up again. */
  biometricWithdrawn: boolean;
}

export function createRoot(): Root {
  const session = new VaultSession();
  return {
    state: createStore<RootState>(INITIAL_STATE),
    rateReminders: createReminders(),
    deadlineReminders: createReminders(),
    appWrites: new WriteCoordinator(),
    session,
    backupState: createStore(NO_BACKUP_STATE),
    fileBackup: new FileBackupFlow(session),
    pendingBackupKeys: new Set(),
    cloud: undefined,
    replacement: undefined,
    bootRun: 0,
    catchUpRun: 0,
    opening: false,
    lastActivityAt: moment(),
    backgroundAt: undefined,
    closingDatabase: undefined,
    closeFailed: false,
    biometricWithdrawn: false,
  };
}

export function unlockedVault(root: Root): UnlockedVault | undefined {
  const { vault } = root.state.get();
  return vault.mode === 'unlocked' ? vault : undefined;
}

/** Also while the vault is locked. */
export function vaultIdOf(root: Root): string | undefined {
  const { vault } = root.state.get();
  return vault.mode === 'missing' ? undefined : vault.header.vaultId;
}
