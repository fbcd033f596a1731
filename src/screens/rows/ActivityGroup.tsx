import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius } from '../../ui/layout/tokens';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';

interface ActivityGroupProps {
  readonly children: ReactNode;
  readonly first?: boolean;
  readonly last?: boolean;
}

/** One row's share of a card: a run of them, with `first` and `last` at its ends, looks like a single one. */
export function ActivityGroup({ children, first = true, last = true }: ActivityGroupProps) {
  const styles = useStyles();
  const edges = [first && styles.top, last && styles.bottom];
  return (
    <View style={[styles.card, edges]}>
      {children}
      <View style={[styles.outline, edges, first && styles.topEdge, last && styles.bottomEdge]} />
    </View>
  );
}

const useStyles = createThemedStyles((colors, { borderWidth }) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface, overflow: 'hidden' },
    top: { borderTopStartRadius: radius.run, borderTopEndRadius: radius.run },
    bottom: { borderBottomStartRadius: radius.run, borderBottomEndRadius: radius.run },
    outline: {
      ...StyleSheet.absoluteFill,
      borderColor: colors.cardBorder,
      borderStartWidth: borderWidth,
      borderEndWidth: borderWidth,
      pointerEvents: 'none',
    },
    topEdge: { borderTopWidth: borderWidth },
    bottomEdge: { borderBottomWidth: borderWidth },
  }),
);
