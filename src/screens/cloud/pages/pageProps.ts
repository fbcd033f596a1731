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
  /** The last operation that was begun here has failed. */
  readonly failed: boolean;
  /** Runs one operation at a time, and tells below the page why it failed. Answers whether it succeeded. */
  readonly run: (task: () => Promise<unknown>) => Promise<boolean>;
  /** Says something below the page, as English source text. */
  readonly onNews: (news: string) => void;
  readonly onPage: (page: CloudPage) => void;
}
