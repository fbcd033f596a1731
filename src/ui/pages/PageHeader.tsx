import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isRtl } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { layout, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { HeaderSearch } from './HeaderSearch';

interface PageHeaderProps {
  readonly options: NativeStackNavigationOptions;
  readonly onBack: (() => void) | undefined;
}

/** The header that phones draw by themselves, for the browser. */
export function PageHeader({ options, onBack }: PageHeaderProps) {
  const styles = useHeaderStyles();
  if (!options.headerShown) return null;
  const tint = { tintColor: options.headerTintColor, canGoBack: onBack !== undefined };
  const start: ReactNode =
    options.headerLeft?.(tint) ??
    (onBack && options.headerBackVisible !== false && (
      <IconButton
        name={isRtl() ? 'chevron-forward' : 'chevron-back'}
        color={tint.tintColor}
        accessibilityLabel={tr('Back')}
        onPress={onBack}
      />
    ));
  const end = options.headerRight?.(tint);
  return (
    <>
      <View style={[styles.header, onBack && styles.column]}>
        {start ? <View style={styles.start}>{start}</View> : null}
        <Text role="heading" numberOfLines={1} style={[styles.title, !start && styles.rootTitle]}>
          {options.title}
        </Text>
        {end ? <View style={styles.end}>{end}</View> : null}
      </View>
      {options.headerSearchBarOptions ? <HeaderSearch {...options.headerSearchBarOptions} /> : null}
    </>
  );
}

const useHeaderStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    header: {
      width: '100%',
      minHeight: layout.rowHeight,
      paddingVertical: space.xs,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.xs,
      ...sidePadding,
    },
    /** In line with the content of a page. */
    column: { maxWidth: layout.contentWidth, alignSelf: 'center' },
    // The icons, not their larger touch areas, stand in line with the content.
    start: { marginStart: -space.md },
    end: { flexDirection: 'row', marginEnd: -space.md },
    title: { flex: 1, color: colors.ink, ...type.title },
    rootTitle: { ...type.tabTitle },
  }),
);
