import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type RefObject, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { ActivityOrder, ActivityScope, CategoryActivityFilter } from '../../../ledger/activity';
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
import { AmountHeading, DayHeading } from './DayHeading';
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
  readonly order: ActivityOrder;
  readonly scope: ActivityScope;
  readonly selectedTransactionId?: string | undefined;
  readonly onOpenTransaction: (entry: Transaction) => void;
  readonly onOpenDate: (entry: Transaction) => void;
  readonly onCategoryFilterChange: (filter: CategoryActivityFilter | undefined) => void;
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
export function ActivityList(props: ActivityListProps) {
  const { state, activity, header, empty, inPane, order, scope, selectedTransactionId } = props;
  const { key, result, loading } = activity;
  const styles = useStyles();
  const { openCategory, category, presentation } = useActivityEntries(state, scope, props.onCategoryFilterChange);
  const [plansShown, setPlansShown] = useState(false);
  const [paging, setPaging] = useState({ key, limit: PAGE });
  const limit = paging.key === key ? paging.limit : PAGE;
  const { top } = useMobileInsets();
  const paddingBottom = useTabClearance();
  const list = useRef<Scroller>(null);
  useInsetScrollToTop(list);
  useStartAtTop(list, key);
  // The same for all time, or every row would draw again.
  const latest = useLatest(props);
  const open = (entry: Transaction) => latest.current.onOpenTransaction(entry);
  const openDate = (entry: Transaction) => latest.current.onOpenDate(entry);
  const rows = result ? foldActivity(result, plansShown) : NO_ROWS;
  const showMore = () => setPaging({ key, limit: limit + PAGE });

  const drawRow = (row: ActivityRow) => {
    switch (row.kind) {
      case 'upcoming':
        return (
          <PlannedFold count={row.count} net={row.net} open={plansShown} onToggle={() => setPlansShown(!plansShown)} />
        );
      case 'heading':
        if (!row.day) return <AmountHeading order={order} />;
        return <DayHeading day={row.day} net={row.net} planned={row.upcoming === true} />;
      case 'entry':
        return (
          <ActivityEntry
            transaction={row.entry}
            {...category(row.entry)}
            isFirst={row.first}
            isLast={row.last}
            selected={row.entry.id === selectedTransactionId}
            presentation={presentation}
            onOpenTransaction={open}
            onOpenDate={openDate}
            onOpenCategory={openCategory}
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
        inPane ? { paddingTop: top, paddingHorizontal: FRAME } : styles.column,
      ]}
    />
  );
}

/** Something else is asked for, also on another tab: the list begins anew when it is seen. */
function useStartAtTop(list: RefObject<Scroller | null>, key: string): void {
  const focused = useIsFocused();
  const shown = useRef(key);
  useEffect(() => {
    if (!focused || shown.current === key) return;
    shown.current = key;
    list.current?.scrollTo({ y: 0, animated: false });
  }, [list, focused, key]);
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
