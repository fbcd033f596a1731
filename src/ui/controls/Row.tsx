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
import { wordWidth } from '../display/fittedSize';
import { Icon } from '../icons/Icon';
import type { IconName, IconSymbol } from '../icons/iconSymbols';
import { OUTLINE_INSIDE, pressedFill } from '../interaction/pressedFill';
import { readWhenChanged } from '../interaction/readAloud';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useLargeText } from '../layout/useLargeText';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';

export interface RowProps {
  /** Stands in place of an icon: a dial, an initial, an arrow. */
  readonly start?: ReactNode;
  readonly icon?: IconName | undefined;
  readonly iconSymbol?: IconSymbol | undefined;
  readonly iconColor?: ColorValue | undefined;
  /** Its end goes below where the texts need the room. */
  readonly wraps?: boolean | undefined;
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
  start,
  icon,
  iconSymbol,
  iconColor,
  wraps,
  last,
  selected,
  onPress,
  focusRef,
  children,
  ...control
}: RowProps & Omit<PressableProps, 'style' | 'children'>) {
  const colors = useThemeColors();
  const styles = useStyles();
  const look = [
    styles.row,
    wraps && styles.wraps,
    useLargeText() && styles.dense,
    !last && styles.divided,
    selected && styles.selected,
  ];
  const content = (
    <>
      {start}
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
  /** Reads the value aloud when it changes. */
  readonly valueIsNews?: boolean | undefined;
  readonly warning?: string | undefined;
  /** Breaks no word and no amount, in a row that wraps. */
  readonly whole?: boolean;
  readonly color?: ColorValue | undefined;
  /** As the row itself, whose fill asks for darker second lines. */
  readonly selected?: boolean | undefined;
}

/** What a row is called, with what there is to say about it below. */
export function RowText({ label, value, valueIsNews, warning, whole, color, selected }: RowTextProps) {
  const styles = useStyles();
  return (
    <View style={[styles.texts, whole && { minWidth: widestWord(label, value) }]}>
      <Text style={[styles.label, color !== undefined && { color }]}>{label}</Text>
      {value ? (
        <Text {...(valueIsNews && readWhenChanged)} style={[styles.value, selected && styles.onFill]}>
          {value}
        </Text>
      ) : null}
      {warning ? <Text style={[styles.value, styles.warning]}>{warning}</Text> : null}
    </View>
  );
}

/** Whoever names a category with one endless word has it broken all the same. */
const WIDEST = 160;

function widestWord(label: string, value = ''): number {
  return Math.min(WIDEST, Math.max(wordWidth(label, type.strong.fontSize), wordWidth(value, type.caption.fontSize)));
}

interface RowEndProps {
  readonly value: string;
  /** A second line, such as "of €150.00". */
  readonly note?: string | undefined;
  readonly color?: ColorValue | undefined;
}

/** An amount at the end of a row, with what there is to say about it below. Under large letters it stands below them. */
export function RowEnd({ value, note, color }: RowEndProps) {
  const styles = useStyles();
  const large = useLargeText();
  return (
    <View style={[styles.end, large && styles.below]}>
      <Text style={[styles.amount, color !== undefined && { color }]}>{value}</Text>
      {note ? <Text style={[styles.amountNote, !large && styles.narrow]}>{note}</Text> : null}
    </View>
  );
}

/** A round place for a letter at the start of a row. */
export function RowInitial({ name }: { readonly name: string }) {
  const styles = useStyles();
  return (
    <View aria-hidden style={styles.initial}>
      <Text style={styles.letter}>{[...name.trim()][0]?.toLocaleUpperCase()}</Text>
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
      alignContent: 'center',
      gap: space.md,
    },
    wraps: { flexWrap: 'wrap', rowGap: 2 },
    /** Every point counts. */
    dense: { paddingHorizontal: space.md, columnGap: space.sm, rowGap: 0, flexWrap: 'wrap' },
    divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border },
    selected: { backgroundColor: colors.secondaryContainer },
    disabled: { opacity: 0.5 },
    texts: { flex: 1, gap: 2 },
    label: { color: colors.ink, ...type.strong },
    value: { color: colors.muted, ...type.caption },
    onFill: { color: colors.inkSoft },
    warning: { color: colors.warning },
    end: { maxWidth: '50%', marginStart: 'auto', alignItems: 'flex-end', gap: 2 },
    below: { width: '100%', maxWidth: '100%' },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.strong, textAlign: 'end' },
    amountNote: { color: colors.muted, fontVariant: ['tabular-nums'], ...type.caption, textAlign: 'end' },
    /** A sentence leaves the row's name its room. */
    narrow: { maxWidth: 136 },
    initial: {
      width: 40,
      height: 40,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surfaceMuted,
    },
    letter: { color: colors.ink, ...type.strong },
  }),
);
