import { NO_AUTOMATIC_BACKUP } from '../cloud/backups/automaticBackups';
import { type BackupFlight, createBackupFlight } from '../cloud/backups/backupFlight';
import { GoogleAuthorization } from '../cloud/storage/GoogleAuthorization';
import { type CloudSyncState, NOT_SYNCED, type SyncSchedule } from '../cloud/sync/SyncSchedule';
import { createStore, type Store } from '../platform/store';

/** What the root keeps for cloud storage. Made when it is first wanted, since the gate does without it. */
export interface RootCloud {
  readonly authorization: GoogleAuthorization;
  /** Every backup to the cloud runs here, one after another. */
  readonly flight: BackupFlight;
  readonly automaticBackups: Store<typeof NO_AUTOMATIC_BACKUP>;
  /** Whether a backup that the person asked for runs. It does not end with its page. */
  readonly askedBackup: Store<{ readonly busy: boolean }>;
  readonly syncState: Store<CloudSyncState>;
  /** While the open vault is synchronised. */
  sync: SyncSchedule | undefined;
}

export function cloudOf(root: { cloud: RootCloud | undefined }): RootCloud {
  root.cloud ??= {
    authorization: new GoogleAuthorization(),
    flight: createBackupFlight(),
    automaticBackups: createStore(NO_AUTOMATIC_BACKUP),
    askedBackup: createStore<{ readonly busy: boolean }>({ busy: false }),
    syncState: createStore(NOT_SYNCED),
    sync: undefined,
  };
  return root.cloud;
}
