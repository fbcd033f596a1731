import { backupGroup, vaultGroup } from '../../../cloud/storage/backupFiles';
import { cloudCancelled } from '../../../cloud/storage/cloudErrors';
import { cloudReceiptSource } from '../../../cloud/storage/receipts';
import type { CloudFile, CloudStorage } from '../../../cloud/storage/storageTypes';
import type { GoogleConnection } from '../../../ledger/cloudTypes';
import { tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { Section } from '../../../ui/pages/Section';
import { untilEnd } from '../../../ui/pages/useEndOfPage';
import type { Saving } from '../../../ui/pages/useSaving';
import { VersionUnlockForm } from '../VersionUnlockForm';
import { newestOfEachVault } from '../versions/newestOfEachVault';
import type { BackupVersions } from '../versions/useBackupVersions';
import { VersionList } from '../versions/VersionList';
import type { RestoreGateProps } from './restoreGateProps';

interface CloudRestoreProps extends Pick<RestoreGateProps, 'vaultId' | 'onRestore'> {
  readonly storage: CloudStorage;
  readonly versions: BackupVersions;
  /** The one restore that can run. */
  readonly work: Saving;
  readonly currentConnection?: () => GoogleConnection;
}

/** The versions of an account, and what opens the one that is chosen. */
export function CloudRestore({ vaultId, storage, versions, work, currentConnection, onRestore }: CloudRestoreProps) {
  const { files, selected, select } = versions;
  const { busy, error, save, clearError } = work;
  const restore = async (version: CloudFile, secret: string, recovery: boolean, signal: AbortSignal) => {
    const bytes = await storage.download(version, { signal });
    await onRestore(bytes, secret, recovery, cloudReceiptSource(storage, { signal }), () => {
      if (signal.aborted) throw cloudCancelled();
      return currentConnection?.();
    });
  };
  // An account can hold several vaults, one of them perhaps made by mistake after the loss of a device.
  const newest = newestOfEachVault(files ?? []);
  const noteOf = (file: CloudFile) => {
    const isOwn = vaultId !== undefined && backupGroup(file) === vaultGroup(vaultId);
    return [newest.has(file.id) && tr('Latest backup'), isOwn && tr('This device’s wallets')]
      .filter(Boolean)
      .join('\n');
  };
  return (
    <>
      {files && files.length > 0 ? (
        <Section title={tr('Choose a backup version')}>
          <VersionList
            files={files}
            selected={selected}
            disabled={busy}
            onSelect={(file) => {
              clearError();
              select(file);
            }}
            noteOf={noteOf}
          />
        </Section>
      ) : null}
      <ErrorText message={error || versions.error} />
      {selected ? (
        <VersionUnlockForm
          key={selected.id}
          version={selected}
          busy={busy}
          invalid={error !== ''}
          onUnlock={(secret, recovery, end) => save(() => untilEnd(end, restore(selected, secret, recovery, end)))}
        />
      ) : null}
    </>
  );
}
