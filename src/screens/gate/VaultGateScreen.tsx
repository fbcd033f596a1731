import { useEffect, useState } from 'react';
import type { OpenedBackup } from '../../backup/openBackupFile';
import { deviceCurrency, deviceLocale } from '../../platform/locale';
import { useSystemBack } from '../../ui/pages/dialogs/useSystemBack';
import { firstPlace, type GateMode, type GatePlace, placeBehind } from './gatePlaces';
import { LatePages, lateFile } from './LatePages';
import type { RestorePagesProps } from './restore/restoreProps';
import { RecoveryPhrasePage } from './setup/RecoveryPhrasePage';
import { SetupPage } from './setup/SetupPage';
import { type CreateVaultInput, newSetupFields, type SetupFields } from './setup/setupFields';
import { emptyUnlockFields, type UnlockFields, UnlockPage } from './UnlockPage';
import { useAutomaticBiometricUnlock } from './useAutomaticBiometricUnlock';
import { useGateLanguage } from './useGateLanguage';
import { WelcomePage } from './WelcomePage';

/** They read backups, with the whole ledger, for which the gate does not wait. */
export const restorePages = lateFile<RestorePagesProps>(async () => (await import('./restore/RestorePages')).default);

interface VaultGateScreenProps {
  readonly preferredLanguage?: string | undefined;
  /** Whether this device has a vault. */
  readonly mode: GateMode;
  /** Which one that is. */
  readonly vaultId?: string | undefined;
  readonly busy: boolean;
  /** The root's last failure, as English source text. */
  readonly error: string;
  readonly onClearError: () => void;
  /** What has happened before the vault was locked, as English source text. */
  readonly news: string;
  /** The words of a vault that is made but not confirmed yet. They cover every page. */
  readonly recoveryPhrase?: string | undefined;
  readonly onCreate: (input: CreateVaultInput) => void;
  readonly onConfirmRecovery: () => void;
  /** Somebody types what opens the vault. */
  readonly onTypeSecret: () => void;
  readonly onUnlock: (secret: string, isRecovery: boolean) => void;
  /** Absent where a finger or a face does not open the vault, or not now. */
  readonly onBiometricUnlock?: (() => void) | undefined;
  readonly onImport: RestorePagesProps['onImport'];
  readonly onCloudRestore: RestorePagesProps['onCloudRestore'];
  /** The app was opened with it. It is taken as soon as nothing else goes on. */
  readonly openedBackup?: OpenedBackup | undefined;
  readonly onOpenedBackupTaken: (key: string) => void;
}

/** What a person sees before the vault is open. Holds what is typed, so that going back and forth loses nothing. */
export function VaultGateScreen({ preferredLanguage, mode, busy, error, onClearError, ...gate }: VaultGateScreenProps) {
  const { language, chooseLanguage } = useGateLanguage(preferredLanguage);
  const [place, setPlace] = useState<GatePlace>(() => firstPlace(mode));
  const [unlockFields, setUnlockFields] = useState(emptyUnlockFields);
  const [setupFields, setSetupFields] = useState(() => newSetupFields(deviceCurrency()));
  const [restoring, setRestoring] = useState(false);
  const [locale] = useState(deviceLocale);

  const behind = placeBehind(place, mode);
  const held = busy || restoring || gate.recoveryPhrase !== undefined;
  const goBack = () => {
    if (held || !behind) return;
    onClearError();
    setPlace(behind);
  };
  useSystemBack(held || behind ? goBack : undefined);

  const { passphrase, recovery } = unlockFields;
  const untouched = place.page === 'unlock' && !recovery && passphrase === '';
  useAutomaticBiometricUnlock(mode === 'locked' && untouched, busy, gate.onBiometricUnlock);

  const opened = held ? undefined : gate.openedBackup;
  const { onOpenedBackupTaken } = gate;
  useEffect(() => {
    if (!opened) return;
    onClearError();
    setPlace({ page: 'import', file: opened });
    onOpenedBackupTaken(opened.key);
  }, [opened, onClearError, onOpenedBackupTaken]);

  if (gate.recoveryPhrase) {
    return (
      <RecoveryPhrasePage
        recoveryPhrase={gate.recoveryPhrase}
        busy={busy}
        failed={error !== ''}
        onConfirm={gate.onConfirmRecovery}
      />
    );
  }
  switch (place.page) {
    case 'welcome':
      return (
        <WelcomePage
          onCreateWallet={() => setPlace({ page: 'setup', step: 0 })}
          onRestore={() => setPlace({ page: 'restore' })}
        />
      );
    case 'unlock':
      return (
        <UnlockPage
          fields={unlockFields}
          onChange={(change: Partial<UnlockFields>) => {
            onClearError();
            gate.onTypeSecret();
            setUnlockFields((fields) => ({ ...fields, ...change }));
          }}
          busy={busy}
          error={error}
          news={gate.news}
          onUnlock={gate.onUnlock}
          onRestore={() => {
            onClearError();
            setPlace({ page: 'restore' });
          }}
        />
      );
    case 'restore':
    case 'import':
    case 'google-restore':
    case 'icloud-restore':
      return (
        <LatePages
          file={restorePages}
          props={{
            place,
            busy: held,
            onBusyChange: setRestoring,
            onBack: goBack,
            onPlace: setPlace,
            vaultId: gate.vaultId,
            onClearError,
            onImport: gate.onImport,
            onCloudRestore: gate.onCloudRestore,
            onCreateWallet: mode === 'missing' ? () => setPlace({ page: 'setup', step: 0 }) : undefined,
          }}
        />
      );
    case 'setup':
      return (
        <SetupPage
          step={place.step}
          fields={setupFields}
          onChange={(change: Partial<SetupFields>) => {
            onClearError();
            setSetupFields((fields) => ({ ...fields, ...change })); // a password manager fills two at once
          }}
          language={language}
          onLanguage={chooseLanguage}
          locale={locale}
          busy={busy}
          error={error}
          onBack={goBack}
          onNext={() => setPlace({ page: 'setup', step: place.step === 0 ? 1 : 2 })}
          onCreate={gate.onCreate}
        />
      );
  }
}
