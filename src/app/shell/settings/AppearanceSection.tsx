import { AppearanceSettings, type AppearanceSettingsProps } from '../../../screens/settings/AppearanceSettings';
import { chooseAppearance } from '../../commands/preferences';
import { useOpenVault, useRootState } from '../useOpenVault';

export function AppearanceSection(props: Pick<AppearanceSettingsProps, 'onOpen' | 'onClose'>) {
  const { root } = useOpenVault();
  const appearance = useRootState((state) => state.appearance);
  return (
    <AppearanceSettings
      {...props}
      appearancePreference={appearance}
      onAppearancePreferenceChange={(preference) => void chooseAppearance(root, preference)}
    />
  );
}
