import { Alert } from 'react-native';
import { text, tr } from '../../../localization/translate';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { biometricSymbol } from '../../../ui/icons/iconSymbols';
import {
  type BiometricAvailability,
  BiometricCancelled,
  biometricReason,
  openBiometricSettings,
} from '../../../vault/biometrics';

interface BiometricRowProps {
  readonly biometric: BiometricAvailability;
  readonly enabled: boolean;
  readonly disabled: boolean;
  /** Rejects with `BiometricCancelled` when the person dismissed the system's prompt. */
  readonly onSetBiometric: (enabled: boolean) => Promise<void>;
  readonly save: (work: () => Promise<unknown>) => Promise<boolean>;
}

/** Turns unlocking with a finger or face on or off, or leads to where the system sets it up. */
export function BiometricRow({ biometric, enabled, disabled, onSetBiometric, save }: BiometricRowProps) {
  const change = async (on: boolean) => {
    try {
      await onSetBiometric(on);
    } catch (error) {
      if (!(error instanceof BiometricCancelled)) throw error;
    }
  };
  const toggle = (on: boolean) => {
    if (enabled || biometric.available) void save(() => change(on));
    else offerSettings(biometric);
  };
  if (!biometric.hardware && !enabled) return null;
  return (
    <SwitchRow
      icon="finger-print-outline"
      iconSymbol={biometricSymbol(biometric.label)}
      label={tr(biometric.label)}
      on={enabled}
      onChange={toggle}
      disabled={disabled}
    />
  );
}

function offerSettings(biometric: BiometricAvailability): void {
  Alert.alert(tr(biometric.label), biometricReason(biometric), [
    { text: tr('Cancel'), style: 'cancel' },
    { text: tr(text('Open Settings')), onPress: () => void openBiometricSettings().catch(() => undefined) },
  ]);
}
