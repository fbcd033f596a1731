import { type ColorValue, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { colorWithAlpha } from '../../ledger/categories/colors';
import { ColorDot } from '../icons/ColorDot';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/iconSymbols';
import { chosenProps } from '../interaction/chosenProps';
import { pressedDim } from '../interaction/pressedDim';
import { radius, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import type { Palette } from '../theme/palette';
import { opensMenu } from './MenuView';

export interface ChipProps {
  readonly label: string;
  readonly onPress?: (() => void) | undefined;
  /** Draws a dot before the label. */
  readonly color?: string | undefined;
  /** Absent where there is nothing to choose: the chip does something, or opens a menu. */
  readonly selected?: boolean | undefined;
  /**
   * Shows the selection in the chip's own colour, or softly where it has none: one of many that can be chosen. Its width
   * stays, or the others would move before they are pressed.
   */
  readonly tinted?: boolean;
  /** Shows the selection as an outline. */
  readonly outlined?: boolean;
  readonly size?: 'regular' | 'compact';
  /** Takes the container's whole width. */
  readonly fill?: boolean;
  readonly trailingIcon?: IconName | undefined;
  readonly hasMenu?: boolean;
  readonly disabled?: boolean | undefined;
  readonly accessibilityLabel?: string | undefined;
  readonly style?: StyleProp<ViewStyle>;
}

/** The pill for filters, categories and wallets. */
export function Chip(props: ChipProps) {
  const { label, onPress, color, selected, size = 'regular', fill = false, trailingIcon, disabled = false } = props;
  const compact = size === 'compact';
  const look = chipLook(props, useThemeColors());
  return (
    <Pressable
      role="button"
      aria-label={props.accessibilityLabel ?? label}
      {...chosenProps(selected)}
      {...(props.hasMenu && opensMenu)}
      disabled={disabled}
      hitSlop={compact ? 8 : 4}
      onPress={onPress}
      style={(state) => [
        styles.chip,
        compact && styles.compact,
        fill && styles.fill,
        look.box,
        pressedDim(state, disabled),
        props.style,
      ]}
    >
      {color && !(props.tinted && selected) ? <ColorDot color={color} size={DOT} /> : null}
      {color && props.tinted && selected ? (
        <Icon name="checkmark" size={CHECK} color={look.text} style={styles.check} />
      ) : null}
      <Text
        numberOfLines={useLargeText() ? 2 : 1}
        style={[
          styles.label,
          compact && styles.compactLabel,
          look.strong && styles.strong,
          fill && styles.grow,
          { color: look.text },
        ]}
      >
        {label}
      </Text>
      {trailingIcon ? <Icon name={trailingIcon} size={compact ? 16 : 18} color={look.text} /> : null}
    </Pressable>
  );
}

interface ChipLook {
  readonly box: {
    readonly backgroundColor: ColorValue;
    readonly borderColor: ColorValue;
    readonly borderWidth: number;
  };
  readonly text: ColorValue;
  readonly strong: boolean;
}

function chipLook({ selected, outlined, tinted, color }: ChipProps, colors: Palette): ChipLook {
  const plain = { backgroundColor: colors.surface, borderColor: colors.border, borderWidth: 1 };
  if (!selected) return { box: plain, text: colors.inkSoft, strong: false };
  if (outlined) {
    return { box: { ...plain, borderColor: colors.brand, borderWidth: 1.5 }, text: colors.inkSoft, strong: true };
  }
  if (tinted && color) {
    const box = {
      backgroundColor: colorWithAlpha(color, 0.1),
      borderColor: colorWithAlpha(color, 0.5),
      borderWidth: 1,
    };
    return { box, text: colors.inkSoft, strong: false };
  }
  if (tinted) {
    const box = { backgroundColor: colors.secondaryContainer, borderColor: colors.brand, borderWidth: 1 };
    return { box, text: colors.brand, strong: false };
  }
  return {
    box: { backgroundColor: colors.actionFill, borderColor: colors.brand, borderWidth: 1 },
    text: colors.white,
    strong: true,
  };
}

const CHECK = 16;
const DOT = 8;

const styles = StyleSheet.create({
  /** Takes the place of the dot, and no more. */
  check: { marginHorizontal: (DOT - CHECK) / 2 },
  chip: {
    minHeight: 40,
    maxWidth: '100%',
    borderRadius: radius.round,
    paddingHorizontal: 14,
    paddingVertical: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
  },
  compact: { minHeight: 32, borderRadius: radius.round, paddingHorizontal: space.md, gap: 6 },
  fill: { width: '100%' },
  label: { flexShrink: 1, ...type.text },
  compactLabel: { ...type.caption, fontWeight: '700' },
  strong: { fontWeight: '600' },
  grow: { flexGrow: 1 },
});
