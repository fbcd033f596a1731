import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useCallback, useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRtl } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { ContentWidthContext, TopTabBarContext } from '../../ui/layout/screenArea';
import { useContentLayout } from '../../ui/layout/useContentLayout';
import { useFoldSplit } from '../../ui/layout/useFoldSplit';
import { useSystemBack } from '../../ui/pages/dialogs/useSystemBack';
import { SettingsPaneBusy } from '../../ui/pages/pageContexts';
import { useTabHeader } from '../../ui/tabs/useTabHeader';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { type SettingsPlace, type SettingsSection, settingsDestinations, settingsSection } from './destinations';
import { SettingsHome, type SettingsHomeProps } from './SettingsHome';
import { SettingsSectionHost } from './SettingsSectionHost';

interface SettingsScreenProps extends SettingsHomeProps {
  /** The name of the route that the tab stands at. */
  readonly destination: string | undefined;
  /** The name of the route that closing the section leads to, where that is not the list. */
  readonly returnTo: string | undefined;
  readonly onNavigate: (routeName: string) => void;
  /** Draws each section; `onClose` leads back to the list. */
  readonly sections: Readonly<Record<SettingsSection, (onClose: () => void) => ReactNode>>;
}

const LIST_WIDTH = 340;

/** The settings: a list, with the chosen section beside it or above it. */
export function SettingsScreen({ destination, returnTo, onNavigate, sections, ...home }: SettingsScreenProps) {
  const styles = useStyles();
  const { panes: wide, width } = useContentLayout();
  const fold = useFoldSplit(isRtl());
  const topTabs = useContext(TopTabBarContext);
  const { busy, report } = useBusyEditors();

  const current = settingsSection(destination);
  const shown = wide && current === 'home' ? 'wallets' : current;
  const { retained, release } = useRetained(current);

  const goTo = (place: SettingsPlace) => {
    if (!busy) onNavigate(settingsDestinations[place]);
  };
  const close = (section: SettingsSection) => {
    release(section);
    onNavigate(settingsDestinations[settingsSection(returnTo)]);
  };
  const onTop = useIsFocused(); // no page above it, nor another tab
  useSystemBack(onTop && wide && current !== 'home' ? () => goTo('home') : undefined);

  const headerHidden = wide ? !topTabs : current !== 'home';
  const { native } = useTabHeader({ title: tr('Settings'), hidden: headerHidden });

  const listWidth = fold.split?.first ?? LIST_WIDTH;
  const gap = fold.split?.gap ?? 0;
  const listStyle = wide && [{ width: listWidth }, !fold.split && styles.divided];
  return (
    <View ref={fold.ref} onLayout={fold.onLayout} style={[styles.page, { gap }]}>
      <ContentWidthContext value={wide ? listWidth : width}>
        <View style={wide ? listStyle : ownStyles.fill}>
          <SettingsHome {...home} shown={shown} busy={busy} titled={!native} onOpen={goTo} />
        </View>
      </ContentWidthContext>
      <ContentWidthContext value={wide ? Math.max(0, width - listWidth - gap) : width}>
        <SettingsPaneBusy value={report}>
          <View style={wide ? ownStyles.fill : ownStyles.nowhere}>
            {(Object.keys(sections) as SettingsSection[]).map((section) => (
              <SettingsSectionHost
                key={section}
                name={section}
                active={shown === section}
                retained={retained.has(section)}
                inline={wide}
              >
                {sections[section](() => close(section))}
              </SettingsSectionHost>
            ))}
          </View>
        </SettingsPaneBusy>
      </ContentWidthContext>
    </View>
  );
}

/** Sections that were opened keep what was begun in them until they are closed. What would delete everything does not. */
function useRetained(current: SettingsPlace) {
  const [retained, setRetained] = useState<ReadonlySet<SettingsPlace>>(new Set());
  const [last, setLast] = useState<SettingsPlace>('home');
  if (current !== last) {
    setLast(current);
    if (current !== 'home' && current !== 'deletion') setRetained(new Set([...retained, current]));
  }
  const release = (section: SettingsPlace) => {
    setRetained((held) => new Set([...held].filter((other) => other !== section)));
  };
  return { retained, release };
}

/** While an editor beside the list is saving, the list leads nowhere. */
function useBusyEditors() {
  const [editors, setEditors] = useState<readonly object[]>([]);
  const report = useCallback((editor: object, busy: boolean) => {
    setEditors((held) => {
      if (held.includes(editor) === busy) return held;
      return busy ? [...held, editor] : held.filter((other) => other !== editor);
    });
  }, []);
  return { busy: editors.length > 0, report };
}

const ownStyles = StyleSheet.create({ fill: { flex: 1 }, nowhere: { display: 'none' } });

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    page: { flex: 1, flexDirection: 'row', backgroundColor: colors.background },
    divided: { borderEndWidth: StyleSheet.hairlineWidth, borderEndColor: colors.border },
  }),
);
