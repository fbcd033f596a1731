import type { CloudStorage } from '../../../cloud/storage/storageTypes';
import type { CloudProvider } from '../../../ledger/cloudTypes';
import type { CloudScreenProps } from '../cloudScreenProps';
import type { BackupVersions } from '../versions/useBackupVersions';

export type CloudPage = 'overview' | 'restore' | 'advanced' | 'sync';

/** What the pages of the screen have in common. */
export interface CloudPageProps extends CloudScreenProps {
  readonly provider: CloudProvider;
  /** Absent while the provider is not connected, or has to be connected anew. */
  readonly storage: CloudStorage | undefined;
  readonly versions: BackupVersions;
  /** Something runs that no other operation may meet. */
  readonly busy: boolean;
  /** An operation that was begun here runs. */
  readonly running: boolean;
  /** The last one has failed. */
  readonly failed: boolean;
  /** A failure has asked for a new sign-in to Google. It can be gone again before they are back from Google's window. */
  readonly refused: boolean;
  /** Runs one operation at a time, and tells above the page why it failed. Answers whether it succeeded. */
  readonly run: (task: () => Promise<unknown>) => Promise<boolean>;
  readonly onPage: (page: CloudPage) => void;
}
