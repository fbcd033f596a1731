/*
 * Draws one option as a bordered, pressable box with a centred label. It keeps no state: a press
 * only calls onPress, and the selected look follows when the parent passes a new value for
 * selected.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { tr } from '../../../localization/translate';
import { chosenProps } from '../../../ui/interaction/chosenProps';
import { pressedFill } from '../../../ui/interaction/pressedFill';
import { layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';

interface SegmentProps {
  /** English source text. */
  readonly label: string;
  readonly selected: boolean;
  readonly onPress: () => void;
}

/** One option of a filter. */
export function Segment({ label, selected, onPress }: SegmentProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  // Later styles win. The pressed fill follows option so that it can cover the surface color, and
  // selected comes last, so a chosen option keeps its own background even while it is pressed.
  return (
    <Pressable
      role="button"
      {...chosenProps(selected)}
      onPress={onPress}
      style={(state) => [styles.option, pressedFill(state, colors), selected && styles.selected]}
    >
      <Text style={[styles.label, selected && styles.selectedLabel]}>{tr(label)}</Text>
    </Pressable>
  );
}

/**
 * A minimum height rather than a fixed one lets the box grow when a label wraps. Selecting
 * recolors the border but leaves its width at 1, so the border takes the same room in both states.
 */
const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    option: {
      minHeight: layout.controlHeight,
      borderRadius: radius.control,
      borderWidth: 1,
      borderColor: colors.border,
      paddingHorizontal: space.sm,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surface,
    },
    selected: { backgroundColor: colors.secondaryContainer, borderColor: colors.brand },
    label: { color: colors.ink, ...type.text, textAlign: 'center' },
    selectedLabel: { color: colors.brand, fontWeight: '700' },
  }),
);
