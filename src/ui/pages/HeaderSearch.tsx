import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { inputDirectionStyle } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { Icon } from '../icons/Icon';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

type SearchOptions = NonNullable<NativeStackNavigationOptions['headerSearchBarOptions']>;

/** The search field that phones put into a header by themselves, for the browser. */
export function HeaderSearch({ placeholder, onChangeText, onClose }: SearchOptions) {
  const colors = useThemeColors();
  const styles = useStyles();
  const [search, setSearch] = useState('');
  const change = (text: string) => {
    setSearch(text);
    // The field's text is all that a header's owner reads of the phone's event.
    onChangeText?.({ nativeEvent: { text } } as Parameters<NonNullable<typeof onChangeText>>[0]);
  };
  const clear = () => {
    setSearch('');
    onClose?.();
  };
  return (
    <View style={styles.header}>
      <View style={styles.field}>
        {/* The input is the whole pill, so that its focus outline is one too. */}
        <TextInput
          role="searchbox"
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.muted}
          autoCapitalize="none"
          autoComplete="off"
          value={search}
          onChangeText={change}
          style={[styles.input, inputDirectionStyle()]}
        />
        <Icon name="search" size={iconSize.row} color={colors.muted} style={styles.icon} />
        {search ? (
          <IconButton
            name="close"
            size={iconSize.row}
            accessibilityLabel={tr('Clear search')}
            onPress={clear}
            style={styles.clear}
          />
        ) : null}
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    header: { width: '100%', paddingBottom: space.sm, ...sidePadding },
    field: { width: '100%', maxWidth: layout.recoveryWidth, justifyContent: 'center' },
    input: {
      minHeight: layout.controlHeight,
      borderRadius: radius.round,
      paddingHorizontal: layout.controlHeight,
      backgroundColor: colors.surfaceMuted,
      color: colors.ink,
      fontSize: type.body.fontSize,
    },
    icon: { position: 'absolute', start: space.lg, pointerEvents: 'none' },
    clear: { position: 'absolute', end: 0 },
  }),
);
