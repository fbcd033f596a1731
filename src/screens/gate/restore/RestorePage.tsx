import { useRef, useState } from 'react';
import { Text } from 'react-native';
import { backupReadError } from '../../../backup/backupReadError';
import { isFilePickerCancellation } from '../../../backup/FileBackupFlow';
import { pickBackupFile } from '../../../backup/openBackupFile';
import { readBackupFile } from '../../../backup/readBackup';
import { supportsICloud } from '../../../cloud/storage/icloudFiles';
import { tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { Secondary } from '../GateButtons';
import { Page } from '../Page';
import type { RestorePageProps, RestorePagesProps } from './restoreProps';

type RestoreChoiceProps = RestorePageProps & Pick<RestorePagesProps, 'onPlace' | 'onClearError'>;

/** Where the backup is. */
export function RestorePage({ busy, onBusyChange, onBack, onPlace, onClearError }: RestoreChoiceProps) {
  const shared = useSharedStyles();
  const [opening, setOpening] = useState(false);
  const [error, setError] = useState('');
  const running = useRef(false);
  const choose = async () => {
    if (busy || running.current) return;
    running.current = true;
    setOpening(true);
    onBusyChange(true);
    setError('');
    onClearError();
    try {
      const picked = await pickBackupFile();
      if (picked) {
        const file = { key: `picked:${Date.now()}`, name: picked.name, backup: readBackupFile(picked.bytes) };
        onPlace({ page: 'import', file });
      }
    } catch (failure) {
      if (!isFilePickerCancellation(failure)) setError(backupReadError(failure));
    }
    running.current = false;
    setOpening(false);
    onBusyChange(false);
  };
  return (
    <Page
      title={tr('Restore my wallet')}
      subtitle={tr('Choose where your encrypted backup is saved.')}
      onBack={onBack}
      backDisabled={busy}
      actions={
        <>
          {supportsICloud ? (
            <Secondary
              label={tr('Restore from iCloud Drive')}
              icon="logo-apple"
              onPress={() => onPlace({ page: 'icloud-restore' })}
            />
          ) : null}
          <Secondary
            label={tr('Restore from Google Drive')}
            icon="logo-google"
            onPress={() => onPlace({ page: 'google-restore' })}
          />
          <Secondary
            label={opening ? tr('Opening backup…') : tr('Choose a backup file')}
            icon="document-lock-outline"
            loading={opening}
            disabled={busy}
            onPress={() => void choose()}
          />
        </>
      }
    >
      <Text style={shared.explanation}>
        {tr('Cloud access finds your backup. Its passphrase or recovery phrase unlocks it on this device.')}
      </Text>
      <ErrorText message={error} />
    </Page>
  );
}
