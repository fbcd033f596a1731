import { type RefObject, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { RING_ROOM } from '../layout/focusRing';
import { useMobileInsets } from '../layout/insets';
import { layout, space } from '../layout/tokens';
import { LongList } from '../lists/LongList';
import type { KeyedRow, LongListProps, Scroller } from '../lists/longListProps';
import { PageTop } from '../pages/PageTop';
import { useTabClearance } from '../pages/tabClearance';
import { createThemedStyles } from '../theme/createThemedStyles';
import { useInsetScrollToTop } from './useInsetScrollToTop';

interface PaneListProps<Row extends KeyedRow>
  extends Omit<LongListProps<Row>, 'ref' | 'style' | 'contentContainerStyle'> {
  readonly ref?: RefObject<Scroller | null>;
  /** Stands in a pane that keeps its own distance from the edges. */
  readonly inPane: boolean;
}

/** The list that a tab consists of. It scrolls to its top when the tab is pressed again. */
export function PaneList<Row extends KeyedRow>({ ref, inPane, header, ...list }: PaneListProps<Row>) {
  const styles = useStyles();
  const { top } = useMobileInsets();
  const paddingBottom = useTabClearance();
  const own = useRef<Scroller>(null);
  const scroller = ref ?? own;
  useInsetScrollToTop(scroller);
  return (
    <LongList
      {...list}
      ref={scroller}
      header={
        <>
          <PageTop />
          {header}
        </>
      }
      style={[styles.list, inPane && styles.beyondPane]}
      contentContainerStyle={[
        styles.content,
        { paddingBottom },
        inPane ? { paddingTop: top, paddingHorizontal: RING_ROOM } : styles.column,
      ]}
    />
  );
}

const useStyles = createThemedStyles((colors, _outline, sidePadding) =>
  StyleSheet.create({
    list: { flex: 1, backgroundColor: colors.background },
    beyondPane: { marginHorizontal: -RING_ROOM },
    content: { width: '100%', maxWidth: layout.contentWidth, alignSelf: 'center' },
    column: { paddingTop: space.sm, ...sidePadding },
  }),
);
