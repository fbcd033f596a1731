import type { BackupLine } from '../../backup/coverage/lastBackup';
import type { FileBackupState } from '../../backup/FileBackupFlow';
import type { CloudStorage } from '../../cloud/storage/storageTypes';
import type { CloudSyncState } from '../../cloud/sync/SyncSchedule';
import type { SyncAnswer } from '../../cloud/sync/syncReview';
import type { CloudProvider, CloudSettings, GoogleConnection } from '../../ledger/cloudTypes';

/** Synchronisation as its pages show and steer it. */
export interface SyncActions extends CloudSyncState {
  /** Turns it on with a provider, or off. Its failure comes with the state. */
  readonly configure: (provider: CloudProvider | undefined, automatic: boolean) => void;
  /** Starts a cycle, with the answers to the review that is held. */
  readonly now: (choices?: SyncAnswer['choices']) => void;
  readonly refreshReview: () => void;
}

export interface AutomaticBackupActions {
  readonly enabled: boolean;
  readonly busy: boolean;
  /** Why the last one did not finish, as English source text. */
  readonly error: string;
  readonly setEnabled: (enabled: boolean) => Promise<void>;
}

export interface CloudScreenProps {
  /** The review of conflicts can be opened by itself. */
  readonly firstPage?: 'overview' | 'sync';
  /** The same in every wallet. */
  readonly cloud: CloudSettings;
  readonly backupLine: BackupLine;
  /** Of what the vault holds now. */
  readonly backupBasis: string;
  readonly fileBackup: FileBackupState;
  /** A backup that the person asked for is under way, perhaps since before the page was opened. */
  readonly backingUp: boolean;
  readonly automaticBackups: AutomaticBackupActions;
  readonly sync: SyncActions;
  /** Fails where the connection has to be made anew. */
  readonly openStorage: (provider: CloudProvider) => CloudStorage;
  readonly onGoogleConnected: (connection: GoogleConnection) => Promise<void>;
  readonly onICloudConnected: () => Promise<void>;
  readonly onDisconnect: (provider: CloudProvider) => Promise<void>;
  readonly onBackUp: (provider: CloudProvider) => Promise<void>;
  /** Unlocks a version and leads to its preview. `recovery` says that the secret is the recovery phrase. */
  readonly onRestore: (
    provider: CloudProvider,
    secret: string,
    recovery: boolean,
    versionId: string,
    signal: AbortSignal,
  ) => Promise<void>;
  readonly onRetention: (provider: CloudProvider, count: number | undefined) => Promise<void>;
  readonly onClose: () => void;
}
