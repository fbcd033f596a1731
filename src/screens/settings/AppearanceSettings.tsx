import { View } from 'react-native';
import { languageName } from '../../localization/languages';
import { text, tr } from '../../localization/translate';
import { SettingsRow } from '../../ui/controls/SettingsRow';
import { Segmented } from '../../ui/menus/Segmented';
import { Section } from '../../ui/pages/Section';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import type { AppearancePreference } from '../../vault/deviceItems';
import { SettingsSectionPage } from './SettingsSectionPage';

interface AppearanceSettingsProps {
  readonly appLanguage: string;
  readonly appearancePreference: AppearancePreference;
  readonly onAppearancePreferenceChange: (preference: AppearancePreference) => void;
  readonly onOpenFormats: () => void;
  readonly onClose: () => void;
}

export function AppearanceSettings(props: AppearanceSettingsProps) {
  const styles = useSharedStyles();
  return (
    <SettingsSectionPage title={text('Appearance & language')} onClose={props.onClose}>
      <Section title={tr('Appearance')}>
        <Segmented
          label={tr('Appearance')}
          options={[
            { value: 'system', label: tr('System') },
            { value: 'light', label: tr('Light') },
            { value: 'dark', label: tr('Dark') },
          ]}
          value={props.appearancePreference}
          onChange={props.onAppearancePreferenceChange}
        />
      </Section>
      <View style={styles.card}>
        <SettingsRow
          last
          icon="language-outline"
          label={tr('Language and formatting')}
          value={languageName(props.appLanguage)}
          onPress={props.onOpenFormats}
        />
      </View>
    </SettingsSectionPage>
  );
}
