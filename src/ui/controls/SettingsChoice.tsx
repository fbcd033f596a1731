import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { hyphenated } from '../display/hyphenated';
import { ColorDot } from '../icons/ColorDot';
import { Icon } from '../icons/Icon';
import type { ArrowStep } from '../interaction/arrowKeys';
import { optionKeys } from '../interaction/optionKeys';
import { pressedDim } from '../interaction/pressedDim';
import { OUTLINE_INSIDE, pressedFill } from '../interaction/pressedFill';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface SettingsChoiceProps {
  readonly label: string;
  readonly description?: string | undefined;
  /** Draws a dot before the label. */
  readonly color?: string | undefined;
  readonly selected: boolean;
  readonly disabled?: boolean;
  readonly onPress: () => void;
  /** Whether the Tab key stops here; one option of a group takes it. */
  readonly tabStop?: boolean;
  readonly onArrow?: (step: ArrowStep) => void;
  /** One of the rows of a card, which has the outline. */
  readonly inCard?: boolean;
  /** The last row has no line below. */
  readonly last?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** One option of a radio group. */
export function SettingsChoice(props: SettingsChoiceProps) {
  const { label, description, selected, disabled = false, onPress, tabStop, onArrow, inCard = false, style } = props;
  const colors = useThemeColors();
  const styles = useChoiceStyles();
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={selected}
      accessibilityHint={description}
      disabled={disabled}
      onPress={onPress}
      {...optionKeys(tabStop, onArrow)}
      style={(state) => [
        styles.choice,
        inCard ? [styles.row, !props.last && styles.divided, OUTLINE_INSIDE] : selected && styles.selected,
        inCard && (selected ? styles.chosenRow : pressedFill(state, colors)),
        pressedDim({ pressed: state.pressed && !inCard }, disabled),
        style,
      ]}
    >
      <Icon
        name={selected ? 'radio-button-on' : 'radio-button-off'}
        size={iconSize.row}
        color={selected ? colors.brand : colors.muted}
      />
      {props.color ? <ColorDot color={props.color} /> : null}
      {description ? (
        <View style={styles.copy}>
          <Text style={[styles.label, styles.strong]}>{label}</Text>
          <Text style={styles.description}>{description}</Text>
        </View>
      ) : (
        <Text style={[styles.label, styles.copy]}>{label}</Text>
      )}
    </Pressable>
  );
}

const useChoiceStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    choice: {
      minHeight: layout.controlHeight,
      borderRadius: radius.control,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
      paddingHorizontal: space.md,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    selected: { borderColor: colors.brand },
    row: { borderWidth: 0, borderRadius: 0, paddingHorizontal: layout.cardInset },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth },
    chosenRow: { backgroundColor: colors.secondaryContainer },
    copy: { flex: 1 },
    label: { color: colors.ink, ...type.text, ...hyphenated },
    strong: { fontWeight: '600' },
    description: { color: colors.muted, ...type.caption },
  }),
);
