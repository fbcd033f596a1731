import { useState } from 'react';
import { text, tr } from '../../localization/translate';
import { Button } from '../../ui/controls/Button';
import { OnboardingButton } from '../../ui/controls/OnboardingButton';
import { ErrorText } from '../../ui/feedback/ErrorText';
import { type GoogleConnectProps, useGoogleConnect } from './useGoogleConnect';

/** Connects Google Drive, and tells below why it could not. What sent somebody here stays as it is until they are in. */
export function GoogleConnect({ onConnected }: Pick<GoogleConnectProps, 'onConnected'>) {
  const [error, setError] = useState('');
  const { busy, connect } = useGoogleConnect({ onConnected, onError: setError });
  return (
    <>
      <Button
        kind="outlined"
        icon="logo-google"
        label={text('Connect Google Drive')}
        accessibilityLabel={text('Connect Google Drive')}
        busy={busy}
        busyLabel={text('Connecting…')}
        onPress={connect}
      />
      <ErrorText message={error} />
    </>
  );
}

/** The same on the pages of the gate, which have a place of their own for errors. */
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
