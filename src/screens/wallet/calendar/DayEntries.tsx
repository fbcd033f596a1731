import { type ReactElement, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { DateKey, Transaction, Wallet } from '../../../ledger/types';
import { formatUiNumber } from '../../../localization/formatDates';
import { text, tr } from '../../../localization/translate';
import { usePresentationRevision } from '../../../ui/display/usePresentationRevision';
import { EmptyState } from '../../../ui/feedback/EmptyState';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { heading } from '../../../ui/interaction/heading';
import { layout, space, type } from '../../../ui/layout/tokens';
import type { KeyedRow } from '../../../ui/lists/longListProps';
import { MotionItem } from '../../../ui/motion/MotionItem';
import { PaneList } from '../../../ui/tabs/PaneList';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { ActivityEntry } from '../../rows/ActivityEntry';
import { entryCategory } from '../../rows/entryCategory';
import { MoneyPair } from '../overview/MoneyPair';
import type { CalendarDay } from './calendarEntries';

interface DayEntriesProps {
  readonly state: Wallet;
  readonly date: DateKey;
  readonly day: CalendarDay;
  /** Scrolls with the entries, above them. */
  readonly top: ReactElement;
  readonly inPane: boolean;
  readonly selectedTransactionId?: string | undefined;
  readonly onOpenTransaction: (entry: Transaction) => void;
}

interface DayRow extends KeyedRow {
  readonly entry: Transaction;
  readonly position: number;
}

/** What one day brought and took. */
export function DayEntries({ state, date, day, top, inPane, ...open }: DayEntriesProps) {
  const shared = useSharedStyles();
  const styles = useStyles();
  const { entries, income, expense, forecastFailed } = day;
  const isArrival = useArrivals(date, entries);
  const presentation = usePresentationRevision();

  const drawRow = ({ entry, position }: DayRow) => {
    const row = (
      <ActivityEntry
        transaction={entry}
        {...entryCategory(state, entry)}
        isFirst={position === 0}
        isLast={position === entries.length - 1}
        selected={entry.id === open.selectedTransactionId}
        presentation={presentation}
        onOpenTransaction={open.onOpenTransaction}
      />
    );
    return isArrival(entry) ? <MotionItem>{row}</MotionItem> : row;
  };
  return (
    <PaneList
      key={useDayList(date, inPane)}
      inPane={inPane}
      rows={{
        rowCount: entries.length,
        getRow(position) {
          const entry = entries[position] as Transaction;
          return { key: entry.id, entry, position };
        },
      }}
      limit={entries.length}
      drawRow={drawRow}
      onEndReached={() => undefined}
      header={
        <View style={styles.header}>
          <ErrorText message={forecastFailed ? FORECAST_FAILED : ''} />
          {top}
          <View style={[shared.card, styles.money]}>
            <MoneyPair incoming={{ label: tr('In'), value: income }} outgoing={{ label: tr('Out'), value: expense }} />
          </View>
          <View style={styles.titles}>
            <Text {...heading(2)} style={styles.title}>
              {tr('What happened')}
            </Text>
            <Text style={shared.explanation}>
              {tr('Total: {count}', undefined, { count: formatUiNumber(entries.length) })}
            </Text>
          </View>
        </View>
      }
      empty={<EmptyState icon="calendar-outline" text={text('No transactions logged for this day.')} />}
    />
  );
}

const FORECAST_FAILED = text(
  'Scheduled previews are unavailable. Your recorded entries are still shown. Review your recurring schedules.',
);

/** Tells which entries have come since the day was chosen: only those fade in. */
function useArrivals(date: DateKey, entries: readonly Transaction[]): (entry: Transaction) => boolean {
  const [chosen, setChosen] = useState({ date, entries });
  if (chosen.date !== date) setChosen({ date, entries });
  const known = new Set(chosen.entries.map(({ id }) => id));
  return ({ id }) => !known.has(id);
}

/**
 * In a pane every day is a list of its own and starts at its top. Below the calendar, what a finger has just pressed must
 * not move away. A window that changes keeps the list.
 */
function useDayList(date: DateKey, inPane: boolean): number {
  const [list, setList] = useState({ date, key: 0 });
  if (list.date !== date) setList({ date, key: inPane ? list.key + 1 : list.key });
  return list.key;
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    header: { gap: space.md },
    money: { padding: layout.cardInset },
    titles: {
      flexDirection: 'row',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      gap: space.md,
      marginTop: space.sm,
      marginBottom: space.md,
    },
    title: { color: colors.ink, ...type.block },
  }),
);
