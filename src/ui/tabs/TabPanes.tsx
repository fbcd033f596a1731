import { type ReactElement, useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isRtl } from '../../localization/presentation';
import { RING_ROOM } from '../layout/focusRing';
import { ContentWidthContext } from '../layout/screenArea';
import { layout } from '../layout/tokens';
import { useContentLayout } from '../layout/useContentLayout';
import { useFoldSplit } from '../layout/useFoldSplit';
import { useTabClearance } from '../pages/tabClearance';
import { createThemedStyles } from '../theme/createThemedStyles';

interface TabPanesProps {
  /** Absent where there is room for one pane only. */
  readonly overview: ReactElement | undefined;
  readonly list: ReactElement;
  /** How wide the overview is where both panes together are that wide. */
  readonly firstPane?: (panes: number) => number;
}

const EDGE = 28;
const GAP = 28;

/**
 * On a wide screen, an overview stands still beside the list of a tab. The list stays the same one, scrolled to
 * where it was, when the room for the overview comes and goes.
 */
export function TabPanes({ overview, list, firstPane = overviewWidth }: TabPanesProps) {
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const clearance = useTabClearance();
  const fold = useFoldSplit(isRtl());
  const contentWidth = useContext(ContentWidthContext);
  const paddings = overview && { paddingLeft: EDGE + insets.left, paddingRight: EDGE + insets.right };
  const width = Math.min(useContentLayout().width, layout.workspaceWidth) - 2 * EDGE - insets.left - insets.right;
  const { first, gap } = fold.split ?? {
    first: Math.round(firstPane(width - GAP)),
    gap: GAP,
  };
  return (
    <View style={styles.page}>
      <View style={[styles.frame, paddings]}>
        <View ref={fold.ref} onLayout={fold.onLayout} style={[styles.panes, { gap }]}>
          {overview ? (
            <ContentWidthContext value={first}>
              <ScrollView
                style={[styles.overview, { width: first + 2 * RING_ROOM }]}
                contentContainerStyle={{ padding: RING_ROOM, paddingTop: insets.top, paddingBottom: clearance }}
              >
                {overview}
              </ScrollView>
            </ContentWidthContext>
          ) : null}
          <ContentWidthContext value={overview ? Math.max(0, width - first - gap) : contentWidth}>
            {list}
          </ContentWidthContext>
        </View>
      </View>
    </View>
  );
}

function overviewWidth(panes: number): number {
  return Math.min(440, Math.max(320, panes * 0.42));
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: colors.background },
    frame: { flex: 1, width: '100%', maxWidth: layout.workspaceWidth, alignSelf: 'center' },
    panes: { flex: 1, flexDirection: 'row' },
    overview: { flexGrow: 0, marginHorizontal: -RING_ROOM },
  }),
);
