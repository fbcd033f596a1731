import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, type RefObject, useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import type { ActivityOrder, ActivityScope, CategoryActivityFilter } from '../../../ledger/activity/activity';
import type { ActivityRow, ActivityRows } from '../../../ledger/activity/activityTypes';
import { foldActivity } from '../../../ledger/activity/queryActivity';
import type { Transaction, Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { space } from '../../../ui/layout/tokens';
import { useLatest } from '../../../ui/layout/useLatest';
import type { Scroller } from '../../../ui/lists/longListProps';
import { MovingView } from '../../../ui/motion/MovingView';
import { PaneList } from '../../../ui/tabs/PaneList';
import { useThemeColors } from '../../../ui/theme/appearance';
import { ActivityEntry } from '../../rows/ActivityEntry';
import { useActivityEntries } from '../../rows/useActivityEntries';
import { AmountHeading, DayHeading } from './DayHeading';
import { LoadMore } from './LoadMore';
import { PlannedFold } from './PlannedFold';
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
  const { openCategory, category, presentation } = useActivityEntries(state, scope, props.onCategoryFilterChange);
  const [plansShown, setPlansShown] = useState(false);
  const [paging, setPaging] = useState({ key, limit: PAGE });
  const limit = paging.key === key ? paging.limit : PAGE;
  const list = useRef<Scroller>(null);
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
            compact={order === 'newest' || order === 'oldest'}
            onOpenTransaction={open}
            onOpenDate={openDate}
            onOpenCategory={openCategory}
          />
        );
    }
  };

  return (
    <PaneList
      ref={list}
      inPane={inPane}
      rows={rows}
      limit={limit}
      drawRow={drawRow}
      header={header}
      empty={result ? empty : loading ? <Loading /> : undefined}
      footer={limit < rows.rowCount ? <LoadMore onPress={showMore} /> : undefined}
      onEndReached={() => !loading && limit < rows.rowCount && showMore()}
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

/** Fades in, so that it is not seen when the rows come at once. They take its place, so it is gone with them. */
const motion = { enterMs: 180, leaveMs: 0, rise: 0 };

function Loading() {
  return (
    <MovingView motion={motion} style={{ padding: space.section }}>
      <ActivityIndicator color={useThemeColors().brand} aria-label={tr('Loading activity')} />
    </MovingView>
  );
}
