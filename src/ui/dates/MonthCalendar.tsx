import { Pressable, StyleSheet, Text, View } from 'react-native';
import { firstDayOf, type MonthKey, monthOf } from '../../ledger/dates';
import { formatDate } from '../../localization/formattingStore';
import { firstDayOfWeek } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { IconButton } from '../controls/IconButton';
import { Icon } from '../icons/Icon';
import { inReadingDirection } from '../icons/inReadingDirection';
import { pressedDim } from '../interaction/pressedDim';
import { readWhenChanged } from '../interaction/readAloud';
import { webKeyDown } from '../interaction/webKeyDown';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { headingDays, monthCells, stepMonth } from './calendarDays';
import { type DaysProps, noMarks } from './DayStrip';
import { gridKeys } from './gridKeys';
import { MonthDay, useDayStyles } from './MonthDay';
import { MonthPicker } from './MonthPicker';

interface MonthCalendarProps extends DaysProps {
  readonly month: MonthKey;
  readonly pickingMonth: boolean;
  /** A step leaves the choice of months open, ... */
  readonly onStep: (month: MonthKey) => void;
  /** ... a chosen month closes it. */
  readonly onMonth: (month: MonthKey) => void;
  readonly onPickMonth: (picking: boolean) => void;
}

/** A month as a grid of days, with a way to other months. */
export function MonthCalendar(props: MonthCalendarProps) {
  const { month, pickingMonth, onStep, onMonth, onPickMonth, today, disabled } = props;
  const step = { byYear: pickingMonth, month, disabled, onStep };
  const styles = useCalendarStyles();
  return (
    <View style={styles.card}>
      <View style={styles.navigation}>
        <MonthTitle
          month={month}
          picking={pickingMonth}
          disabled={disabled}
          onPress={() => onPickMonth(!pickingMonth)}
        />
        {props.selectedDate !== today || month !== monthOf(today) ? (
          <Pressable
            role="button"
            disabled={disabled}
            onPress={() => props.onChoose(today)}
            style={(state) => [styles.today, pressedDim(state, disabled)]}
          >
            <Text style={styles.todayText}>{tr('Today')}</Text>
          </Pressable>
        ) : null}
        <StepButton direction={-1} {...step} />
        <StepButton direction={1} {...step} />
      </View>
      {pickingMonth ? (
        <MonthPicker month={month} today={today} disabled={disabled} onChoose={onMonth} />
      ) : (
        <MonthGrid {...props} />
      )}
    </View>
  );
}

interface MonthTitleProps {
  readonly month: MonthKey;
  readonly picking: boolean;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

function MonthTitle({ month, picking, disabled, onPress }: MonthTitleProps) {
  const colors = useThemeColors();
  const styles = useCalendarStyles();
  const title = formatDate(firstDayOf(month), { month: 'long', year: 'numeric' });
  return (
    <Pressable
      role="button"
      aria-label={`${title}, ${picking ? tr('Show days') : tr('Choose month and year')}`}
      aria-expanded={picking}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [styles.title, pressedDim(state)]}
    >
      <Text {...readWhenChanged} style={[styles.titleText, picking && { color: colors.brand }]}>
        {title}
      </Text>
      <Icon
        name={picking ? 'chevron-down' : inReadingDirection('chevron-forward')}
        size={iconSize.row}
        color={colors.brand}
      />
    </Pressable>
  );
}

interface StepButtonProps {
  readonly direction: -1 | 1;
  readonly byYear: boolean;
  readonly month: MonthKey;
  readonly disabled: boolean;
  readonly onStep: (month: MonthKey) => void;
}

function StepButton({ direction, byYear, month, disabled, onStep }: StepButtonProps) {
  const colors = useThemeColors();
  const forward = direction > 0;
  const next = stepMonth(month, byYear ? direction * 12 : direction);
  const yearLabel = forward ? tr('Next year') : tr('Previous year');
  const monthLabel = forward ? tr('Next month') : tr('Previous month');
  return (
    <IconButton
      name={inReadingDirection(forward ? 'chevron-forward' : 'chevron-back')}
      color={colors.brand}
      accessibilityLabel={byYear ? yearLabel : monthLabel}
      disabled={disabled}
      onPress={() => next && onStep(next)}
    />
  );
}

function MonthGrid({ month, selectedDate, today, marks, ...cell }: MonthCalendarProps) {
  const styles = useCalendarStyles();
  const dayStyles = useDayStyles();
  const firstWeekday = firstDayOfWeek();
  const { disabled, onChoose, revision } = cell;
  const tabStop = monthOf(selectedDate) === month ? selectedDate : firstDayOf(month);
  return (
    <>
      <View style={styles.grid} aria-hidden>
        {headingDays(firstWeekday).map((day) => (
          <Text key={day} numberOfLines={1} style={styles.heading}>
            {formatDate(day, { weekday: 'short' })}
          </Text>
        ))}
      </View>
      <View role="group" aria-label={tr('Choose date')} {...webKeyDown(gridKeys)} style={styles.grid}>
        {monthCells(month, firstWeekday).map((day, position) =>
          day ? (
            <MonthDay
              key={day}
              day={day}
              selected={day === selectedDate}
              tabStop={day === tabStop}
              today={day === today}
              marks={marks.get(day) ?? noMarks}
              disabled={disabled}
              onChoose={onChoose}
              revision={revision}
            />
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: a blank is nothing but its place
            <View key={position} style={dayStyles.cell} />
          ),
        )}
      </View>
    </>
  );
}

const useCalendarStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    card: { borderRadius: radius.card, padding: space.sm, backgroundColor: colors.surface, ...outline },
    navigation: { flexDirection: 'row', alignItems: 'center' },
    title: {
      flex: 1,
      minHeight: layout.controlHeight,
      paddingHorizontal: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.xs,
    },
    titleText: { flexShrink: 1, color: colors.ink, ...type.heading },
    today: { minHeight: layout.controlHeight, justifyContent: 'center', paddingHorizontal: space.sm },
    todayText: { color: colors.brand, ...type.strong },
    grid: { flexDirection: 'row', flexWrap: 'wrap' },
    heading: {
      width: `${100 / 7}%`,
      paddingVertical: space.xs,
      color: colors.muted,
      fontSize: 12,
      textAlign: 'center',
    },
  }),
);
