import { type AccessibilityProps, Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { formatUiNumber } from '../../../localization/formatDates';
import { text, tr } from '../../../localization/translate';
import { Row } from '../../../ui/controls/Row';
import { Icon } from '../../../ui/icons/Icon';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import type { SetupTask } from './quickStart';

interface QuickStartTaskProps {
  readonly task: SetupTask;
  readonly number: number;
  readonly done: boolean;
  readonly onPress: () => void;
}

/** A step that is done, or that comes later. */
export function QuickStartTask({ task, number, done, onPress }: QuickStartTaskProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const spoken = done ? text('{task}, complete') : text('{task}, upcoming');
  return (
    <Row
      last
      {...phoneLabel(spoken, task)}
      accessibilityHint={done ? tr('Opens this setup item again') : tr('Opens this upcoming setup item')}
      onPress={onPress}
    >
      <View style={styles.badge}>
        {done ? (
          <Icon name="checkmark" size={16} color={colors.muted} />
        ) : (
          <Text style={styles.number}>{formatUiNumber(number)}</Text>
        )}
      </View>
      <Text style={[styles.label, done && styles.done]}>{tr(task.label)}</Text>
      <Text style={styles.later}>{tr(done ? 'Done' : 'Later')}</Text>
      <Icon name={inReadingDirection('chevron-forward')} size={iconSize.row} color={colors.muted} />
    </Row>
  );
}

/** The step that is due. */
export function CurrentTask({ task, number, onPress }: Omit<QuickStartTaskProps, 'done'>) {
  const colors = useThemeColors();
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      {...phoneLabel(text('{task}, current step'), task)}
      {...currentStep}
      accessibilityHint={tr('Opens the current setup item')}
      onPress={onPress}
      style={({ pressed }) => [styles.current, pressedDim({ pressed })]}
    >
      <View style={[styles.badge, styles.currentBadge]}>
        <Text style={[styles.number, styles.currentNumber]}>{formatUiNumber(number)}</Text>
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{tr(task.label)}</Text>
        <Text style={styles.description}>{tr(task.description)}</Text>
        <View style={styles.action}>
          <Text style={styles.actionLabel}>{tr(task.action)}</Text>
          <Icon name={inReadingDirection('arrow-forward')} size={iconSize.row} color={colors.white} />
        </View>
      </View>
    </Pressable>
  );
}

/** Browsers read the texts of a row, so that it can be spoken to by all that it shows. */
function phoneLabel(spoken: string, task: SetupTask): AccessibilityProps {
  return Platform.OS === 'web' ? {} : { 'aria-label': tr(spoken, undefined, { task: tr(task.label) }) };
}

const currentStep = (Platform.OS === 'web' ? { 'aria-current': 'step' } : {}) as AccessibilityProps;

const BADGE = 28;

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    badge: {
      width: BADGE,
      height: BADGE,
      borderRadius: radius.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surfaceMuted,
    },
    number: { color: colors.inkSoft, ...type.caption, fontWeight: '700' },
    label: { flex: 1, color: colors.ink, ...type.text },
    done: { color: colors.muted, textDecorationLine: 'line-through' },
    later: { color: colors.muted, ...type.caption },
    current: {
      padding: layout.cardInset,
      flexDirection: 'row',
      gap: space.md,
      backgroundColor: colors.primaryContainer,
    },
    currentBadge: { backgroundColor: colors.white },
    currentNumber: { color: colors.primaryContainer },
    texts: { flex: 1, gap: space.xs },
    title: { color: colors.white, ...type.heading },
    description: { color: colors.white, ...type.text },
    action: { flexDirection: 'row', alignItems: 'center', gap: space.sm, marginTop: space.sm },
    actionLabel: { color: colors.white, ...type.label },
  }),
);
