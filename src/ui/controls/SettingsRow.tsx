import type { Ref } from 'react';
import type { HostInstance, Role } from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName, IconSymbol } from '../icons/iconSymbols';
import { inReadingDirection } from '../icons/inReadingDirection';
import { chosenProps } from '../interaction/chosenProps';
import { rowLabel } from '../interaction/rowLabel';
import { iconSize } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import { Row, RowText } from './Row';

export interface SettingsRowProps {
  readonly icon: IconName;
  readonly iconSymbol?: IconSymbol | undefined;
  readonly label: string;
  /** What a screen reader says instead, where the label needs its page to be understood. Already translated. */
  readonly accessibilityLabel?: string | undefined;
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

/** A row that leads to a page, or does something at once. */
export function SettingsRow({
  label,
  accessibilityLabel,
  value,
  warning,
  selected,
  destructive = false,
  trailing,
  ...row
}: SettingsRowProps) {
  const colors = useThemeColors();
  const color = destructive ? colors.expense : undefined;
  const labelColor = selected ? undefined : color; // its fill asks for a darker text
  const endIcon = useLargeText() ? null : trailingIcon(trailing, selected); // long words need its room
  return (
    <Row
      {...row}
      iconColor={color}
      selected={selected}
      aria-label={accessibilityLabel ?? rowLabel(label, value, warning)}
      {...chosenProps(selected, 'current')}
    >
      <RowText label={label} value={value} warning={warning} color={labelColor} selected={selected} />
      {endIcon ? <Icon name={endIcon} size={iconSize.row} color={colors.muted} /> : null}
    </Row>
  );
}

function trailingIcon(given: IconName | null | undefined, selected: boolean | undefined): IconName | null {
  if (given !== undefined) return given;
  if (selected) return 'checkmark';
  return inReadingDirection('chevron-forward');
}
