import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { GoogleAccount } from '../../../cloud/storage/GoogleAccount';
import { asksToReconnect } from '../../../cloud/storage/googleMessages';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { OnboardingButton } from '../../../ui/controls/OnboardingButton';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { OUT_OF_REACH } from '../../../ui/interaction/outOfReach';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { LargeGoogleConnect } from '../GoogleConnect';
import { useBackupVersions } from '../versions/useBackupVersions';
import { CloudRestore } from './CloudRestore';
import type { RestoreGateProps } from './restoreGateProps';

/** Finds the backups of a Google account, for a device whose vault is not open. */
export function GoogleRestoreGate({ vaultId, onRestore, onCreateWallet, renderLayout }: RestoreGateProps) {
  const shared = useSharedStyles();
  const [account, setAccount] = useState<GoogleAccount>();
  const [error, setError] = useState('');
  useEffect(() => account?.close, [account]);
  const versions = useBackupVersions(account?.storage, true);
  const work = useSaving({ fallback: text('Google restore failed.') });
  const isEmpty = versions.files?.length === 0;
  const refused = asksToReconnect(work.error || versions.error);
  const connect = (next: GoogleAccount | undefined) => {
    work.clearError();
    setError('');
    setAccount(next);
  };
  return renderLayout(
    <>
      <Text style={shared.explanation}>
        {isEmpty
          ? tr(
              'No backups found. Check that you connected the Google account used for backup, or restore a saved .quonda file.',
            )
          : tr(
              'Google grants Quonda access only to its hidden app-data folder. Choose the same Google account used for backup.',
            )}
      </Text>
      {account ? (
        <>
          <Button
            kind="outlined"
            label={versions.files ? text('Refresh versions') : text('Load backup versions')}
            busy={versions.busy}
            busyLabel={text('Loading versions…')}
            onPress={versions.load}
          />
          <CloudRestore
            key={account.storage.account}
            vaultId={vaultId}
            storage={account.storage}
            versions={versions}
            work={work}
            currentConnection={() => account.handOver()}
            onRestore={onRestore}
          />
        </>
      ) : null}
      <ErrorText message={error} />
    </>,
    account && !refused ? (
      <>
        <OnboardingButton
          variant="secondary"
          icon="logo-google"
          label={tr('Choose another Google account')}
          onPress={() => connect(undefined)}
        />
        {onCreateWallet ? (
          // Its room is kept: it would otherwise come to where the other button is about to be pressed.
          <View {...(!isEmpty && OUT_OF_REACH)} style={!isEmpty && UNSEEN}>
            <OnboardingButton icon="wallet-outline" label={tr('Create a new wallet')} onPress={onCreateWallet} />
          </View>
        ) : null}
      </>
    ) : (
      <LargeGoogleConnect onConnected={(connection) => connect(new GoogleAccount(connection))} onError={setError} />
    ),
  );
}

const UNSEEN = { opacity: 0 };
