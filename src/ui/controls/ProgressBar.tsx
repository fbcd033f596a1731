import { StyleSheet, View } from 'react-native';
import { radius } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

interface ProgressBarProps {
  /** What a screen reader says, already translated. */
  readonly label: string;
  /** How much is done, from 0 to `max`. What lies outside counts as its nearest end. */
  readonly value: number;
  readonly max: number;
}

export function ProgressBar({ label, value, max }: ProgressBarProps) {
  const styles = useStyles();
  const done = Math.min(Math.max(value, 0), max);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuenow={done}
      style={styles.track}
    >
      <View style={[styles.done, { width: `${max > 0 ? (done / max) * 100 : 0}%` }]} />
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    track: {
      height: 8,
      borderRadius: radius.round,
      backgroundColor: colors.border,
      flexDirection: 'row',
      overflow: 'hidden',
    },
    done: { borderRadius: radius.round, backgroundColor: colors.actionFill },
  }),
);
