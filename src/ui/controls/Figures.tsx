import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';

export interface Figure {
  readonly label: string;
  readonly value: string;
  readonly note?: string | undefined;
  readonly color?: ColorValue | undefined;
}

/** Two or three figures side by side, each read as one. */
export function Figures({ figures }: { readonly figures: readonly Figure[] }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {figures.map(({ label, value, note, color }, index) => (
        <View key={label} accessible style={[styles.figure, index > 0 && styles.divided]}>
          <Text style={styles.caption}>{label}</Text>
          <Text style={[styles.value, color !== undefined && { color }]}>{value}</Text>
          {note ? <Text style={styles.caption}>{note}</Text> : null}
        </View>
      ))}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: space.md },
    figure: { flex: 1, minWidth: 0 },
    divided: { paddingStart: space.md, borderStartWidth: 1, borderStartColor: colors.border },
    caption: { color: colors.muted, ...type.caption },
    value: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.heading },
  }),
);
