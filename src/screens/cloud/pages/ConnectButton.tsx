import { text } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { GoogleConnect } from '../GoogleConnect';
import type { CloudPageProps } from './pageProps';

type ConnectButtonProps = Pick<CloudPageProps, 'provider' | 'busy' | 'run' | 'onGoogleConnected' | 'onICloudConnected'>;

/** The way to an account of the provider. */
export function ConnectButton({ provider, busy, run, ...on }: ConnectButtonProps) {
  if (provider === 'google') {
    return <GoogleConnect onConnected={(connection) => run(() => on.onGoogleConnected(connection))} />;
  }
  return (
    <Button
      kind="outlined"
      icon="cloud-outline"
      label={text('Connect iCloud Drive')}
      disabled={busy}
      onPress={() => void run(on.onICloudConnected)}
    />
  );
}
