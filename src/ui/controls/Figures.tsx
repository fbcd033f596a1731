import { useState } from 'react';
import { type ColorValue, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { fitsLine, fittedSize } from '../display/fittedSize';
import { spoken } from '../interaction/spoken';
import { space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { AnimatedNumberText } from '../motion/AnimatedNumberText';
import { createThemedStyles } from '../theme/createThemedStyles';

export interface Figure {
  readonly label: string;
  readonly value: string;
  /** The number behind the value, which rolls to the next one. */
  readonly numericValue: number;
  readonly note?: string | undefined;
  readonly color?: ColorValue | undefined;
}

/** Two or three figures side by side, or one below the other where an amount would break. Each is read as one. */
export function Figures({ figures }: { readonly figures: readonly Figure[] }) {
  const styles = useStyles();
  const { fontScale } = useWindowDimensions();
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const scale = Math.max(1, fontScale);
  const share = (width - (figures.length - 1) * 2 * space.md) / figures.length / scale;
  const usual = type.heading.fontSize;
  const stacked = useLargeText() || !figures.every(({ value }) => fitsLine(value, usual, share));
  const fontSize = Math.min(...figures.map(({ value }) => fittedSize(value, usual, stacked ? width / scale : share)));
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={stacked ? styles.column : styles.row}
    >
      {figures.map(({ label, value, numericValue, note, color }, index) => (
        <View
          key={label}
          accessible
          role="group"
          aria-label={spoken(label, value, note)}
          style={!stacked && [styles.share, index > 0 && styles.divided]}
        >
          <Text style={styles.caption}>{label}</Text>
          <AnimatedNumberText
            value={value}
            numericValue={numericValue}
            rollIn
            style={[styles.value, { fontSize }, color !== undefined && { color }]}
          />
          {note ? <Text style={styles.caption}>{note}</Text> : null}
        </View>
      ))}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: space.md },
    column: { gap: space.md },
    share: { flex: 1, minWidth: 0 },
    divided: { paddingStart: space.md, borderStartWidth: 1, borderStartColor: colors.border },
    caption: { color: colors.muted, ...type.caption },
    value: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.heading },
  }),
);
