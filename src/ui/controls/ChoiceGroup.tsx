import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { steppedIndex } from '../interaction/arrowKeys';
import type { Option } from '../interaction/options';
import { radius, space } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { SettingsChoice } from './SettingsChoice';

interface ChoiceGroupProps<Value extends string> {
  /** Accessible name of the group, already translated. */
  readonly label: string;
  readonly options: readonly (Option<Value> & { readonly description?: string })[];
  /** Absent until one is chosen. */
  readonly value: Value | undefined;
  readonly onChange: (value: Value) => void;
  readonly disabled?: boolean;
  /** Options stand below each other; in a row they share its width. */
  readonly inRow?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** From so many options on, they are the rows of one card instead of a wall of boxes. */
const ROWS_FROM = 6;

/** A choice among options that need their words. */
export function ChoiceGroup<Value extends string>(props: ChoiceGroupProps<Value>) {
  const { label, options, value, onChange, disabled = false, inRow = false, style } = props;
  const chosen = options.findIndex((option) => option.value === value);
  const styles = useStyles();
  const asRows = options.length >= ROWS_FROM;
  return (
    <View
      role="radiogroup"
      aria-label={label}
      style={[asRows ? styles.card : styles.group, inRow && styles.row, style]}
    >
      {options.map((option, position) => (
        <SettingsChoice
          key={option.value}
          label={option.label}
          color={option.color}
          description={option.description}
          selected={position === chosen}
          disabled={disabled}
          onPress={() => onChange(option.value)}
          tabStop={position === Math.max(0, chosen)}
          onArrow={(step) => {
            const next = options[steppedIndex(position, step, options.length)];
            if (next) onChange(next.value);
          }}
          inCard={asRows}
          last={position === options.length - 1}
          style={inRow && styles.share}
        />
      ))}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    group: { gap: space.sm },
    card: {
      borderRadius: radius.card,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
      overflow: 'hidden',
    },
    row: { flexDirection: 'row' },
    share: { flex: 1 },
  }),
);
