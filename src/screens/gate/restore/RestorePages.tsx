import { tr } from '../../../localization/translate';
import { GoogleRestoreGate } from '../../cloud/restore/GoogleRestoreGate';
import { ICloudRestoreGate } from '../../cloud/restore/ICloudRestoreGate';
import { Page } from '../Page';
import { ImportPage } from './ImportPage';
import { RestorePage } from './RestorePage';
import type { RestorePagesProps } from './restoreProps';

/** The pages on which a backup comes back to this device. */
export default function RestorePages(props: RestorePagesProps) {
  const { place, onPlace, onClearError, onImport, onCloudRestore, onCreateWallet, vaultId, ...shared } = props;
  const cloud = { vaultId, onRestore: onCloudRestore, onCreateWallet };
  switch (place.page) {
    case 'restore':
      return <RestorePage {...shared} onPlace={onPlace} onClearError={onClearError} />;
    case 'import':
      return <ImportPage key={place.file.key} {...shared} file={place.file} onImport={onImport} />;
    case 'google-restore':
      return (
        <GoogleRestoreGate
          {...cloud}
          renderLayout={(content, actions) => (
            <Page
              title={tr('Restore from Google Drive')}
              subtitle={tr('Choose your backup account.')}
              onBack={shared.onBack}
              actionsLast
              actions={actions}
            >
              {content}
            </Page>
          )}
        />
      );
    case 'icloud-restore':
      return (
        <ICloudRestoreGate
          {...cloud}
          renderLayout={(content, actions) => (
            <Page
              title={tr('Restore from iCloud Drive')}
              subtitle={tr('Choose an encrypted backup from this device’s iCloud account.')}
              onBack={shared.onBack}
              actionsLast
              actions={actions}
            >
              {content}
            </Page>
          )}
        />
      );
  }
}
