import type { ReactNode, Ref } from 'react';
import {
  type ColorValue,
  type HostInstance,
  Pressable,
  type PressableProps,
  StyleSheet,
  Text,
  View,
  type ViewProps,
} from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName, IconSymbol } from '../icons/iconSymbols';
import { OUTLINE_INSIDE, pressedFill } from '../interaction/pressedFill';
import { iconSize, layout, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

export interface RowProps {
  readonly icon?: IconName | undefined;
  readonly iconSymbol?: IconSymbol | undefined;
  readonly iconColor?: ColorValue | undefined;
  /** The last row of a card has no line below. */
  readonly last?: boolean | undefined;
  /** Its page is open, or it is the chosen one. */
  readonly selected?: boolean | undefined;
  readonly onPress?: (() => void) | undefined;
  readonly disabled?: boolean | undefined;
  readonly focusRef?: Ref<HostInstance> | undefined;
  readonly children: ReactNode;
}

/** One row of a card. It answers a finger and the pointer where it can be pressed. */
export function Row({
  icon,
  iconSymbol,
  iconColor,
  last,
  selected,
  onPress,
  focusRef,
  children,
  ...control
}: RowProps & Omit<PressableProps, 'style' | 'children'>) {
  const colors = useThemeColors();
  const styles = useStyles();
  const look = [styles.row, useLargeText() && styles.dense, !last && styles.divided, selected && styles.selected];
  const content = (
    <>
      {icon ? (
        <Icon
          name={icon}
          {...(iconSymbol && { symbol: iconSymbol })}
          size={iconSize.row}
          color={iconColor ?? colors.brand}
        />
      ) : null}
      {children}
    </>
  );
  if (!onPress) {
    return (
      <View {...(control as ViewProps)} style={look}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      {...control}
      ref={focusRef}
      onPress={onPress}
      style={(state) => [
        look,
        OUTLINE_INSIDE,
        !selected && pressedFill(state, colors),
        control.disabled && styles.disabled,
      ]}
    >
      {content}
    </Pressable>
  );
}

interface RowTextProps {
  readonly label: string;
  /** Second lines. */
  readonly value?: string | undefined;
  readonly warning?: string | undefined;
  readonly color?: ColorValue | undefined;
  /** As the row itself, whose fill asks for darker second lines. */
  readonly selected?: boolean | undefined;
}

/** What a row is called, with what there is to say about it below. */
export function RowText({ label, value, warning, color, selected }: RowTextProps) {
  const styles = useStyles();
  return (
    <View style={styles.texts}>
      <Text style={[styles.label, color !== undefined && { color }]}>{label}</Text>
      {value ? <Text style={[styles.value, selected && styles.onFill]}>{value}</Text> : null}
      {warning ? <Text style={[styles.value, styles.warning]}>{warning}</Text> : null}
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: {
      minHeight: layout.rowHeight,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    /** Every point counts. */
    dense: { paddingHorizontal: space.md, gap: space.sm },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    selected: { backgroundColor: colors.secondaryContainer },
    disabled: { opacity: 0.5 },
    texts: { flex: 1, gap: 2 },
    label: { color: colors.ink, ...type.strong },
    value: { color: colors.muted, ...type.caption },
    onFill: { color: colors.inkSoft },
    warning: { color: colors.warning },
  }),
);
