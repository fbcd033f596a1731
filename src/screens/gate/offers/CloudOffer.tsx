import type { GoogleConnection } from '../../../ledger/cloudTypes';
import { tr } from '../../../localization/translate';
import { LargeGoogleConnect } from '../../cloud/GoogleConnect';
import { Secondary } from '../GateButtons';

export interface CloudOfferProps {
  readonly connected: boolean;
  readonly onGoogleConnected: (connection: GoogleConnection) => Promise<void>;
  readonly onGoogleBackup: () => Promise<void>;
}

interface CloudOfferState extends CloudOfferProps {
  readonly disabled: boolean;
  readonly working: boolean;
  readonly onError: (message: string) => void;
  readonly run: (task: () => Promise<void>) => Promise<boolean>;
}

/** A new vault can be backed up to the cloud at once. Connecting alone saves nothing yet. */
export function CloudOffer({ connected, disabled, working, run, onError, ...on }: CloudOfferState) {
  if (!connected) {
    return (
      <LargeGoogleConnect
        disabled={disabled}
        onConnected={(connection) => run(() => on.onGoogleConnected(connection))}
        onError={onError}
      />
    );
  }
  return (
    <Secondary
      label={working ? tr('Working…') : tr('Back up to Google Drive')}
      icon="logo-google"
      loading={working}
      disabled={disabled}
      onPress={() => void run(on.onGoogleBackup)}
    />
  );
}
