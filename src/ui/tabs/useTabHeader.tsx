import { type ParamListBase, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions, NativeStackNavigationProp } from '@react-navigation/native-stack';
import { type RefObject, useContext, useLayoutEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { tr } from '../../localization/translate';
import { TopTabBarContext } from '../layout/screenArea';
import { useLatest } from '../layout/useLatest';
import { useSettingsPage } from '../pages/pageContexts';
import { useThemeColors } from '../theme/appearance';
import type { Palette } from '../theme/palette';
import { BadgedAction, type TabAction } from './BadgedAction';
import { type SearchBar, useSearchBar } from './useSearchBar';

export interface TabSearch {
  /** English source text. */
  readonly placeholder: string;
  /** What is searched for. The field takes it on when it says something else. */
  readonly text: string;
  readonly onChange: (text: string) => void;
  readonly onClose: () => void;
}

export interface TabHeader {
  readonly title: string;
  readonly actions?: readonly TabAction[];
  readonly search?: TabSearch | undefined;
  readonly hidden?: boolean;
  /** The colour with which the page below begins, which goes on behind the header. */
  readonly tint?: string | undefined;
}

interface TabHeaderResult {
  /** Whether the platform's header shows: if not, the tab draws a title of its own. */
  readonly native: boolean;
  readonly onScroll: undefined;
}

/** Fills the header of the tab that calls it. */
export function useTabHeader(header: TabHeader): TabHeaderResult {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const inPage = useSettingsPage() !== undefined;
  const colors = useThemeColors();
  const { width, fontScale } = useWindowDimensions();
  const topTabs = useContext(TopTabBarContext);
  const latest = useLatest(header);
  const inUse = !inPage && navigation.getState()?.type === 'stack';

  // What the header shows. Handlers are looked up when they are called, so a new one changes nothing here.
  const { title, actions = [], search, hidden = false, tint } = header;
  const searchBar = useSearchBar(search?.text ?? '', hidden);
  const shown = JSON.stringify([
    title,
    actions.map(({ id, label, badge = 0 }) => [id, label, badge]),
    search ? tr(search.placeholder) : null,
    hidden,
    tint,
    [width, fontScale, topTabs],
  ]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `shown` stands for all that `latest` shows
  useLayoutEffect(() => {
    if (inUse) navigation.setOptions(headerOptions(latest, searchBar, colors));
  }, [inUse, navigation, searchBar, colors, shown]);

  return { native: inUse && !hidden, onScroll: undefined };
}

function headerOptions(
  latest: RefObject<TabHeader>,
  searchBar: SearchBar,
  colors: Palette,
): NativeStackNavigationOptions {
  const { title, actions = [], search, hidden = false, tint } = latest.current;
  return {
    headerShown: !hidden,
    title,
    headerStyle: { backgroundColor: tint ?? colors.background },
    headerTitleStyle: { color: colors.ink },
    headerRight: actions.length > 0 ? () => <HeaderActions actions={actions} latest={latest} /> : undefined,
    headerSearchBarOptions: search && searchOptions(search, latest, searchBar, colors),
  };
}

function HeaderActions({ actions, latest }: { actions: readonly TabAction[]; latest: RefObject<TabHeader> }) {
  const press = (id: string) => latest.current.actions?.find((action) => action.id === id)?.onPress();
  return (
    <View style={styles.actions}>
      {actions.map((action) => (
        <BadgedAction key={action.id} {...action} onPress={() => press(action.id)} />
      ))}
    </View>
  );
}

function searchOptions(
  { placeholder }: TabSearch,
  latest: RefObject<TabHeader>,
  searchBar: SearchBar,
  colors: Palette,
): NativeStackNavigationOptions['headerSearchBarOptions'] {
  const close = () => {
    searchBar.heard('');
    latest.current.search?.onClose();
  };
  return {
    ref: searchBar.ref,
    placeholder: tr(placeholder),
    hideWhenScrolling: false,
    autoCapitalize: 'none',
    textColor: colors.ink,
    headerIconColor: colors.ink,
    hintTextColor: colors.muted,
    onChangeText: ({ nativeEvent }) => {
      searchBar.heard(nativeEvent.text);
      latest.current.search?.onChange(nativeEvent.text);
    },
    onClose: close,
    onCancelButtonPress: close,
  };
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row' } });
