import { useNavigationState, useRoute } from '@react-navigation/native';
import { type ReactNode, useContext } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { coveredEdges } from '../../../ui/layout/coveredEdges';
import { TabShownContext } from '../../../ui/layout/screenArea';
import { space } from '../../../ui/layout/tokens';
import { TabOverlayHeight } from '../../../ui/pages/tabClearance';

/** One tab's page. A browser keeps the others in the document, so they are put out of reach there. */
export function TabScene({ title, children }: { readonly title: string; readonly children: ReactNode }) {
  const { key } = useRoute();
  const deck = useContext(TabOverlayHeight);
  const shown = useNavigationState(({ routes, index }) => routes[index]?.key === key);
  const scene = <TabShownContext value={shown}>{children}</TabShownContext>;
  if (Platform.OS !== 'web') return scene;
  const outOfReach = { inert: true, style: [styles.fill, { visibility: 'hidden' }] } as ViewProps;
  return (
    <View role="main" style={styles.fill} {...(!shown && outOfReach)}>
      <View
        role="tabpanel"
        aria-label={title}
        style={[styles.fill, coveredEdges({ foot: deck && deck + space.section })]}
      >
        {scene}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
