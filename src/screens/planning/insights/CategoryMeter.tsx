import { useState } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, Text, View, type ViewProps } from 'react-native';
import type { MeterEntry } from '../../../ledger/spending/meters';
import type { Minor } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { isRtl } from '../../../localization/presentation';
import { tr } from '../../../localization/translate';
import { useHeldPage } from '../../../ui/charts/heldPage';
import { UnseenText } from '../../../ui/display/UnseenText';
import { type ArrowStep, arrowStep } from '../../../ui/interaction/arrowKeys';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { spoken } from '../../../ui/interaction/spoken';
import { announceInPassing, useAccessibilityAnnouncement } from '../../../ui/interaction/useAccessibilityAnnouncement';
import { webKeyDown } from '../../../ui/interaction/webKeyDown';
import { space, type } from '../../../ui/layout/tokens';
import { useLargeText } from '../../../ui/layout/useLargeText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { dayText } from './dayTexts';
import { METER_TICKS, MeterLine } from './MeterLine';
import { percentText, type ToneText } from './spendingWords';
import { useMeterReading } from './useMeterReading';

interface CategoryMeterProps {
  readonly label: string;
  readonly color: string;
  readonly amount: Minor;
  /** Of all spending, from 0 to 1. */
  readonly share: number;
  /** Compared with the month before, where there is something to compare. */
  readonly change: ToneText | undefined;
  /** What the meter is made of, the earliest first. */
  readonly entriesOf: () => readonly MeterEntry[];
  readonly onOpen: () => void;
}

const HOLD_MS = 220;
/** How far a finger may stray from the row that it reads. */
const STRAY = 400;

/**
 * A category's share of the spending. A press opens its entries. A finger that rests on it and then slides, or the arrow
 * keys, step through them.
 */
export function CategoryMeter({ label, color, amount, share, change, entriesOf, onOpen }: CategoryMeterProps) {
  const styles = useStyles();
  const largeText = useLargeText();
  const [width, setWidth] = useState(1);
  const filled = share > 0 ? Math.max(1, Math.round(share * METER_TICKS)) : 0;
  const { entry, slice, readAt, step, rest } = useMeterReading(entriesOf, filled);
  const { ref, hold } = useHeldPage();
  const percent = percentText(Math.round(share * 100));
  const read = ({ nativeEvent: { locationX } }: GestureResponderEvent) =>
    readAt((isRtl() ? width - locationX : locationX) / width);
  const leave = () => {
    hold(false);
    rest();
  };
  return (
    <Pressable
      ref={ref}
      role="button"
      aria-label={rowLabel(label, formatCurrency(amount), percent, change?.text)}
      accessibilityHint={tr('Shows this category’s entries in Wallet')}
      accessibilityActions={[
        { name: 'activate' },
        { name: 'next', label: tr('Next entry') },
        { name: 'previous', label: tr('Previous entry') },
      ]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) => {
        if (actionName === 'activate') onOpen();
        else step(actionName === 'next' ? 1 : -1);
      }}
      {...steppedByKeys(step, leave)}
      onLayout={({ nativeEvent }) => setWidth(Math.max(1, nativeEvent.layout.width))}
      delayLongPress={HOLD_MS}
      pressRetentionOffset={STRAY}
      cancelable={!entry}
      onPress={onOpen}
      onLongPress={(event) => {
        hold(true);
        read(event);
      }}
      onPressMove={(event) => {
        if (entry) read(event);
      }}
      onPressOut={leave}
      style={(state) => [styles.meter, !entry && pressedDim(state)]}
    >
      {entry ? (
        <EntryHead entry={entry} label={label} />
      ) : (
        <View style={styles.head}>
          <Text numberOfLines={1} style={[styles.label, largeText && styles.ownLine]}>
            {label}
          </Text>
          <UnseenText text={change ? `, ${percent}, ` : ', '} />
          <Text style={styles.amount}>{formatCurrency(amount)}</Text>
          <Note {...(change ?? { text: percent, tone: 'muted' })} />
        </View>
      )}
      <MeterLine filled={filled} color={color} slice={slice} />
    </Pressable>
  );
}

function steppedByKeys(step: (by: ArrowStep) => void, leave: () => void): ViewProps {
  return webKeyDown({
    onBlur: leave,
    onKeyDownCapture: (event: KeyboardEvent) => {
      const scrolls = event.key === 'ArrowUp' || event.key === 'ArrowDown';
      const by = scrolls ? undefined : arrowStep(event.key);
      if (by === undefined) return;
      event.preventDefault();
      step(by);
    },
  });
}

/** One entry in place of its category. */
function EntryHead({ entry, label }: { readonly entry: MeterEntry; readonly label: string }) {
  const styles = useStyles();
  const largeText = useLargeText();
  const title = entry.title || label;
  const amount = formatCurrency(entry.amount);
  const day = dayText(entry.date);
  useAccessibilityAnnouncement(spoken(title, day, amount), announceInPassing);
  return (
    <View aria-live="polite" style={styles.head}>
      <Text numberOfLines={1} style={[styles.label, largeText && styles.ownLine]}>
        {title}
      </Text>
      <Text style={styles.amount}>{amount}</Text>
      <Note text={day} tone="muted" />
    </View>
  );
}

function Note({ text, tone }: ToneText) {
  const styles = useStyles();
  const colors = useThemeColors();
  return <Text style={[styles.note, { color: colors[tone] }]}>{text}</Text>;
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    /** A phone says where a finger is on the view that it touches, so nothing inside is one. */
    meter: { gap: space.sm, paddingVertical: space.sm, pointerEvents: 'box-only' },
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.md },
    label: { flexGrow: 1, flexShrink: 1, flexBasis: 0, color: colors.ink, ...type.strong },
    ownLine: { flexBasis: '100%' },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.strong, textAlign: 'end' },
    note: { minWidth: 44, fontVariant: ['tabular-nums'], ...type.caption, textAlign: 'end' },
  }),
);
