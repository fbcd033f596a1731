import { Pressable, StyleSheet, Text } from 'react-native';
import type { ArrowStep } from '../../ui/interaction/arrowKeys';
import { optionKeys } from '../../ui/interaction/optionKeys';
import { pressedDim } from '../../ui/interaction/pressedDim';
import { layout, radius, space, type } from '../../ui/layout/tokens';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';

interface ChoiceProps {
  readonly label: string;
  readonly selected: boolean;
  readonly onPress: () => void;
  /** The arrow keys of a browser choose inside the group. */
  readonly onArrow: (step: ArrowStep) => unknown;
}

/** One option of a radio group. */
export function Choice({ label, selected, onPress, onArrow }: ChoiceProps) {
  const styles = useStyles();
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      onPress={onPress}
      {...optionKeys(selected, onArrow)}
      style={(state) => [styles.choice, selected && styles.selected, pressedDim(state)]}
    >
      <Text style={[styles.label, selected && styles.selectedLabel]}>{label}</Text>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    choice: {
      minHeight: layout.controlHeight,
      minWidth: 96,
      flexGrow: 1,
      paddingHorizontal: space.lg,
      borderRadius: radius.round,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
      alignItems: 'center',
      justifyContent: 'center',
    },
    selected: { backgroundColor: colors.actionFill, borderColor: colors.actionFill },
    label: { color: colors.ink, ...type.text },
    selectedLabel: { color: colors.white, fontWeight: '700' },
  }),
);
