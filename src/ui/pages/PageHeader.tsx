import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { hyphenated } from '../display/hyphenated';
import { inReadingDirection } from '../icons/inReadingDirection';
import { heading } from '../interaction/heading';
import { SidebarContext } from '../layout/screenArea';
import { layout, PAGE_WIDTH, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { HeaderFade } from './HeaderFade';
import { HeaderSearch } from './HeaderSearch';
import { headerBar } from './headerBar';

interface PageHeaderProps {
  readonly options: NativeStackNavigationOptions;
  readonly onBack: (() => void) | undefined;
  /** It lies in the page, not above it. */
  readonly scrolls?: boolean;
}

/** The header that phones draw by themselves, for the browser. */
export function PageHeader({ options, onBack, scrolls = false }: PageHeaderProps) {
  const styles = useHeaderStyles();
  const beside = useContext(SidebarContext);
  const { width } = useWindowDimensions();
  if (!options.headerShown) return null;
  const button = { tintColor: options.headerTintColor, canGoBack: onBack !== undefined };
  const start: ReactNode =
    options.headerLeft?.(button) ??
    (onBack && options.headerBackVisible !== false && (
      <IconButton
        name={inReadingDirection('chevron-back')}
        color={button.tintColor}
        accessibilityLabel={tr('Back')}
        onPress={onBack}
        testID="page-back" // by which `ignoreStrayPresses` knows it
      />
    ));
  const end = options.headerRight?.(button);
  const narrow = width < TITLE_BETWEEN;
  const title = (
    <Text
      {...heading(1)}
      numberOfLines={narrow ? undefined : 2}
      style={[styles.title, !start && styles.rootTitle, !start && beside && styles.besideTitle]}
    >
      {options.title}
    </Text>
  );
  const below = end && narrow;
  const tint = scrolls ? undefined : StyleSheet.flatten(options.headerStyle)?.backgroundColor;
  return (
    <View style={[styles.bar, tint !== undefined && { backgroundColor: tint }]}>
      <View style={[styles.header, beside && styles.beside, onBack && styles.column]}>
        {start ? <View style={styles.start}>{start}</View> : null}
        {below ? <View style={styles.gap} /> : title}
        {end ? <View style={styles.end}>{end}</View> : null}
      </View>
      {below ? <View style={styles.below}>{title}</View> : null}
      {options.headerSearchBarOptions ? <HeaderSearch {...options.headerSearchBarOptions} /> : null}
      {scrolls ? null : <HeaderFade color={tint} />}
    </View>
  );
}

/** In a narrower window, which a page enlarged to be read has, the title goes below the buttons. */
const TITLE_BETWEEN = 280;

const useHeaderStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    /** Above the page, over which its fade hangs. */
    bar: { zIndex: 1 },
    header: {
      width: '100%',
      ...headerBar,
      ...sidePadding,
    },
    beside: { marginTop: layout.titleTop },
    /** In line with the content of a page. */
    column: { maxWidth: PAGE_WIDTH, alignSelf: 'center' },
    // The icons, not their larger touch areas, stand in line with the content.
    start: { marginStart: -space.md },
    end: { flexDirection: 'row', marginEnd: -space.md },
    gap: { flex: 1 },
    below: { flexDirection: 'row', ...sidePadding },
    title: { flex: 1, color: colors.ink, ...type.title, ...hyphenated },
    rootTitle: { ...type.tabTitle },
    besideTitle: { ...type.display },
  }),
);
