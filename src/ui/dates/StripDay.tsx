import { memo } from 'react';
import { type LayoutRectangle, Platform, Pressable, type PressableProps, StyleSheet, Text, View } from 'react-native';
import { addCalendarDays } from '../../ledger/dates';
import type { DateKey } from '../../ledger/types';
import { formatUiNumber } from '../../localization/formatDates';
import { formatDate } from '../../localization/formattingStore';
import { tr } from '../../localization/translate';
import { optionKeys } from '../interaction/optionKeys';
import { pressedDim } from '../interaction/pressedDim';
import { radius, space, type } from '../layout/tokens';
import { createThemedStyles } from '../theme/createThemedStyles';
import { DayMarks } from './DayMarks';
import type { DayProps } from './MonthDay';

const WIDTH = 62;

interface StripDayProps extends DayProps {
  readonly fontScale: number;
  readonly onFrame: (day: DateKey, frame: LayoutRectangle) => void;
}

/** One day of the strip. Kept as drawn, since choosing a day changes two cards of sixty-one. */
export const StripDay = memo(function StripDay(props: StripDayProps) {
  const { day, selected, today, marks, disabled, onChoose, fontScale, onFrame } = props;
  const styles = useStripDayStyles();
  const ink = selected && styles.selectedText;
  return (
    <Pressable
      aria-label={formatDate(day, { year: 'numeric', month: 'long', day: 'numeric' })}
      {...(Platform.OS === 'web' ? radioProps(props) : { role: 'button', 'aria-selected': selected })}
      disabled={disabled}
      onPress={() => onChoose(day)}
      onLayout={(event) => onFrame(day, event.nativeEvent.layout)}
      style={({ pressed }) => [
        styles.card,
        { minWidth: cardWidth(fontScale) },
        selected && styles.selected,
        pressedDim({ pressed }),
      ]}
    >
      <Text style={[styles.small, ink]}>{today ? tr('Today') : formatDate(day, { weekday: 'short' })}</Text>
      <Text style={[styles.number, ink]}>{formatUiNumber(Number(day.slice(8)))}</Text>
      <Text style={[styles.small, ink]}>{formatDate(day, { month: 'short' })}</Text>
      {selected && marks.length === 0 ? <View style={styles.dot} /> : <DayMarks marks={marks} selected={selected} />}
    </Pressable>
  );
});

/** In a browser the strip is one stop of the Tab key, not sixty-one, and the arrow keys go from day to day. */
function radioProps({ day, selected, onChoose }: StripDayProps): PressableProps {
  const keys = optionKeys(selected, (step) => {
    if (typeof step === 'number') onChoose(addCalendarDays(day, step));
  });
  return { role: 'radio', 'aria-checked': selected, ...keys };
}

function cardWidth(fontScale: number): number {
  return fontScale >= 1.4 ? WIDTH * Math.min(fontScale, 2) : WIDTH;
}

const useStripDayStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      paddingVertical: space.sm,
      paddingHorizontal: space.sm,
      gap: 2,
      borderRadius: radius.control,
      borderWidth: 1,
      borderColor: colors.cardBorder,
      backgroundColor: colors.surface,
    },
    selected: { backgroundColor: colors.actionFill, borderColor: colors.primary },
    small: { color: colors.muted, ...type.caption },
    number: { color: colors.ink, ...type.title, fontVariant: ['tabular-nums'] },
    selectedText: { color: colors.white },
    dot: { width: 4, height: 4, margin: 2, borderRadius: radius.round, backgroundColor: colors.white },
  }),
);
