import { createContext, useContext } from 'react';
import { asksToReconnect } from '../../cloud/storage/googleMessages';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import { GoogleConnect } from './GoogleConnect';

/** Keeps a new sign-in with the open vault. Many pages can come to need one, and few of them have to do with the cloud. */
export const KeepGoogleSignIn = createContext<(connection: GoogleConnection) => Promise<void>>(async () => {
  throw new Error(text('Unlock the wallet first.'));
});

interface ReconnectGoogleProps {
  /** What the page tells, as English source text. */
  readonly failure: string;
  readonly onClearFailure: () => void;
}

/** The way to a new sign-in, below a failure that asks for one. */
export function ReconnectGoogle({ failure, onClearFailure }: ReconnectGoogleProps) {
  const keep = useContext(KeepGoogleSignIn);
  if (!asksToReconnect(failure)) return null;
  const connected = async (connection: GoogleConnection) => {
    await keep(connection);
    onClearFailure();
  };
  return <GoogleConnect onConnected={connected} />;
}
