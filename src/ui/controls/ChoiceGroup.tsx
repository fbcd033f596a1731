import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { steppedIndex } from '../interaction/arrowKeys';
import type { Option } from '../interaction/options';
import { space } from '../layout/tokens';
import { SettingsChoice } from './SettingsChoice';

interface ChoiceGroupProps<Value extends string> {
  /** Accessible name of the group, already translated. */
  readonly label: string;
  readonly options: readonly Option<Value>[];
  readonly value: Value;
  readonly onChange: (value: Value) => void;
  readonly disabled?: boolean;
  /** Options stand below each other; in a row they share its width. */
  readonly inRow?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** A choice among options that need their words. */
export function ChoiceGroup<Value extends string>(props: ChoiceGroupProps<Value>) {
  const { label, options, value, onChange, disabled = false, inRow = false, style } = props;
  const chosen = options.findIndex((option) => option.value === value);
  return (
    <View role="radiogroup" aria-label={label} style={[styles.group, inRow && styles.row, style]}>
      {options.map((option, position) => (
        <SettingsChoice
          key={option.value}
          label={option.label}
          selected={position === chosen}
          disabled={disabled}
          onPress={() => onChange(option.value)}
          tabStop={position === Math.max(0, chosen)}
          onArrow={(step) => {
            const next = options[steppedIndex(position, step, options.length)];
            if (next) onChange(next.value);
          }}
          style={inRow && styles.share}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: space.sm }, row: { flexDirection: 'row' }, share: { flex: 1 } });
