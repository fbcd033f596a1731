import { StyleSheet, Text, View } from 'react-native';
import { ColorDot } from '../icons/ColorDot';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { inReadingDirection } from '../icons/inReadingDirection';
import { rowLabel } from '../interaction/rowLabel';
import { iconSize, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { Row } from './Row';

export interface DetailRowProps {
  readonly icon?: IconName | undefined;
  readonly label: string;
  readonly value: string;
  /** A second line below the value. */
  readonly note?: string | undefined;
  /** Draws a dot before the value. */
  readonly color?: string | undefined;
  /** What a press leads to, for a screen reader. */
  readonly hint?: string;
  readonly onPress?: (() => void) | undefined;
  readonly disabled?: boolean;
  readonly last?: boolean;
}

/** One fact of a record: what it is at the start, its value at the end. */
export function DetailRow({ label, value, note, color, hint, onPress, ...row }: DetailRowProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const large = useLargeText();
  return (
    <Row {...row} onPress={onPress} accessible aria-label={rowLabel(label, value, note)} accessibilityHint={hint}>
      <View style={[styles.fact, large && styles.wrapped]}>
        <Text style={styles.label}>{label}</Text>
        <View style={[styles.end, large && styles.below]}>
          <View style={styles.valueLine}>
            {color ? <ColorDot color={color} /> : null}
            <Text style={styles.value}>{value}</Text>
          </View>
          {note ? <Text style={styles.note}>{note}</Text> : null}
        </View>
      </View>
      {onPress ? <Icon name={inReadingDirection('chevron-forward')} size={iconSize.row} color={colors.muted} /> : null}
    </Row>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    fact: { flex: 1, flexDirection: 'row', alignItems: 'center', columnGap: space.md },
    wrapped: { flexWrap: 'wrap' },
    below: { maxWidth: '100%' },
    label: { flexGrow: 1, flexShrink: 1, color: colors.ink, ...type.text },
    end: { flexShrink: 1, maxWidth: '65%', marginStart: 'auto', alignItems: 'flex-end' },
    valueLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.sm },
    value: {
      flexShrink: 1,
      minWidth: 0,
      color: colors.ink,
      fontVariant: ['tabular-nums'],
      ...type.strong,
      textAlign: 'end',
    },
    note: { color: colors.muted, fontVariant: ['tabular-nums'], ...type.caption, textAlign: 'end' },
  }),
);
