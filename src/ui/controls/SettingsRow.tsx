import type { Ref } from 'react';
import { type HostInstance, Pressable, type Role, Text, View } from 'react-native';
import { inputDirectionStyle, isRtl } from '../../localization/presentation';
import { Icon } from '../icons/Icon';
import type { IconName, IconSymbol } from '../icons/iconSymbols';
import { useThemeColors } from '../theme/appearance';
import { chosenProps } from './chosenProps';
import { useSharedStyles } from './useSharedStyles';

export interface SettingsRowProps {
  readonly icon: IconName;
  readonly iconSymbol?: IconSymbol | undefined;
  readonly label: string;
  readonly value?: string | undefined;
  readonly warning?: string | undefined;
  readonly onPress: () => void;
  /** The last row of a card has no line below. */
  readonly last?: boolean;
  readonly selected?: boolean | undefined;
  readonly destructive?: boolean;
  readonly disabled?: boolean;
  readonly focusRef?: Ref<HostInstance>;
  /** The icon at the end; `null` for none. */
  readonly trailing?: IconName | null;
  readonly role?: Role;
  readonly testID?: string;
}

/** One row of a settings card. */
export function SettingsRow(props: SettingsRowProps) {
  const {
    icon,
    iconSymbol,
    label,
    value,
    warning,
    onPress,
    selected,
    destructive = false,
    disabled = false,
    focusRef,
  } = props;
  const colors = useThemeColors();
  const styles = useSharedStyles();
  // A name keeps to the side where reading starts, whatever its letters.
  const { textAlign } = inputDirectionStyle();
  const trailing = trailingIcon(props.trailing, selected);
  const fill = selected ? colors.secondaryContainer : undefined;
  return (
    <Pressable
      ref={focusRef}
      role={props.role ?? 'button'}
      aria-label={[label, value, warning].filter(Boolean).join(', ')}
      {...chosenProps(selected, 'current')}
      disabled={disabled}
      onPress={onPress}
      testID={props.testID}
      style={({ pressed }) => [
        styles.detail,
        !props.last && styles.detailBorder,
        { backgroundColor: pressed ? colors.surfaceMuted : fill },
      ]}
    >
      <Icon
        name={icon}
        {...(iconSymbol && { symbol: iconSymbol })}
        size={19}
        color={destructive ? colors.expense : colors.brand}
      />
      <View style={styles.settingCopy}>
        <Text style={[styles.settingTitle, { textAlign }, destructive && { color: colors.expense }]}>{label}</Text>
        {value ? <Text style={[styles.muted, { textAlign }]}>{value}</Text> : null}
        {warning ? <Text style={[styles.muted, { textAlign, color: colors.warning }]}>{warning}</Text> : null}
      </View>
      {trailing ? <Icon name={trailing} size={18} color={colors.muted} /> : null}
    </Pressable>
  );
}

function trailingIcon(given: IconName | null | undefined, selected: boolean | undefined): IconName | null {
  if (given !== undefined) return given;
  if (selected) return 'checkmark';
  return isRtl() ? 'chevron-back' : 'chevron-forward';
}
