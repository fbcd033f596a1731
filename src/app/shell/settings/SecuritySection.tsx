import { SecuritySettingsScreen } from '../../../screens/settings/security/SecuritySettingsScreen';
import { setBiometricEnabled } from '../../commands/biometricUnlock';
import { rekeyVault } from '../../commands/encryptionKey';
import { changePassphrase } from '../../commands/passphrase';
import { rotateRecovery } from '../../commands/recoveryPhrase';
import { updateDeviceSettings } from '../../storeDeviceSettings';
import { useOpenVault, useRootState } from '../useOpenVault';

/** What the settings tab shows under "Security". */
export function SecuritySection({ onClose }: { readonly onClose: () => void }) {
  const { root, wallet } = useOpenVault();
  return (
    <SecuritySettingsScreen
      state={wallet}
      autoLockSeconds={useRootState(({ deviceSettings }) => deviceSettings?.autoLockSeconds ?? 0)}
      biometric={useRootState(({ biometric }) => biometric)}
      biometricEnabled={useRootState(({ biometricEnabled }) => biometricEnabled)}
      onClose={onClose}
      onUpdateAutoLock={(seconds) => updateDeviceSettings(root, { autoLockSeconds: seconds })}
      onSetBiometric={(enabled) => setBiometricEnabled(root, enabled)}
      onChangePassphrase={(secret, next, isRecovery) => changePassphrase(root, secret, next, isRecovery)}
      onRotateRecovery={(current) => rotateRecovery(root, current)}
      onRekeyVault={(current, next) => rekeyVault(root, current, next)}
    />
  );
}
