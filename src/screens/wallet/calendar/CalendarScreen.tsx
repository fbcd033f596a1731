import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { monthOf } from '../../../ledger/dates';
import type { DateKey, Transaction, Wallet } from '../../../ledger/types';
import { formatDate } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { DateStrip } from '../../../ui/dates/DateStrip';
import { useToday } from '../../../ui/dates/useToday';
import { space } from '../../../ui/layout/tokens';
import { useContentLayout } from '../../../ui/layout/useContentLayout';
import { PaneTitle } from '../../../ui/pages/PaneTitle';
import { TabPanes } from '../../../ui/tabs/TabPanes';
import { useTabHeader } from '../../../ui/tabs/useTabHeader';
import { calendarDay, calendarIndicators } from './calendarEntries';
import { DayEntries } from './DayEntries';
import { MonthMoney } from './MonthMoney';

interface CalendarScreenProps {
  /** The active wallet. */
  readonly state: Wallet;
  /** Absent for today, also after midnight. */
  readonly selectedDate: DateKey | undefined;
  readonly onSelectedDateChange: (date: DateKey) => void;
  readonly onOpenTransaction: (entry: Transaction) => void;
  /** The entry whose details are open. */
  readonly selectedTransactionId?: string | undefined;
}

/** The tab that finds entries by their day. */
export function CalendarScreen({ state, selectedDate, onSelectedDateChange, ...entries }: CalendarScreenProps) {
  const today = useToday();
  const date = selectedDate ?? today;
  const [month, setMonth] = useState(monthOf(date));
  const { panes: wide } = useContentLayout();
  useTabHeader({ title: tr('Calendar'), hidden: wide });

  const calendar = (
    <DateStrip
      surface="calendar"
      persistent={wide}
      selectedDate={date}
      onChange={onSelectedDateChange}
      onMonthChange={setMonth}
      indicatorsForDates={(dates) => calendarIndicators(state, dates)}
    />
  );
  return (
    <TabPanes
      firstPane={calendarWidth}
      overview={
        wide ? (
          <View style={styles.pane}>
            <PaneTitle level={1} title={tr('Calendar')} />
            {calendar}
            <MonthMoney entries={state.transactions} month={month} />
          </View>
        ) : undefined
      }
      list={
        <DayEntries
          {...entries}
          state={state}
          date={date}
          day={calendarDay(state, date)}
          inPane={wide}
          top={
            wide ? (
              <PaneTitle level={2} title={formatDate(date, { weekday: 'long', month: 'long', day: 'numeric' })} />
            ) : (
              calendar
            )
          }
        />
      }
    />
  );
}

/** Its days are small: the calendar leaves the entries a little more than half of the room. */
function calendarWidth(panes: number): number {
  return (panes * 0.9) / 1.9;
}

const styles = StyleSheet.create({ pane: { gap: space.md } });
