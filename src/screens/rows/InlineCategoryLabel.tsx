import { StyleSheet, Text, View } from 'react-native';
import { ColorDot } from '../../ui/icons/ColorDot';
import { space, type } from '../../ui/layout/tokens';
import { useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';

interface InlineCategoryLabelProps {
  readonly color: string;
  readonly label: string;
  /** Of an entry that is still to come. */
  readonly muted?: boolean;
  /** Takes as many lines as it needs. */
  readonly wrap?: boolean;
}

/** A category's name behind a dot in its colour. */
export function InlineCategoryLabel({ color, label, muted = false, wrap = false }: InlineCategoryLabelProps) {
  const { plannedText } = useThemeColors();
  const styles = useStyles();
  return (
    <View style={styles.category}>
      <ColorDot color={muted ? plannedText : color} />
      <Text numberOfLines={wrap ? undefined : 1} style={[styles.label, muted && { color: plannedText }]}>
        {label}
      </Text>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    category: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.sm },
    label: { flexShrink: 1, color: colors.muted, ...type.caption },
  }),
);
