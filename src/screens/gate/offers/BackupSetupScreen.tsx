import { Text } from 'react-native';
import type { FileBackupState } from '../../../backup/FileBackupFlow';
import { tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { useSystemBack } from '../../../ui/pages/dialogs/useSystemBack';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { Primary, Secondary } from '../GateButtons';
import { Page } from '../Page';

interface BackupSetupScreenProps {
  /** A backup holds everything as it is now. */
  readonly backupCurrent: boolean;
  readonly fileBackup: { readonly state: FileBackupState; readonly start: () => void };
  readonly onFinish: () => void;
}

/** Offers, once, to save a new wallet where it outlives this device. */
export function BackupSetupScreen({ backupCurrent, fileBackup, onFinish }: BackupSetupScreenProps) {
  const shared = useSharedStyles();
  useSystemBack(() => undefined); // the page is left by an answer
  const { phase, message, error } = fileBackup.state;
  const saving = phase !== 'idle';
  const Save = backupCurrent ? Secondary : Primary;
  return (
    <Page
      symbol="cloud-upload-outline"
      title={tr('Keep a backup of your wallet')}
      subtitle={tr('Your wallet is ready. Save an encrypted backup now, or set this up later in Settings.')}
      actions={
        <>
          <Save
            label={saving ? tr('Preparing backup…') : tr('Save backup file')}
            icon="document-lock-outline"
            loading={saving}
            onPress={fileBackup.start}
          />
          {backupCurrent ? (
            <Primary label={tr('Open wallet')} icon="wallet-outline" disabled={saving} onPress={onFinish} />
          ) : (
            <Secondary label={tr('Set up later')} icon="time-outline" disabled={saving} onPress={onFinish} />
          )}
        </>
      }
    >
      {backupCurrent ? (
        <Text style={shared.explanation}>{tr('No changes since a confirmed backup of all wallets.')}</Text>
      ) : null}
      {message ? (
        <Text aria-live="polite" style={shared.explanation}>
          {tr(message)}
        </Text>
      ) : null}
      <ErrorText message={error} />
    </Page>
  );
}
