import { useState } from 'react';
import { Text } from 'react-native';
import type { FileBackupState } from '../../../backup/FileBackupFlow';
import { offersGoogle } from '../../../cloud/storage/connectGoogle';
import { asksToReconnect } from '../../../cloud/storage/googleMessages';
import { text, tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { LiveText } from '../../../ui/interaction/LiveText';
import { useSystemBack } from '../../../ui/pages/dialogs/useSystemBack';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { FolderHint } from '../../backup/FolderHint';
import { Primary, Secondary } from '../GateButtons';
import { Page } from '../Page';
import { CloudOffer, type CloudOfferProps } from './CloudOffer';

interface BackupSetupScreenProps {
  /** A backup holds everything as it is now. */
  readonly backupCurrent: boolean;
  readonly fileBackup: { readonly state: FileBackupState; readonly start: () => void };
  readonly cloud: CloudOfferProps;
  readonly onFinish: () => void;
}

/** Offers, once, to save a new wallet where it outlives this device. */
export function BackupSetupScreen({ backupCurrent, fileBackup, cloud, onFinish }: BackupSetupScreenProps) {
  const shared = useSharedStyles();
  useSystemBack(() => undefined); // the page is left by an answer
  const { phase, message, error } = fileBackup.state;
  const [signInError, setSignInError] = useState('');
  const work = useSaving({ fallback: text('The cloud operation could not be completed.') });
  const saving = phase !== 'idle';
  const busy = saving || work.busy;
  const saveFile = () => {
    setSignInError('');
    work.clearError();
    fileBackup.start();
  };
  const Save = backupCurrent ? Secondary : Primary;
  const toCloud = (
    <CloudOffer
      {...cloud}
      connected={cloud.connected && !asksToReconnect(work.error)}
      disabled={busy}
      working={work.busy}
      onError={setSignInError}
      run={(task) => {
        setSignInError('');
        return work.save(task);
      }}
    />
  );
  return (
    <Page
      symbol="cloud-upload-outline"
      title={tr('Keep a backup of your wallet')}
      subtitle={tr('Your wallet is ready. Save an encrypted backup now, or set this up later in Settings.')}
      actionsLast
      actions={
        <>
          {offersGoogle() ? toCloud : null}
          <Save
            label={saving ? tr('Preparing backup…') : tr('Save backup file')}
            icon="document-lock-outline"
            loading={saving}
            disabled={busy}
            onPress={saveFile}
          />
          {offersGoogle() ? null : toCloud}
          {backupCurrent ? (
            <Primary label={tr('Open wallet')} icon="wallet-outline" disabled={busy} onPress={onFinish} />
          ) : (
            <Secondary label={tr('Set up later')} icon="time-outline" disabled={busy} onPress={onFinish} />
          )}
        </>
      }
    >
      <Text style={shared.explanation}>
        {tr('Cloud backup is optional. Connecting does not turn on automatic sync.')}
      </Text>
      <FolderHint style={shared.explanation} />
      {backupCurrent ? (
        <Text style={shared.explanation}>{tr('No changes since a confirmed backup of all wallets.')}</Text>
      ) : null}
      {message ? <LiveText style={shared.explanation}>{tr(message)}</LiveText> : null}
      <ErrorText message={signInError || work.error || error} />
    </Page>
  );
}
