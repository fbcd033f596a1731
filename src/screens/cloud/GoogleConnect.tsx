import type { GoogleConnection } from '../../ledger/cloudTypes';
import { text, tr } from '../../localization/translate';
import { Button } from '../../ui/controls/Button';
import { OnboardingButton } from '../../ui/controls/OnboardingButton';
import { useGoogleConnect } from './useGoogleConnect';

interface GoogleConnectProps {
  readonly onConnected: (connection: GoogleConnection) => unknown;
  readonly onError: (message: string) => void;
}

/** Connects Google Drive, on the pages of the settings. */
export function GoogleConnect(props: GoogleConnectProps) {
  const { busy, connect } = useGoogleConnect(props);
  return (
    <Button
      kind="outlined"
      icon="logo-google"
      label={text('Connect Google Drive')}
      accessibilityLabel={text('Connect Google Drive')}
      busy={busy}
      busyLabel={text('Connecting…')}
      onPress={connect}
    />
  );
}

/** The same on the pages of the gate. */
export function LargeGoogleConnect({
  disabled = false,
  ...props
}: GoogleConnectProps & { readonly disabled?: boolean }) {
  const { busy, connect } = useGoogleConnect(props);
  return (
    <OnboardingButton
      variant="secondary"
      icon="logo-google"
      label={busy ? tr('Connecting…') : tr('Connect Google Drive')}
      accessibilityLabel={tr('Connect Google Drive')}
      loading={busy}
      disabled={disabled}
      onPress={connect}
    />
  );
}
