import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tr } from '../../../localization/translate';
import { Icon } from '../../../ui/icons/Icon';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { iconSize, layout, radius, space } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { fade } from '../../../ui/theme/fade';
import { useShell } from '../useShell';
import { useScrolledAway } from './scrolledAway';
import { isDeckStacked } from './shellLayout';
import { TabList } from './TabList';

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
  const { height, fontScale } = useWindowDimensions();
  const low = height < layout.shortWindow; // and gets more room from the deck
  const { usableWidth } = useContentLayout();
  const { gone, onFocus } = useScrolledAway();
  const stacked = isDeckStacked(usableWidth, fontScale);
  const besides = stacked ? 2 * space.sm : 2 * layout.screenInset + ADD + space.md;
  const labelRoom = (usableWidth - besides - 2 * space.sm) / Math.max(1, fontScale);
  return (
    <View
      role="navigation"
      style={[
        styles.overlay,
        stacked && styles.edgeToEdge,
        low && styles.closer,
        { paddingBottom: Math.max(bottom, low ? space.xs : space.md) },
        gone,
      ]}
      onFocus={onFocus}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      <View aria-hidden style={styles.ground} />
      <View style={[styles.row, stacked && styles.stacked, low && styles.closer, gone]}>
        <View style={[styles.deck, !stacked && styles.besideAdd, low && styles.lowDeck]}>
          <TabList {...tabs} room={labelRoom} low={low} />
        </View>
        <Pressable
          ref={addButton}
          role="button"
          aria-label={tr('Add transaction')}
          onPress={onAdd}
          style={(state) => [styles.add, stacked && styles.atEnd, low && styles.lowAdd, pressedDim(state)]}
        >
          <Icon name="add" size={iconSize.empty} color={colors.white} />
        </Pressable>
      </View>
    </View>
  );
}

/** The add button. */
const ADD = 54;
const GROUND_RISE = space.section;
const SHADOW = '0 2px 12px #00000014';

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
    /** Rows that scroll on below the deck fade out before they reach it. */
    ground: {
      position: 'absolute',
      top: -GROUND_RISE,
      bottom: 0,
      start: 0,
      end: 0,
      backgroundImage: fade('bottom', colors.background, `${GROUND_RISE}px`),
      pointerEvents: 'none',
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
    edgeToEdge: { paddingLeft: space.sm, paddingRight: space.sm },
    stacked: { flexDirection: 'column-reverse', alignItems: 'stretch', gap: space.sm },
    deck: {
      minHeight: 68,
      borderRadius: radius.round,
      paddingHorizontal: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.surfaceContainer,
      boxShadow: SHADOW,
      ...outline,
    },
    besideAdd: { flex: 1 },
    add: {
      width: ADD,
      height: ADD,
      borderRadius: radius.round,
      borderWidth: 1,
      borderColor: colors.actionFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.actionFill,
      boxShadow: SHADOW,
    },
    atEnd: { alignSelf: 'flex-end' },
    closer: { paddingTop: space.xs, gap: space.xs },
    lowDeck: { minHeight: 0 },
    lowAdd: { width: layout.controlHeight, height: layout.controlHeight },
  }),
);
