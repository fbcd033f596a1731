import { currentLanguage } from '../../../localization/presentation';
import { AppearanceSettings } from '../../../screens/settings/AppearanceSettings';
import { useOpenVault, useRootState } from '../useOpenVault';

interface AppearanceSectionProps {
  readonly onOpenFormats: () => void;
  readonly onClose: () => void;
}

export function AppearanceSection(props: AppearanceSectionProps) {
  const { root } = useOpenVault();
  const appearance = useRootState((state) => state.appearance);
  const appLanguage = useRootState((state) => state.appLanguage);
  return (
    <AppearanceSettings
      {...props}
      appLanguage={appLanguage ?? currentLanguage()}
      appearancePreference={appearance}
      onAppearancePreferenceChange={(preference) => root.state.set({ appearance: preference })}
    />
  );
}
