import { type ReactElement, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { Transaction, Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { useMobileInsets } from '../../../ui/layout/insets';
import { layout, space } from '../../../ui/layout/tokens';
import { useLatest } from '../../../ui/layout/useLatest';
import { LongList } from '../../../ui/lists/LongList';
import type { Scroller } from '../../../ui/lists/longListProps';
import { MotionItem } from '../../../ui/motion/MotionItem';
import { useTabClearance } from '../../../ui/pages/tabClearance';
import { useInsetScrollToTop } from '../../../ui/tabs/useInsetScrollToTop';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { ActivityEntry } from '../rows/ActivityEntry';
import { useActivityEntries } from '../rows/useActivityEntries';
import type { ActivityRow, ActivityRows } from './activityTypes';
import { DayHeading } from './DayHeading';
import { LoadMore } from './LoadMore';
import { PlannedFold } from './PlannedFold';
import { foldActivity } from './queryActivity';
import type { Activity } from './useActivity';

interface ActivityListProps {
  readonly state: Wallet;
  readonly activity: Activity;
  /** Scrolls with the list, above it. */
  readonly header: ReactElement;
  /** Stands in for a list without rows. */
  readonly empty: ReactElement;
  /** Stands in a pane that keeps its own distance from the edges. */
  readonly inPane: boolean;
  readonly selectedTransactionId?: string | undefined;
  readonly onOpenTransaction?: ((entry: Transaction) => void) | undefined;
}

const PAGE = 100;
/** Room for the frame around what has the focus, which a list cuts off at its edges. */
const FRAME = space.sm;
const NO_ROWS: ActivityRows = {
  rowCount: 0,
  getRow: () => {
    throw new Error('An empty list has no rows');
  },
};

/** The rows of an activity query. Only those near the visible part are drawn. */
export function ActivityList({
  state,
  activity,
  header,
  empty,
  inPane,
  selectedTransactionId,
  onOpenTransaction,
}: ActivityListProps) {
  const styles = useStyles();
  const { category, presentation } = useActivityEntries(state);
  const [plansShown, setPlansShown] = useState(false);
  const [limit, setLimit] = useState(PAGE);
  const { top } = useMobileInsets();
  const paddingBottom = useTabClearance();
  const list = useRef<Scroller>(null);
  useInsetScrollToTop(list);
  const latestOpen = useLatest(onOpenTransaction);
  const open = (entry: Transaction) => latestOpen.current?.(entry); // the same for all time, or every row would draw again
  const opens = onOpenTransaction !== undefined;
  const { result, loading } = activity;
  const rows = result ? foldActivity(result, plansShown) : NO_ROWS;
  const showMore = () => setLimit(limit + PAGE);

  const drawRow = (row: ActivityRow) => {
    switch (row.kind) {
      case 'upcoming':
        return (
          <PlannedFold count={row.count} net={row.net} open={plansShown} onToggle={() => setPlansShown(!plansShown)} />
        );
      case 'heading':
        return row.day ? <DayHeading day={row.day} net={row.net} planned={row.upcoming === true} /> : null;
      case 'entry':
        return (
          <ActivityEntry
            transaction={row.entry}
            {...category(row.entry)}
            isFirst={row.first}
            isLast={row.last}
            selected={row.entry.id === selectedTransactionId}
            presentation={presentation}
            onOpenTransaction={opens ? open : undefined}
          />
        );
    }
  };

  return (
    <LongList
      ref={list}
      rows={rows}
      limit={limit}
      drawRow={drawRow}
      header={header}
      empty={result ? empty : loading ? <Loading /> : undefined}
      footer={limit < rows.rowCount ? <LoadMore onPress={showMore} /> : undefined}
      onEndReached={() => !loading && limit < rows.rowCount && showMore()}
      style={[styles.list, inPane && styles.beyondPane]}
      contentContainerStyle={[
        styles.content,
        { paddingBottom },
        inPane ? { paddingTop: top + space.section, paddingHorizontal: FRAME } : styles.column,
      ]}
    />
  );
}

/** Fades in, so that it is not seen when the rows come at once. */
function Loading() {
  return (
    <MotionItem style={{ padding: space.section }}>
      <ActivityIndicator color={useThemeColors().brand} aria-label={tr('Loading activity')} />
    </MotionItem>
  );
}

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    list: { flex: 1, backgroundColor: colors.background },
    beyondPane: { marginHorizontal: -FRAME },
    content: { width: '100%', maxWidth: layout.contentWidth, alignSelf: 'center' },
    column: { paddingTop: space.sm, ...sidePadding },
  }),
);
