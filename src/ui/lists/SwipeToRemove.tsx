import type { ReactNode } from 'react';
import { Animated, Platform, Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { text, tr } from '../../localization/translate';
import { pressedDim } from '../interaction/pressedDim';
import { type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { fixedColors } from '../theme/palette';
import { ACTION_WIDTH } from './swipe';
import { useSwipe } from './useSwipe';

interface SwipeToRemoveProps {
  /** English source text. */
  readonly label?: string;
  readonly disabled?: boolean;
  readonly onRemove: () => void;
  readonly children: ReactNode;
}

/** A row that a finger pulls aside: a little for the button beneath it, far to remove it at once. */
export function SwipeToRemove({ label = text('Remove'), disabled = false, onRemove, children }: SwipeToRemoveProps) {
  const styles = useStyles();
  const { open, offset, measure, remove, handlers } = useSwipe({ disabled, onRemove });
  const uncovered = offset.interpolate({ inputRange: [-1, 0, 1], outputRange: [1, 0, 1], extrapolate: 'clamp' });
  return (
    <View onLayout={({ nativeEvent }) => measure(nativeEvent.layout.width)} style={[styles.frame, SCROLLS_ON]}>
      <Animated.View style={[styles.beneath, { opacity: uncovered }]}>
        <Pressable
          role="button"
          aria-hidden={!open}
          importantForAccessibility={open ? 'auto' : 'no-hide-descendants'}
          disabled={!open || disabled}
          onPress={remove}
          style={({ pressed }) => [styles.action, pressedDim({ pressed })]}
        >
          <Text style={styles.label}>{tr(label)}</Text>
        </Pressable>
      </Animated.View>
      <Animated.View {...handlers} style={[styles.row, { transform: [{ translateX: offset }] }]}>
        {/* A tap on an open row closes it and presses nothing in it. */}
        <View style={{ pointerEvents: open ? 'none' : 'auto' }}>{children}</View>
      </Animated.View>
    </View>
  );
}

/** A browser keeps scrolling the page up and down, and leaves what runs along the row to it. */
const SCROLLS_ON = Platform.OS === 'web' && ({ touchAction: 'pan-y' } as ViewStyle);

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    frame: { overflow: 'hidden' },
    beneath: {
      ...StyleSheet.absoluteFill,
      flexDirection: 'row',
      justifyContent: 'flex-end',
      backgroundColor: fixedColors.deleteFill,
    },
    action: { width: ACTION_WIDTH, alignItems: 'center', justifyContent: 'center' },
    label: { color: colors.white, ...type.strong, textAlign: 'center' },
    row: { backgroundColor: colors.surface },
  }),
);
