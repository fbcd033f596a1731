import { useEffect, useRef, useState } from 'react';
import { backupReadError } from '../../backup/backupReadError';
import { type ChosenBackup, pickBackup } from '../../backup/openBackupFile';
import type { BackupReading } from '../../backup/readBackup';
import { NO_PASSPHRASE } from '../../ui/controls/SecretField';
import { useRefusal } from '../../ui/interaction/useRefusal';
import { useTypedSecrets } from '../../ui/interaction/useTypedSecrets';

export interface BackupUnlockProps {
  /** Fails with the sentence that the person will read. `recovery` says that the secret is the recovery phrase. */
  readonly onUnlock: (backup: BackupReading, secret: string, recovery: boolean) => Promise<void>;
  readonly onBusyChange?: ((busy: boolean) => void) | undefined;
  /** Chosen elsewhere. Another one wants another form. */
  readonly initialFile?: ChosenBackup | undefined;
}

/** Which file is chosen, what is typed for it, and the one action that runs at a time. */
export function useBackupUnlock({ onUnlock, onBusyChange, initialFile }: BackupUnlockProps) {
  const [file, setFile] = useState(initialFile);
  const [secret, setSecret] = useTypedSecrets('');
  const [recovery, setRecovery] = useState(false);
  const [refused, refuse] = useRefusal(secret);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState('');
  const running = useRef(false);
  const shown = useRef(true);
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);

  const run = async (action: () => Promise<void>) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    setError('');
    onBusyChange?.(true);
    try {
      await action();
    } catch (failure) {
      if (shown.current) setError(backupReadError(failure));
    }
    running.current = false;
    if (!shown.current) return;
    setBusy(false);
    onBusyChange?.(false);
  };

  return {
    file,
    secret,
    recovery,
    busy,
    error: refused && !recovery ? NO_PASSPHRASE : error,
    type: setSecret,
    chooseMethod(next: boolean) {
      setRecovery(next);
      setSecret('');
      setError('');
    },
    choose: () =>
      void run(async () => {
        const picked = await pickBackup();
        if (!picked || !shown.current) return;
        setFile(picked);
        setSecret('');
      }),
    unlock() {
      if (!file) return;
      if (!secret.trim()) return refuse();
      void run(async () => {
        await onUnlock(file.backup, secret, recovery);
        if (!shown.current) return;
        setSecret('');
        setFile(undefined);
      });
    },
  };
}
