import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { radius, space, type } from '../../../ui/layout/tokens';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import type { SetupStep } from '../gatePlaces';

const STEPS: readonly SetupStep[] = [0, 1, 2];

/** How far the setup has come. */
export function StepHeader({ step }: { readonly step: SetupStep }) {
  const styles = useStyles();
  const progress = { current: step + 1, total: STEPS.length };
  return (
    <View style={styles.header}>
      <Text style={styles.text}>{tr('Step {current} of {total}', undefined, progress)}</Text>
      <View
        role="progressbar"
        aria-label={tr('Setup progress: {current} of {total}', undefined, progress)}
        aria-valuemin={1}
        aria-valuemax={progress.total}
        aria-valuenow={progress.current}
        style={styles.bar}
      >
        {STEPS.map((segment) => (
          <View key={segment} style={[styles.segment, segment <= step && styles.done]} />
        ))}
      </View>
    </View>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    header: { flexGrow: 1, gap: space.sm },
    text: { color: colors.muted, ...type.caption, fontWeight: '600' },
    bar: { flexDirection: 'row', gap: 6 },
    segment: { flex: 1, height: 5, borderRadius: radius.round, backgroundColor: colors.surfaceContainerHigh },
    done: { backgroundColor: colors.actionFill },
  }),
);
