import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingsPageActivity, SettingsPanePresentation } from '../../ui/pages/pageContexts';

interface SettingsSectionHostProps {
  readonly name: string;
  /** Shown now. */
  readonly active: boolean;
  /** Keeps what somebody began in it while another section is shown. */
  readonly retained: boolean;
  /** In the pane beside the list; else as a page above it. */
  readonly inline: boolean;
  readonly children: ReactNode;
}

export function SettingsSectionHost({ name, active, retained, inline, children }: SettingsSectionHostProps) {
  if (!active && !retained) return null;
  return (
    <View
      testID={`settings-section-${name}`}
      aria-hidden={!active}
      importantForAccessibility={active ? 'auto' : 'no-hide-descendants'}
      style={active ? styles.shown : styles.hidden}
    >
      <SettingsPageActivity active={active}>
        <SettingsPanePresentation value={{ inline, active }}>{children}</SettingsPanePresentation>
      </SettingsPageActivity>
    </View>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
