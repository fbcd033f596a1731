import { useState } from 'react';
import { tr } from '../../localization/translate';
import { deviceCurrency, deviceLocale } from '../../platform/locale';
import { useAccessibilityAnnouncement } from '../../ui/feedback/useAccessibilityAnnouncement';
import { useSystemBack } from '../../ui/pages/dialogs/useSystemBack';
import { firstPlace, type GateMode, type GatePlace, placeBehind } from './gatePlaces';
import { RecoveryPhrasePage } from './setup/RecoveryPhrasePage';
import { SetupPage } from './setup/SetupPage';
import { type CreateVaultInput, newSetupFields, type SetupFields } from './setup/setupFields';
import { emptyUnlockFields, type UnlockFields, UnlockPage } from './UnlockPage';
import { useGateLanguage } from './useGateLanguage';
import { WelcomePage } from './WelcomePage';

interface VaultGateScreenProps {
  readonly preferredLanguage?: string | undefined;
  /** Whether this device has a vault. */
  readonly mode: GateMode;
  readonly busy: boolean;
  /** The root's last failure, as English source text. */
  readonly error: string;
  readonly onClearError: () => void;
  /** The words of a vault that is made but not confirmed yet. They cover every page. */
  readonly recoveryPhrase?: string | undefined;
  readonly onCreate: (input: CreateVaultInput) => void;
  readonly onConfirmRecovery: () => void;
  /** Somebody types what opens the vault. */
  readonly onTypeSecret: () => void;
  readonly onUnlock: (secret: string, isRecovery: boolean) => void;
}

/** What a person sees before the vault is open. Holds what is typed, so that going back and forth loses nothing. */
export function VaultGateScreen({ preferredLanguage, mode, busy, error, onClearError, ...gate }: VaultGateScreenProps) {
  const { language, chooseLanguage } = useGateLanguage(preferredLanguage);
  const [place, setPlace] = useState<GatePlace>(() => firstPlace(mode));
  const [unlockFields, setUnlockFields] = useState(emptyUnlockFields);
  const [setupFields, setSetupFields] = useState(() => newSetupFields(deviceCurrency()));
  const [locale] = useState(deviceLocale);
  useAccessibilityAnnouncement(error && tr(error));

  const behind = placeBehind(place, mode);
  const held = busy || gate.recoveryPhrase !== undefined;
  const goBack = () => {
    if (held || !behind) return;
    onClearError();
    setPlace(behind);
  };
  useSystemBack(held || behind ? goBack : undefined);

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
      return <WelcomePage onCreateWallet={() => setPlace({ page: 'setup', step: 0 })} />;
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
          onUnlock={gate.onUnlock}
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
