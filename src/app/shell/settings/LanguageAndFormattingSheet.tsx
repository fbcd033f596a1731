import { PresentationSettings } from '../../../screens/settings/formats/PresentationSettings';
import { chooseAppLanguage, updatePreferences } from '../../commands/preferences';
import { updateDeviceSettings } from '../../storeDeviceSettings';
import { useAppLanguage, useOpenVault, useRootState } from '../useOpenVault';

export function LanguageAndFormattingSheet({ onClose }: { readonly onClose: () => void }) {
  const { root, wallet } = useOpenVault();
  const deviceSettings = useRootState((state) => state.deviceSettings);
  const appLanguage = useAppLanguage();
  return (
    <PresentationSettings
      state={wallet}
      deviceSettings={deviceSettings}
      appLanguage={appLanguage}
      onLanguage={(language) => chooseAppLanguage(root, language)}
      onSettings={(patch) => updatePreferences(root, patch)}
      onUpdateFormatting={(formatting) => updateDeviceSettings(root, { formatting })}
      onClose={onClose}
    />
  );
}
