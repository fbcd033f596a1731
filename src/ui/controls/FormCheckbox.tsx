import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '../icons/Icon';
import { pressedDim } from '../interaction/pressedDim';
import { toggledBySpace } from '../interaction/toggledBySpace';
import { iconSize, layout, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface FormCheckboxProps {
  readonly label: string;
  readonly description?: string;
  readonly checked: boolean;
  readonly disabled?: boolean;
  readonly onChange: (checked: boolean) => void;
  readonly style?: StyleProp<ViewStyle>;
}

export function FormCheckbox({ label, description, checked, disabled = false, onChange, style }: FormCheckboxProps) {
  const colors = useThemeColors();
  const styles = useCheckboxStyles();
  const toggle = () => onChange(!checked);
  return (
    <Pressable
      role="checkbox"
      aria-label={label}
      accessibilityHint={description}
      aria-checked={checked}
      disabled={disabled}
      onPress={toggle}
      {...(!disabled && toggledBySpace(toggle))}
      style={({ pressed }) => [styles.row, style, pressedDim({ pressed }, disabled)]}
    >
      <View aria-hidden style={[styles.box, checked && styles.checked]}>
        {checked ? <Icon name="checkmark" size={iconSize.row} color={colors.white} /> : null}
      </View>
      <View style={styles.copy}>
        <Text style={styles.label}>{label}</Text>
        {description ? <Text style={styles.description}>{description}</Text> : null}
      </View>
    </Pressable>
  );
}

const useCheckboxStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: { minHeight: layout.rowHeight, flexDirection: 'row', alignItems: 'center', gap: space.md },
    box: {
      width: 24,
      height: 24,
      borderRadius: 7,
      borderWidth: 2,
      borderColor: colors.muted,
      backgroundColor: colors.surface,
      alignItems: 'center',
      justifyContent: 'center',
    },
    checked: { borderColor: colors.brand, backgroundColor: colors.actionFill },
    copy: { flex: 1, gap: 2 },
    label: { color: colors.ink, ...type.body, fontWeight: '600' },
    description: { color: colors.muted, ...type.caption },
  }),
);
