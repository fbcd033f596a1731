import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewProps } from 'react-native';
import { hslToHex } from '../../ledger/categories/colors';
import { sliderRole } from '../interaction/sliderRole';
import { webKeyDown } from '../interaction/webKeyDown';
import { radius } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { ownColor } from '../theme/ownColor';

interface SystemColorPickerProps {
  /** Says what the bar is for, already translated. */
  readonly label: string;
  /** Receives the colour as "#" and six capital digits. */
  readonly onChange: (color: string) => void;
  readonly disabled?: boolean;
}

const LAST_HUE = 359;
const STEP = 30;

/** A bar of all hues. It runs from left to right in every language, as a ruler does. */
export function SystemColorPicker({ label, onChange, disabled = false }: SystemColorPickerProps) {
  const styles = useBarStyles();
  const [width, setWidth] = useState(0);
  const [hue, setHue] = useState(0);
  const choose = (next: number) => {
    setHue(next);
    onChange(barColor(next));
  };
  const touch = ({ nativeEvent }: GestureResponderEvent) => {
    if (width > 0) choose(hueAt(nativeEvent.locationX / width));
  };
  const step = (direction: -1 | 1) => choose((hue + direction * STEP + 360) % 360);
  return (
    <View
      accessible
      {...sliderRole}
      aria-label={label}
      aria-disabled={disabled}
      aria-valuemin={0}
      aria-valuemax={LAST_HUE}
      aria-valuenow={hue}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        if (!disabled) step(nativeEvent.actionName === 'increment' ? 1 : -1);
      }}
      {...(!disabled && arrowsStep(step))}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => !disabled}
      onMoveShouldSetResponder={() => !disabled}
      // The page around it scrolls, and must not take the finger away.
      onResponderTerminationRequest={() => false}
      onResponderGrant={touch}
      onResponderMove={touch}
      style={styles.touched}
    >
      <View style={[styles.bar, disabled && styles.disabled]} />
    </View>
  );
}

function hueAt(part: number): number {
  return Math.round(Math.min(LAST_HUE, Math.max(0, part * 360)));
}

function barColor(hue: number): string {
  return hslToHex(hue % 360, 68, 46);
}

function arrowsStep(step: (direction: -1 | 1) => void): ViewProps {
  return webKeyDown({
    tabIndex: 0,
    onKeyDown: (event: KeyboardEvent) => {
      const forward = event.key === 'ArrowRight' || event.key === 'ArrowUp';
      if (!forward && event.key !== 'ArrowLeft' && event.key !== 'ArrowDown') return;
      event.preventDefault();
      step(forward ? 1 : -1);
    },
  });
}

const STOPS = [0, 60, 120, 180, 240, 300, 360].map(barColor).join(', ');

const useBarStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    // Where the field beside it leaves less, it takes a line of its own.
    touched: { flexGrow: 1, flexBasis: 96, minHeight: 44, justifyContent: 'center', borderRadius: radius.control },
    bar: {
      ...ownColor,
      height: 28,
      borderRadius: radius.round,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundImage: `linear-gradient(to right, ${STOPS})`,
      // A touch is measured from the edge of what it meets.
      pointerEvents: 'none',
    },
    disabled: { opacity: 0.5 },
  }),
);
