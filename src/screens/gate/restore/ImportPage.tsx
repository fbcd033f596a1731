import { BackupError } from '../../../backup/backupReadError';
import type { OpenedBackup } from '../../../backup/openBackupFile';
import { tr } from '../../../localization/translate';
import { BackupUnlockForm } from '../../backup/BackupUnlockForm';
import { Page } from '../Page';
import type { RestorePageProps, RestorePagesProps } from './restoreProps';

interface ImportPageProps extends RestorePageProps {
  readonly file: OpenedBackup;
  readonly onImport: RestorePagesProps['onImport'];
}

/** Takes what opens a backup file. Its preview then lies over the gate. */
export function ImportPage({ file, onImport, busy, onBusyChange, onBack }: ImportPageProps) {
  const unlock = async (backup: OpenedBackup['backup'], secret: string, recovery: boolean) => {
    const answer = await onImport(backup, secret, recovery);
    if (answer.status === 'failed') throw new BackupError(answer.message);
    if (answer.status === 'ready') answer.present();
  };
  return (
    <BackupUnlockForm
      initialFile={file}
      onUnlock={unlock}
      onBusyChange={onBusyChange}
      renderLayout={(content, actions) => (
        <Page
          title={tr('Unlock this backup')}
          subtitle={tr('Use the passphrase or recovery phrase from when this backup was saved.')}
          onBack={onBack}
          backDisabled={busy}
          actionsLast
          actions={actions}
        >
          {content}
        </Page>
      )}
    />
  );
}
