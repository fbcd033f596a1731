import { useState } from 'react';
import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import type { Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { IconButton } from '../../../ui/controls/IconButton';
import { TextButton } from '../../../ui/controls/TextButton';
import { heading } from '../../../ui/interaction/heading';
import { layout, space, type } from '../../../ui/layout/tokens';
import { isReducedMotion } from '../../../ui/motion/reducedMotion';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { CurrentTask, QuickStartTask } from './QuickStartTask';
import { type QuickStartStep, setupTasks } from './quickStart';

interface QuickStartProps {
  readonly state: Wallet;
  readonly current: QuickStartStep;
  readonly onOpen: (step: QuickStartStep) => void;
  readonly onDismiss: () => void;
}

/** Leads a new wallet through its first steps. */
export function QuickStart({ state, current, onOpen, onDismiss }: QuickStartProps) {
  const colors = useThemeColors();
  const shared = useSharedStyles();
  const styles = useStyles();
  useMovingSteps(current);
  const position = { step: setupTasks.findIndex(({ step }) => step === current) + 1 };
  return (
    <View style={shared.card}>
      <View style={styles.header}>
        <View style={styles.titles}>
          <Text style={styles.kicker}>{tr('QUICK START')}</Text>
          <Text {...heading(2)} style={styles.title}>
            {tr('Set up your wallet')}
          </Text>
          <Text style={shared.muted}>{tr('Step {step} of 3', undefined, position)}</Text>
        </View>
        <IconButton
          name="close"
          color={colors.muted}
          accessibilityLabel={tr('Dismiss quick start')}
          onPress={onDismiss}
        />
      </View>
      {current === 'bill' ? (
        <TextButton label={text('I do not have recurring bills')} onPress={onDismiss} style={styles.noBills} />
      ) : null}
      <View role="group" aria-label={tr('Wallet setup, step {step} of 3', undefined, position)}>
        {setupTasks.map((task, index) => {
          const step = { task, number: index + 1, onPress: () => onOpen(task.step) };
          return task.step === current ? (
            <CurrentTask key={task.step} {...step} />
          ) : (
            <QuickStartTask key={task.step} {...step} done={task.isDone(state)} />
          );
        })}
      </View>
    </View>
  );
}

/** Phones move the rows to their new places when the next step is due. */
function useMovingSteps(current: QuickStartStep): void {
  const [shown, setShown] = useState(current);
  if (current === shown) return;
  setShown(current);
  // The platform animates the change that comes next, which is this very draw.
  if (!isReducedMotion()) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'flex-start', padding: space.xs, paddingStart: layout.cardInset },
    titles: { flex: 1, paddingVertical: space.sm },
    kicker: { color: colors.brand, ...type.caption, fontWeight: '700' },
    title: { color: colors.ink, ...type.heading },
    noBills: { paddingHorizontal: layout.cardInset },
  }),
);
