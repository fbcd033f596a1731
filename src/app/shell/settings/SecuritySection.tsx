import { SecuritySettingsScreen } from '../../../screens/settings/security/SecuritySettingsScreen';
import { updateDeviceSettings } from '../../commits';
import { useOpenVault, useRootState } from '../useOpenVault';

/** What the settings tab shows under "Security". */
export function SecuritySection({ onClose }: { readonly onClose: () => void }) {
  const { root } = useOpenVault();
  const autoLockSeconds = useRootState(({ deviceSettings }) => deviceSettings?.autoLockSeconds ?? 0);
  return (
    <SecuritySettingsScreen
      autoLockSeconds={autoLockSeconds}
      onClose={onClose}
      onUpdateAutoLock={(seconds) => updateDeviceSettings(root, { autoLockSeconds: seconds })}
    />
  );
}
