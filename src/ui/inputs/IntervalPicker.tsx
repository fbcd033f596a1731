import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { SettingsChoice } from '../controls/SettingsChoice';
import { Icon } from '../icons/Icon';
import { steppedIndex } from '../interaction/arrowKeys';
import type { Option } from '../interaction/options';
import { pressedDim } from '../interaction/pressedDim';
import { rowLabel } from '../interaction/rowLabel';
import { iconSize, radius, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface IntervalPickerProps<Value extends string> {
  readonly label: string;
  readonly value: Value;
  /** Shown in place of the chosen option's label. */
  readonly valueLabel?: string;
  readonly options: readonly Option<Value>[];
  readonly onSelect: (value: Value) => void;
  readonly disabled?: boolean;
}

/** A row that unfolds into its choices. */
export function IntervalPicker<Value extends string>(props: IntervalPickerProps<Value>) {
  const { label, value, options, onSelect, disabled = false } = props;
  const colors = useThemeColors();
  const styles = usePickerStyles();
  const large = useLargeText();
  const [expanded, setExpanded] = useState(false);
  if (disabled && expanded) setExpanded(false);

  const chosen = options.findIndex((option) => option.value === value);
  const shownValue = props.valueLabel ?? options[chosen]?.label ?? '';
  return (
    <View style={styles.box}>
      <Pressable
        role="button"
        aria-label={rowLabel(label, shownValue)}
        aria-expanded={expanded}
        disabled={disabled}
        onPress={() => {
          Keyboard.dismiss();
          setExpanded(!expanded);
        }}
        style={(state) => [styles.trigger, large && styles.dense, pressedDim(state, disabled)]}
      >
        <View style={styles.texts}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{shownValue}</Text>
        </View>
        <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={colors.muted} />
      </Pressable>
      {expanded ? (
        <View role="radiogroup" aria-label={label} style={styles.choices}>
          {options.map((option, position) => (
            <SettingsChoice
              key={option.value}
              label={option.label}
              selected={position === chosen}
              disabled={disabled}
              onPress={() => {
                onSelect(option.value);
                setExpanded(false);
              }}
              tabStop={position === Math.max(0, chosen)}
              onArrow={(step) => {
                const next = options[steppedIndex(position, step, options.length)];
                if (next) onSelect(next.value);
              }}
              style={[styles.choice, position === chosen && styles.chosen]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const usePickerStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    box: {
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.control,
      backgroundColor: colors.surface,
      overflow: 'hidden',
    },
    trigger: { minHeight: 50, paddingHorizontal: space.lg, flexDirection: 'row', alignItems: 'center', gap: space.sm },
    dense: { paddingHorizontal: space.sm },
    // With less room, the value goes below.
    texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.sm },
    label: { flexGrow: 1, flexShrink: 1, flexBasis: 72, color: colors.ink, ...type.text },
    value: { maxWidth: '100%', color: colors.brand, ...type.strong },
    choices: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
    choice: { borderWidth: 0, borderRadius: 0, paddingHorizontal: space.lg },
    chosen: { backgroundColor: colors.surfaceMuted },
  }),
);
