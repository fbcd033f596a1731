import { useEffect } from 'react';
import { automaticBackupsEnabled } from '../../../cloud/backups/automaticBackupsDue';
import { syncWaitsFor } from '../../../cloud/sync/SyncSchedule';
import type { CloudProvider } from '../../../ledger/cloudTypes';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { CloudBackupScreen } from '../../../screens/cloud/CloudBackupScreen';
import type { CloudScreenProps } from '../../../screens/cloud/cloudScreenProps';
import { useStore } from '../../../ui/display/useStore';
import { useEndOfPage } from '../../../ui/pages/useEndOfPage';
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
import { noticeFailure } from '../../commits';
import type { Root } from '../../root';
import { cloudOf } from '../../rootCloud';
import { useOpenVault } from '../useOpenVault';
import { useShell } from '../useShell';
import { useBackupLine } from './BackupSection';

/** Backups and synchronisation in the person's own cloud storage. What is begun here goes on when the page is closed. */
export function CloudSheet({ firstPage, onClose }: Pick<CloudScreenProps, 'firstPage' | 'onClose'>) {
  const { root, wallet } = useOpenVault();
  const { cloud } = wallet.settings;
  const { basis } = useStore(root.backupState);
  const fileBackup = useStore(root.fileBackup.state);
  const automatic = useStore(cloudOf(root).automaticBackups);
  const askedBackup = useStore(cloudOf(root).askedBackup);
  const sync = useStore(cloudOf(root).syncState);
  const endOfPage = useEndOfPage();
  const { view } = useShell();
  useEffect(() => {
    view.set({ cloud: true });
    return () => view.set({ cloud: false });
  }, [view]);
  useEffect(() => root.fileBackup.forgetOutcome, [root]); // whoever goes back wants to read when the last backup was
  const change = (work: () => Promise<void>) => noticeFailure(root, work, () => !endOfPage().aborted);
  return (
    <CloudBackupScreen
      firstPage={firstPage}
      cloud={cloud}
      backupLine={useBackupLine()}
      backupBasis={basis}
      fileBackup={fileBackup}
      backingUp={askedBackup.busy}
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
      onGoogleConnected={(connection) => change(() => connectGoogle(root, connection))}
      onICloudConnected={() => change(() => connectAppleCloud(root))}
      onDisconnect={(provider) => change(() => disconnectCloud(root, provider))}
      onBackUp={(provider) => change(() => backUpToCloud(root, provider))}
      onRestore={async (provider, secret, recovery, versionId, signal) => {
        const present = await restoreFromCloud(root, provider, secret, recovery, versionId, signal);
        onClose(); // the preview lies over the settings and not over this page
        present();
      }}
      onRetention={(provider, count) => change(() => setBackupRetention(root, provider, count))}
      onClose={onClose}
    />
  );
}

/** Its failure is one of synchronisation, which several pages show. */
async function configure(root: Root, provider: CloudProvider | undefined, automatic: boolean): Promise<void> {
  const { isCurrent } = root.session.capture();
  try {
    await configureSync(root, provider, automatic);
  } catch (error) {
    const message = errorMessage(error, text('Could not save this change. Try it again.'));
    if (isCurrent()) cloudOf(root).syncState.set({ error: message, overtaken: false });
  }
}

/** What the settings' list points out. */
export function useSyncWaits(): 'review' | 'paused' | undefined {
  const { root } = useOpenVault();
  return useStore(cloudOf(root).syncState, syncWaitsFor);
}
