import { memo, useEffect, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { type MonthKey, monthOf } from '../../ledger/dates';
import type { DateKey } from '../../ledger/types';
import { formatDate } from '../../localization/formattingStore';
import { tr } from '../../localization/translate';
import { usePresentationRevision } from '../display/usePresentationRevision';
import { Icon } from '../icons/Icon';
import { pressedDim } from '../interaction/pressedDim';
import { rowLabel } from '../interaction/rowLabel';
import { webKeyDown } from '../interaction/webKeyDown';
import { iconSize, layout, radius, space, type } from '../layout/tokens';
import { useLatest } from '../layout/useLatest';
import { Segmented } from '../menus/Segmented';
import { closeOnEscape } from '../pages/dialogs/dialogKeys';
import { useThemeColors } from '../theme/appearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { monthCells, stripDays } from './calendarDays';
import type { DayMark } from './DayMarks';
import { DayStrip } from './DayStrip';
import { MonthCalendar } from './MonthCalendar';
import { useToday } from './useToday';

export interface DateStripProps {
  readonly selectedDate: DateKey;
  readonly onChange: (day: DateKey) => void;
  /** Hears which month the calendar shows. */
  readonly onMonthChange?: (month: MonthKey) => void;
  readonly indicatorsForDates?: (days: readonly DateKey[]) => ReadonlyMap<DateKey, readonly DayMark[]>;
  /** A button that opens the calendar, and no strip. */
  readonly compact?: boolean;
  /** Always the calendar, without a header. */
  readonly persistent?: boolean;
  readonly disabled?: boolean;
  /** Names the place of use, which remembers whether it last showed days or a month. */
  readonly surface?: string;
}

type DateView = 'days' | 'month';

const lastViews = new Map<string, DateView>();
const nothingMarked: ReadonlyMap<DateKey, readonly DayMark[]> = new Map();

/** Chooses one day, from a strip of days or a month calendar. Kept as drawn: with its cells it is the largest control of a form. */
export const DateStrip = memo(function DateStrip(props: DateStripProps) {
  const { selectedDate, compact = false, persistent = false, disabled = false, surface, indicatorsForDates } = props;
  const styles = useStripStyles();
  const today = useToday();
  const revision = usePresentationRevision();
  const [view, setView] = useState<DateView>((surface && lastViews.get(surface)) || 'days');
  const [open, setOpen] = useState(false);
  const calendar = useShownMonth(selectedDate, props.onMonthChange);
  const latest = useLatest({ ...props, showMonth: calendar.showMonth });

  const showsCalendar = persistent || (compact ? open : view === 'month');
  const strip = stripDays(selectedDate, today);
  const visible = showsCalendar ? monthCells(calendar.month, 1).filter((day) => day !== undefined) : strip;
  const marks = indicatorsForDates?.(visible) ?? nothingMarked;

  // These two keep their identity, or every draw would draw all the days again.
  const [chooseInStrip] = useState(() => (day: DateKey) => {
    if (!latest.current.disabled) latest.current.onChange(day);
  });
  const [chooseInCalendar] = useState(() => (day: DateKey) => {
    if (latest.current.disabled) return;
    Keyboard.dismiss();
    latest.current.onChange(day);
    latest.current.showMonth(monthOf(day));
    setOpen(false);
  });

  const changeView = (next: DateView) => {
    setView(next);
    if (surface) lastViews.set(surface, next);
    calendar.showMonth(monthOf(selectedDate));
  };
  const toggle = () => {
    setOpen(!open);
    calendar.showMonth(monthOf(selectedDate));
  };

  const days = { selectedDate, today, marks, disabled, revision };
  // Otherwise Escape would close the form around it, and all that was typed there would be gone.
  const keys = compact && open ? webKeyDown(closeOnEscape(toggle)) : undefined;
  return (
    <View {...keys} style={styles.strip}>
      {persistent ? null : compact ? (
        <CompactToggle selectedDate={selectedDate} open={open} disabled={disabled} onPress={toggle} />
      ) : (
        <ViewHeader selectedDate={selectedDate} view={view} disabled={disabled} onView={changeView} />
      )}
      {showsCalendar ? (
        <MonthCalendar
          {...days}
          month={calendar.month}
          pickingMonth={calendar.picking}
          onStep={calendar.setMonth}
          onMonth={calendar.showMonth}
          onPickMonth={calendar.setPicking}
          onChoose={chooseInCalendar}
        />
      ) : compact ? null : (
        <DayStrip {...days} days={strip} onChoose={chooseInStrip} />
      )}
    </View>
  );
});

/** The month that the calendar shows. It follows the selected day. */
function useShownMonth(selectedDate: DateKey, onMonthChange: DateStripProps['onMonthChange']) {
  const [month, setMonth] = useState(monthOf(selectedDate));
  const [picking, setPicking] = useState(false);
  const [followed, setFollowed] = useState(selectedDate);
  const showMonth = (next: MonthKey) => {
    setMonth(next);
    setPicking(false);
  };
  if (followed !== selectedDate) {
    setFollowed(selectedDate);
    showMonth(monthOf(selectedDate));
  }
  useEffect(() => onMonthChange?.(month), [month, onMonthChange]);
  return { month, picking, setPicking, showMonth, setMonth };
}

interface CompactToggleProps {
  readonly selectedDate: DateKey;
  readonly open: boolean;
  readonly disabled: boolean;
  readonly onPress: () => void;
}

function CompactToggle({ selectedDate, open, disabled, onPress }: CompactToggleProps) {
  const colors = useThemeColors();
  const styles = useStripStyles();
  const action = open ? tr('Close calendar') : tr('Choose date');
  return (
    <Pressable
      role="button"
      aria-label={rowLabel(action, longDate(selectedDate))}
      aria-expanded={open}
      disabled={disabled}
      onPress={onPress}
      style={(state) => [styles.toggle, pressedDim(state, disabled)]}
    >
      <Icon name="calendar-outline" size={iconSize.row} color={colors.brand} />
      <Text style={styles.date}>{longDate(selectedDate)}</Text>
      <Text style={styles.action}>{action}</Text>
    </Pressable>
  );
}

interface ViewHeaderProps {
  readonly selectedDate: DateKey;
  readonly view: DateView;
  readonly disabled: boolean;
  readonly onView: (view: DateView) => void;
}

function ViewHeader({ selectedDate, view, disabled, onView }: ViewHeaderProps) {
  const colors = useThemeColors();
  const styles = useStripStyles();
  const options = [
    { value: 'days', label: tr('Days') },
    { value: 'month', label: tr('Month') },
  ] as const;
  return (
    <View style={styles.header}>
      <Icon name="calendar-outline" size={iconSize.row} color={colors.brand} />
      <Text style={styles.date}>{longDate(selectedDate)}</Text>
      <Segmented
        label={tr('Date view')}
        options={options}
        value={view}
        onChange={onView}
        disabled={disabled}
        style={styles.views}
      />
    </View>
  );
}

function longDate(day: DateKey): string {
  return formatDate(day, { year: 'numeric', month: 'long', day: 'numeric' });
}

const useStripStyles = createThemedStyles((colors, outline) =>
  StyleSheet.create({
    strip: { gap: space.sm },
    header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.sm },
    date: { flex: 1, minWidth: 120, color: colors.ink, ...type.body, fontWeight: '600' },
    views: { width: 184, maxWidth: '100%' },
    toggle: {
      minHeight: layout.rowHeight,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      alignContent: 'center',
      gap: space.sm,
      borderRadius: radius.control,
      backgroundColor: colors.surface,
      ...outline,
    },
    action: { color: colors.brand, ...type.strong },
  }),
);
