/*
 * Shows the current choice in a bordered field and opens a menu through a ref handle when pressed.
 * The options become menu actions with their values as ids, and the id picked comes back through
 * onSelect. The field keeps no choice of its own, so its text and the action marked as on change
 * when the parent passes a new value.
 */
import { useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ColorDot } from '../icons/ColorDot';
import { Icon } from '../icons/Icon';
import type { Option } from '../interaction/options';
import { pressedDim } from '../interaction/pressedDim';
import { rowLabel } from '../interaction/rowLabel';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { type MenuHandle, MenuView, opensMenu } from './MenuView';

export interface SelectFieldProps<Value extends string> {
  /** What is chosen here, already translated. Absent where a heading says it. */
  readonly label?: string | undefined;
  /**
   * When this is undefined or matches no option, no action is marked as on, and the field's text
   * is empty unless valueLabel fills it.
   */
  readonly value: Value | undefined;
  /** Shown in place of the chosen option, such as where something beside the field shows it. */
  readonly valueLabel?: string | undefined;
  readonly options: readonly Option<Value>[];
  readonly onSelect: (value: Value) => void;
  /**
   * Works in two places: the wrapper stops taking pointer events, and the Pressable is disabled as
   * well, because pointerEvents does not stop a keyboard or a screen reader.
   */
  readonly disabled?: boolean | undefined;
  /** It has the choice, and not a switch beside it. */
  readonly chosen?: boolean;
  /** Said instead of what the field shows. */
  readonly accessibilityLabel?: string | undefined;
  readonly style?: StyleProp<ViewStyle>;
}

/** A field whose value is chosen from a menu. */
export function SelectField<Value extends string>(props: SelectFieldProps<Value>) {
  const { label, value, options, onSelect, disabled = false, accessibilityLabel } = props;
  const colors = useThemeColors();
  const styles = useStyles();
  const large = useLargeText();
  const menu = useRef<MenuHandle>(null);
  const chosen = options.find((option) => option.value === value);
  // With value 'a' labelled Small, the field shows Small. A valueLabel of Mixed replaces that text
  // and hides the option's colour dot, while the menu still marks 'a' as on.
  const shown = props.valueLabel ?? chosen?.label ?? '';
  return (
    <MenuView
      ref={menu}
      actions={options.map((option) => ({
        id: option.value,
        title: option.label,
        color: option.color,
        state: option.value === value ? 'on' : 'off',
      }))}
      onPressAction={(id) => onSelect(id as Value)}
      style={[styles.place, disabled && styles.resting, props.style]}
    >
      <Pressable
        role="button"
        {...opensMenu}
        aria-label={accessibilityLabel ?? rowLabel(label, shown)}
        disabled={disabled}
        onPress={() => menu.current?.show()}
        style={(state) => [
          styles.field,
          large && styles.dense,
          props.chosen && styles.chosenField,
          pressedDim(state, disabled),
        ]}
      >
        <View style={styles.texts}>
          {label ? <Text style={styles.label}>{label}</Text> : null}
          <View style={[styles.value, !label && styles.alone]}>
            {chosen?.color && !props.valueLabel ? <ColorDot color={chosen.color} /> : null}
            <Text style={[styles.valueText, label || props.chosen ? styles.chosen : styles.label]}>{shown}</Text>
          </View>
        </View>
        <Icon name="chevron-down" size={iconSize.row} color={colors.muted} />
      </Pressable>
    </MenuView>
  );
}

/**
 * A label grows and so pushes the value to the far end of the line; without one the value grows
 * instead, through alone. The limit of 100% keeps a long value inside the field, where its text
 * can shrink and wrap. The caller's style comes after place and resting, so it can override both.
 */
const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    place: { maxWidth: '100%' },
    resting: { pointerEvents: 'none' },
    field: {
      minHeight: layout.controlHeight,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.control,
      paddingHorizontal: space.lg,
      paddingVertical: space.xs,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.sm,
      backgroundColor: colors.surface,
    },
    chosenField: { borderColor: colors.brand, backgroundColor: colors.secondaryContainer },
    dense: { paddingHorizontal: space.sm },
    // With less room, the value goes below.
    texts: {
      flexGrow: 1,
      flexShrink: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: space.sm,
    },
    label: { flexGrow: 1, flexShrink: 1, color: colors.ink, ...type.text },
    value: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.sm },
    alone: { flexGrow: 1 },
    valueText: { flexShrink: 1 },
    chosen: { color: colors.brand, ...type.strong },
  }),
);
