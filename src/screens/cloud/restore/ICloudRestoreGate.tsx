import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { cloudStorage } from '../../../cloud/storage/cloudStorage';
import { connectICloud } from '../../../cloud/storage/icloudFiles';
import type { CloudStorage } from '../../../cloud/storage/storageTypes';
import { text, tr } from '../../../localization/translate';
import { OnboardingButton } from '../../../ui/controls/OnboardingButton';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { useBackupVersions } from '../versions/useBackupVersions';
import { CloudRestore } from './CloudRestore';
import type { RestoreGateProps } from './restoreGateProps';

/** The same for the iCloud account of the device, which needs no sign-in. */
export function ICloudRestoreGate({ vaultId, onRestore, onCreateWallet, renderLayout }: RestoreGateProps) {
  const shared = useSharedStyles();
  const [storage, setStorage] = useState<CloudStorage>();
  const work = useSaving({ fallback: text('The cloud operation could not be completed.') });
  const versions = useBackupVersions(storage, true);
  const connect = () =>
    void work.save(async () => {
      const account = await connectICloud();
      setStorage(cloudStorage({ icloud: { account, connectedAt: new Date().toISOString() } }, 'icloud'));
    });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(connect, []);
  const isEmpty = versions.files?.length === 0;
  const load = versions.files ? tr('Refresh versions') : work.error ? tr('Try again') : tr('Load iCloud backups');
  return renderLayout(
    <>
      <Text style={shared.explanation}>
        {isEmpty
          ? `${tr('No backups found in this account.')} ${tr('Check the iCloud account in device settings, or choose another backup source.')}`
          : `${tr('Uses this device’s iCloud account. Backups are encrypted.')} ${tr('Older versions may require an older passphrase or recovery phrase.')}`}
      </Text>
      {storage ? (
        <CloudRestore vaultId={vaultId} storage={storage} versions={versions} work={work} onRestore={onRestore} />
      ) : (
        <ErrorText message={work.error} />
      )}
    </>,
    <>
      <OnboardingButton
        variant="secondary"
        icon="refresh-outline"
        label={load}
        loading={work.busy || versions.busy}
        onPress={storage ? versions.load : connect}
      />
      {isEmpty && onCreateWallet ? (
        <OnboardingButton icon="wallet-outline" label={tr('Create a new wallet')} onPress={onCreateWallet} />
      ) : null}
    </>,
  );
}
