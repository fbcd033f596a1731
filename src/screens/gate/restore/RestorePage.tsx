import { Text } from 'react-native';
import { offersGoogle } from '../../../cloud/storage/connectGoogle';
import { supportsICloud } from '../../../cloud/storage/icloudFiles';
import { tr } from '../../../localization/translate';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { usePickedBackup } from '../../backup/usePickedBackup';
import { Secondary } from '../GateButtons';
import { Page } from '../Page';
import type { RestorePageProps, RestorePagesProps } from './restoreProps';

type RestoreChoiceProps = RestorePageProps & Pick<RestorePagesProps, 'onPlace' | 'onClearError'>;

/** Where the backup is. */
export function RestorePage({ busy, onBusyChange, onBack, onPlace, onClearError }: RestoreChoiceProps) {
  const shared = useSharedStyles();
  const picking = usePickedBackup(
    (file) => onPlace({ page: 'import', file: { ...file, key: `picked:${Date.now()}` } }),
    onBusyChange,
  );
  const choose = () => {
    onClearError();
    picking.pick();
  };
  // Where nobody can sign in it still tells so, behind what works.
  const fromGoogle = (
    <Secondary
      label={tr('Restore from Google Drive')}
      icon="logo-google"
      onPress={() => onPlace({ page: 'google-restore' })}
    />
  );
  return (
    <Page
      title={tr('Restore my wallet')}
      subtitle={tr('Choose where your encrypted backup is saved.')}
      onBack={onBack}
      backDisabled={busy}
      actionsLast
      actions={
        <>
          {supportsICloud ? (
            <Secondary
              label={tr('Restore from iCloud Drive')}
              icon="logo-apple"
              onPress={() => onPlace({ page: 'icloud-restore' })}
            />
          ) : null}
          {offersGoogle() ? fromGoogle : null}
          <Secondary
            label={picking.busy ? tr('Opening backup…') : tr('Choose a backup file')}
            icon="document-lock-outline"
            loading={picking.busy}
            disabled={busy}
            onPress={choose}
          />
          {offersGoogle() ? null : fromGoogle}
        </>
      }
    >
      <Text style={shared.explanation}>
        {tr('Cloud access finds your backup. Its passphrase or recovery phrase unlocks it on this device.')}
      </Text>
      <ErrorText message={picking.error} />
    </Page>
  );
}
