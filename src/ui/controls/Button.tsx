import type { Ref } from 'react';
import {
  ActivityIndicator,
  type HostInstance,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type ViewStyle,
} from 'react-native';
import { text, tr } from '../../localization/translate';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { pressedDim } from '../interaction/pressedDim';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { fixedColors } from '../theme/palette';

export interface ButtonProps {
  /** English source text. */
  readonly label: string;
  /** English source text, where the label needs its page to be understood. */
  readonly accessibilityLabel?: string;
  readonly onPress: () => void;
  /** One solid button a page: what the page is for. "delete" is for the confirmation of a deletion. */
  readonly kind?: 'solid' | 'outlined' | 'destructive' | 'delete';
  readonly icon?: IconName | undefined;
  readonly disabled?: boolean;
  /** The work that a press began is under way. */
  readonly busy?: boolean;
  /** English source text, shown while busy. */
  readonly busyLabel?: string;
  readonly testID?: string;
  readonly focusRef?: Ref<HostInstance> | undefined;
  /** Where it stands, such as `flex: 1` beside another one. */
  readonly style?: StyleProp<ViewStyle>;
}

export function Button({
  label,
  accessibilityLabel,
  onPress,
  kind = 'solid',
  icon,
  disabled = false,
  busy = false,
  busyLabel = text('Working…'),
  testID,
  focusRef,
  style,
}: ButtonProps) {
  const styles = useStyles();
  const color = useLabelColor(kind);
  const pale = kind === 'destructive'; // red letters on white can be no paler
  return (
    <Pressable
      ref={focusRef}
      role="button"
      aria-label={accessibilityLabel && tr(accessibilityLabel)}
      aria-busy={busy}
      aria-disabled={disabled || busy}
      disabled={disabled} // not while busy: a browser would take the focus away
      onPress={busy ? undefined : onPress}
      testID={testID}
      style={(state) => [
        styles.button,
        styles[kind],
        pressedDim(pale ? { ...state, hovered: false } : state, disabled),
        style,
      ]}
    >
      {busy ? <ActivityIndicator aria-hidden size="small" color={color} style={styles.spinner} /> : null}
      {icon && !busy ? <Icon name={icon} size={iconSize.header} color={color} /> : null}
      <Text style={[styles.label, { color }]}>{tr(busy ? busyLabel : label)}</Text>
    </Pressable>
  );
}

/** The solid button. */
export function Primary(props: Omit<ButtonProps, 'kind'>) {
  return <Button {...props} />;
}

function useLabelColor(kind: NonNullable<ButtonProps['kind']>): string {
  const colors = useThemeColors();
  switch (kind) {
    case 'solid':
    case 'delete':
      return colors.white;
    case 'outlined':
      return colors.brand;
    case 'destructive':
      return colors.expense;
  }
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    button: {
      minHeight: layout.controlHeight + space.xs,
      borderRadius: radius.control,
      borderWidth: 1,
      paddingHorizontal: space.md,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: space.sm,
    },
    solid: { backgroundColor: colors.actionFill, borderColor: colors.actionFill },
    delete: { backgroundColor: fixedColors.deleteFill, borderColor: fixedColors.deleteFill },
    outlined: { backgroundColor: colors.surface, borderColor: colors.border },
    destructive: { backgroundColor: colors.surface, borderColor: colors.border },
    /** As wide as an icon, whose place it takes. */
    spinner: { width: iconSize.header },
    label: { flexShrink: 1, ...type.action, textAlign: 'center' },
  }),
);
