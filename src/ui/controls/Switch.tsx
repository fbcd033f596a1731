import { Pressable, StyleSheet, View } from 'react-native';
import { pressedDim } from '../interaction/pressedDim';
import { toggledBySpace } from '../interaction/toggledBySpace';
import { layout, radius } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface SwitchProps {
  /** What it turns on and off, already translated: only a screen reader says it. */
  readonly label: string;
  readonly on: boolean;
  readonly onChange: (on: boolean) => void;
  readonly disabled?: boolean;
}

/** A switch that stands alone, among what it belongs to. In a list of settings the whole row is one: `SwitchRow`. */
export function Switch({ label, on, onChange, disabled = false }: SwitchProps) {
  const styles = useStyles();
  const toggle = () => onChange(!on);
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={on}
      disabled={disabled}
      onPress={toggle}
      {...(!disabled && toggledBySpace(toggle))}
      style={(state) => [styles.place, pressedDim(state, disabled)]}
    >
      <SwitchTrack on={on} />
    </Pressable>
  );
}

/** How a switch looks. */
export function SwitchTrack({ on }: { readonly on: boolean }) {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.track, on && styles.trackOn]}>
      <View style={[styles.thumb, on && styles.thumbOn]} />
    </View>
  );
}

const HEIGHT = 30;
const GAP = 3;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    /** A touch area around the track, which stands in line with the content's end. */
    place: { minHeight: layout.controlHeight, justifyContent: 'center', alignItems: 'flex-end' },
    track: {
      width: 50,
      height: HEIGHT,
      padding: GAP - 1,
      borderWidth: 1,
      borderColor: colors.muted,
      borderRadius: radius.round,
      alignItems: 'flex-start',
      backgroundColor: colors.surfaceMuted,
    },
    trackOn: { alignItems: 'flex-end', borderColor: colors.actionFill, backgroundColor: colors.actionFill },
    thumb: {
      width: HEIGHT - 2 * GAP,
      height: HEIGHT - 2 * GAP,
      borderRadius: radius.round,
      borderWidth: 2, // stays where the system takes the colours away
      borderColor: colors.muted,
      backgroundColor: colors.muted,
    },
    thumbOn: { borderColor: colors.white, backgroundColor: colors.white },
  }),
);
