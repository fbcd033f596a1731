import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { iconSize, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface StatusLineProps {
  readonly icon: IconName;
  /** Shown unchanged, as is all of it. */
  readonly text: string;
  /** Needs a look, and takes the icon along. */
  readonly warning?: string | undefined;
  readonly notes?: readonly string[];
}

/** How something stands, with what needs a look below. */
export function StatusLine({ icon, text, warning, notes = [] }: StatusLineProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <View accessible style={styles.line}>
      <Icon name={icon} size={iconSize.row} color={warning ? colors.warning : colors.brand} />
      <View style={styles.words}>
        <Text style={styles.text}>{text}</Text>
        {warning ? <Text style={[styles.note, styles.warning]}>{warning}</Text> : null}
        {notes.map((note) => (
          <Text key={note} style={styles.note}>
            {note}
          </Text>
        ))}
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', gap: space.md },
    words: { flex: 1, gap: 2 },
    text: { color: colors.ink, ...type.strong },
    note: { color: colors.muted, ...type.caption },
    warning: { color: colors.warning },
  }),
);
