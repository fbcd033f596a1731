import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tr } from '../../localization/translate';
import { Icon } from '../../ui/icons/Icon';
import { iconSize, radius, space } from '../../ui/layout/tokens';
import { useContentLayout } from '../../ui/layout/useContentLayout';
import { useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { isDeckStacked } from './shellLayout';
import { TabList } from './TabList';
import { useShell } from './useShell';

interface DeckProps {
  readonly tabs: BottomTabBarProps;
  readonly onAdd: () => void;
  readonly onHeight: (height: number) => void;
}

/** Floats over the foot of the tabs, which scroll on below it. */
export function Deck({ tabs, onAdd, onHeight }: DeckProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { addButton } = useShell();
  const { bottom } = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  const stacked = isDeckStacked(useContentLayout().usableWidth, fontScale);
  return (
    <View
      role="navigation"
      style={[styles.overlay, { paddingBottom: Math.max(bottom, space.md) }]}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      <View style={[styles.row, stacked && styles.stacked]}>
        <View style={[styles.deck, !stacked && styles.besideAdd]}>
          <TabList {...tabs} />
        </View>
        <Pressable
          ref={addButton}
          role="button"
          aria-label={tr('Add transaction')}
          onPress={onAdd}
          style={({ pressed }) => [styles.add, stacked && styles.atEnd, pressed && styles.pressed]}
        >
          <Icon name="add" size={iconSize.empty} color={colors.white} />
        </Pressable>
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors, outline, sidePadding) =>
  StyleSheet.create({
    overlay: {
      position: 'absolute',
      bottom: 0,
      start: 0,
      end: 0,
      zIndex: 1,
      paddingTop: space.sm,
      ...sidePadding,
      pointerEvents: 'box-none',
    },
    row: {
      width: '100%',
      maxWidth: 480,
      alignSelf: 'center',
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
      pointerEvents: 'box-none',
    },
    stacked: { flexDirection: 'column-reverse', alignItems: 'stretch' },
    deck: {
      minHeight: 68,
      borderRadius: radius.round,
      paddingHorizontal: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.surfaceContainer,
      ...outline,
    },
    besideAdd: { flex: 1 },
    add: {
      width: 54,
      height: 54,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.actionFill,
    },
    atEnd: { alignSelf: 'flex-end' },
    pressed: { opacity: 0.7 },
  }),
);
