import type { Ref } from 'react';
import { type HostInstance, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { tr } from '../../localization/translate';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { pressedDim } from '../interaction/pressedDim';
import { iconSize, layout, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface TextButtonProps {
  /** English source text. */
  readonly label: string;
  readonly icon?: IconName;
  readonly onPress: () => void;
  readonly disabled?: boolean;
  /** Takes something off a list, at the end of its row. */
  readonly quiet?: boolean;
  readonly focusRef?: Ref<HostInstance>;
  readonly style?: StyleProp<ViewStyle>;
}

/** For what matters less than the page's buttons. */
export function TextButton({
  label,
  icon,
  onPress,
  disabled = false,
  quiet = false,
  focusRef,
  style,
}: TextButtonProps) {
  const styles = useStyles();
  const { brand } = useThemeColors();
  return (
    <Pressable
      ref={focusRef}
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={(state) => [
        styles.button,
        icon && styles.withIcon,
        pressedDim(quiet ? { ...state, hovered: false } : state, disabled),
        style,
      ]}
    >
      {icon ? <Icon name={icon} size={iconSize.row} color={brand} /> : null}
      <Text style={[styles.label, quiet && styles.quiet]}>{tr(label)}</Text>
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    button: { minHeight: layout.controlHeight, maxWidth: '100%', justifyContent: 'center' },
    withIcon: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center', gap: space.sm },
    label: { flexShrink: 1, color: colors.brand, ...type.strong },
    quiet: { color: colors.muted, textAlign: 'end' },
  }),
);
