import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName, IconSymbol } from '../icons/iconSymbols';
import { inReadingDirection } from '../icons/inReadingDirection';
import { pressedDim } from '../interaction/pressedDim';
import { useConcentricCorners } from '../layout/concentricCorners';
import { iconSize, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';

type OnboardingButtonProps = {
  readonly label: string;
  readonly accessibilityLabel?: string | undefined;
  readonly onPress: () => void;
  readonly icon?: IconName | undefined;
  readonly iconSymbol?: IconSymbol | undefined;
  readonly variant?: 'primary' | 'secondary';
  readonly disabled?: boolean;
  readonly loading?: boolean;
  readonly style?: StyleProp<ViewStyle>;
};

/** The large button of the pages that a new user meets first. */
export function OnboardingButton({
  label,
  accessibilityLabel = label,
  onPress,
  icon = inReadingDirection('arrow-forward'),
  iconSymbol,
  variant = 'primary',
  disabled = false,
  loading = false,
  style,
}: OnboardingButtonProps) {
  const colors = useThemeColors();
  const corners = useConcentricCorners(20);
  const primary = variant === 'primary';
  const color = primary ? colors.white : colors.ink;
  const look = primary
    ? { backgroundColor: colors.actionFill, borderColor: colors.actionFill }
    : { backgroundColor: colors.surface, borderColor: colors.outlineVariant };
  const resting = disabled || loading;
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      aria-busy={loading}
      disabled={resting}
      onPress={onPress}
      testID="onboarding-button"
      style={(state) => [styles.button, look, corners.style, pressedDim(state, disabled), style]}
    >
      {corners.probe}
      <View aria-hidden style={styles.icon}>
        {loading ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          <Icon name={icon} {...(iconSymbol && { symbol: iconSymbol })} size={iconSize.header} color={color} />
        )}
      </View>
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 60,
    borderWidth: 1,
    paddingHorizontal: space.xl,
    paddingVertical: space.md,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.md,
  },
  icon: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  label: { flexShrink: 1, ...type.heading, textAlign: 'center' },
});
