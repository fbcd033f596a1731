import { AppearanceSettings } from '../../../screens/settings/AppearanceSettings';
import { useAppLanguage, useOpenVault, useRootState } from '../useOpenVault';

interface AppearanceSectionProps {
  readonly onOpenFormats: () => void;
  readonly onClose: () => void;
}

export function AppearanceSection(props: AppearanceSectionProps) {
  const { root } = useOpenVault();
  const appearance = useRootState((state) => state.appearance);
  const appLanguage = useAppLanguage();
  return (
    <AppearanceSettings
      {...props}
      appLanguage={appLanguage}
      appearancePreference={appearance}
      onAppearancePreferenceChange={(preference) => root.state.set({ appearance: preference })}
    />
  );
}
