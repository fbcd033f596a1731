import { languageName } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { text, tr } from '../../localization/translate';
import type { SettingsRowProps } from '../../ui/controls/SettingsRow';
import { SettingsRows } from '../../ui/controls/SettingsRows';
import { Segmented } from '../../ui/menus/Segmented';
import { Section } from '../../ui/pages/Section';
import { SettingsSectionPage } from '../../ui/pages/SettingsSectionPage';
import type { AppearancePreference } from '../../vault/deviceItems';
import type { SheetOf } from './destinations';

type AppearanceSheet = SheetOf<'appearance'>;

export interface AppearanceSettingsProps {
  readonly appearancePreference: AppearancePreference;
  readonly onAppearancePreferenceChange: (preference: AppearancePreference) => void;
  readonly onOpen: (sheet: AppearanceSheet) => void;
  readonly onClose: () => void;
}

export function AppearanceSettings(props: AppearanceSettingsProps) {
  const rows: Readonly<Record<AppearanceSheet, Pick<SettingsRowProps, 'icon' | 'label' | 'value'>>> = {
    formats: {
      icon: 'language-outline',
      label: tr('Language and formatting'),
      value: languageName(currentLanguage()),
    },
  };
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
      <SettingsRows
        rows={(Object.keys(rows) as AppearanceSheet[]).map((sheet) => ({
          ...rows[sheet],
          onPress: () => props.onOpen(sheet),
        }))}
      />
    </SettingsSectionPage>
  );
}
