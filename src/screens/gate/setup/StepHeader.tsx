import { StyleSheet, Text, View } from 'react-native';
import { tr } from '../../../localization/translate';
import { Icon } from '../../../ui/icons/Icon';
import type { IconName } from '../../../ui/icons/iconSymbols';
import { iconSize, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import type { SetupStep } from '../gatePlaces';
import { PageTitle } from '../Page';

const STEPS: readonly SetupStep[] = [0, 1, 2];

interface StepHeaderProps {
  readonly step: SetupStep;
  readonly icon: IconName;
  readonly title: string;
  readonly subtitle: string;
}

/** How far the setup has come, and what it asks for now. */
export function StepHeader({ step, icon, title, subtitle }: StepHeaderProps) {
  const styles = useStyles();
  const colors = useThemeColors();
  const progress = { current: step + 1, total: STEPS.length };
  return (
    <>
      <View style={styles.row}>
        <View style={styles.progress}>
          <Text style={styles.text}>{tr('Step {current} of {total}', undefined, progress)}</Text>
          <View
            accessible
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
        <View aria-hidden style={styles.badge}>
          <Icon name={icon} size={iconSize.header} color={colors.brand} />
        </View>
      </View>
      <PageTitle title={title} subtitle={subtitle} />
    </>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: space.lg },
    progress: { flex: 1, gap: space.sm },
    text: { color: colors.muted, ...type.caption, fontWeight: '600' },
    bar: { flexDirection: 'row', gap: 6 },
    segment: { flex: 1, height: 5, borderRadius: radius.round, backgroundColor: colors.surfaceContainerHigh },
    done: { backgroundColor: colors.actionFill },
    badge: {
      width: 44,
      height: 44,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.brandSoft,
    },
  }),
);
