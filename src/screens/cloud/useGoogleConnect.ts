import { useEffect, useRef, useState } from 'react';
import { connectGoogle } from '../../cloud/storage/connectGoogle';
import type { GoogleConnection } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import { errorMessage } from '../../platform/errorMessage';

export interface GoogleConnectProps {
  /** Keeps the new connection. What it fails with is told as well. */
  readonly onConnected: (connection: GoogleConnection) => unknown;
  /** English source text; empty when another attempt begins. */
  readonly onError: (message: string) => void;
}

/** Lets the person sign in to Google, one attempt at a time. It ends with the page. */
export function useGoogleConnect({ onConnected, onError }: GoogleConnectProps) {
  const attempt = useRef<AbortController>(undefined);
  const [busy, setBusy] = useState(false);
  useEffect(() => () => attempt.current?.abort(), []);
  const connect = async () => {
    if (attempt.current) return;
    const begun = new AbortController();
    const { signal } = begun;
    attempt.current = begun;
    setBusy(true);
    onError('');
    try {
      const connection = await connectGoogle({ signal });
      if (!signal.aborted) await onConnected(connection);
    } catch (error) {
      if (!signal.aborted) onError(errorMessage(error, text('Google authorization failed.')));
    }
    if (signal.aborted) return;
    attempt.current = undefined;
    setBusy(false);
  };
  return { busy, connect: () => void connect() };
}
