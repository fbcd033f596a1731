import { automaticBackupsEnabled } from '../../../cloud/backups/automaticBackupsDue';
import type { CloudProvider } from '../../../ledger/cloudTypes';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { CloudBackupScreen } from '../../../screens/cloud/CloudBackupScreen';
import { useStore } from '../../../ui/display/useStore';
import { openCloudStorage } from '../../commands/cloudAccess';
import { backUpToCloud, restoreFromCloud } from '../../commands/cloudBackups';
import {
  configureSync,
  connectAppleCloud,
  connectGoogle,
  disconnectCloud,
  setAutomaticBackups,
  setBackupRetention,
} from '../../commands/cloudConnections';
import type { Root } from '../../root';
import { cloudOf } from '../../rootCloud';
import { useOpenVault } from '../useOpenVault';
import { useBackupLine } from './BackupSection';

/** Backups and synchronisation in the person's own cloud storage. */
export function CloudSheet({ onClose }: { readonly onClose: () => void }) {
  const { root, wallet } = useOpenVault();
  const { cloud } = wallet.settings;
  const { basis } = useStore(root.backupState);
  const fileBackup = useStore(root.fileBackup.state);
  const automatic = useStore(cloudOf(root).automaticBackups);
  const sync = useStore(cloudOf(root).syncState);
  return (
    <CloudBackupScreen
      cloud={cloud}
      backupLine={useBackupLine()}
      backupBasis={basis}
      fileBackup={fileBackup}
      automaticBackups={{
        ...automatic,
        enabled: automaticBackupsEnabled(cloud),
        setEnabled: (enabled) => setAutomaticBackups(root, enabled),
      }}
      sync={{
        ...sync,
        configure: (provider, automatically) => void configure(root, provider, automatically),
        now: (choices) => void cloudOf(root).sync?.now(choices),
        refreshReview: () => void cloudOf(root).sync?.refreshReview(),
      }}
      openStorage={(provider) => openCloudStorage(root, cloud, provider)}
      onGoogleConnected={(connection) => connectGoogle(root, connection)}
      onICloudConnected={() => connectAppleCloud(root)}
      onDisconnect={(provider) => disconnectCloud(root, provider)}
      onBackUp={(provider) => backUpToCloud(root, provider)}
      onRestore={async (provider, secret, recovery, versionId) => {
        const present = await restoreFromCloud(root, provider, secret, recovery, versionId);
        onClose(); // the preview lies over the settings and not over this page
        present();
      }}
      onRetention={(provider, count) => setBackupRetention(root, provider, count)}
      onClose={onClose}
    />
  );
}

/** Its failure is one of synchronisation, which several pages show. */
async function configure(root: Root, provider: CloudProvider | undefined, automatic: boolean): Promise<void> {
  try {
    await configureSync(root, provider, automatic);
  } catch (error) {
    const message = errorMessage(error, text('Could not save this change. Try it again.'));
    cloudOf(root).syncState.set({ error: message });
  }
}

/** What the settings' list points out. */
export function useSyncWaits(): 'review' | 'paused' | undefined {
  const { root } = useOpenVault();
  return useStore(cloudOf(root).syncState, ({ review, error }) => {
    if (review) return 'review';
    return error ? 'paused' : undefined;
  });
}
