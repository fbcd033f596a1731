import type { OpenedBackup } from '../../../backup/openBackupFile';
import type { ImportAnswer } from '../../backup/BackupImportEditor';
import type { RestoreFromCloud } from '../../cloud/restore/restoreGateProps';
import type { RestorePlace } from '../gatePlaces';

export interface RestorePageProps {
  /** One of these pages works, or the root does. */
  readonly busy: boolean;
  readonly onBusyChange: (busy: boolean) => void;
  readonly onBack: () => void;
}

export interface RestorePagesProps extends RestorePageProps {
  readonly place: RestorePlace;
  readonly onPlace: (place: RestorePlace) => void;
  readonly vaultId: string | undefined;
  /** Absent where the device has a vault. */
  readonly onCreateWallet: (() => void) | undefined;
  readonly onClearError: () => void;
  /** Unlocks a backup. `recovery` says that the secret is the recovery phrase. */
  readonly onImport: (backup: OpenedBackup['backup'], secret: string, recovery: boolean) => Promise<ImportAnswer>;
  readonly onCloudRestore: RestoreFromCloud;
}
