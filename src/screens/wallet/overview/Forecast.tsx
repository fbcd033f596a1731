import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { WalletMonthMetrics } from '../../../ledger/balances';
import type { Minor } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { TextButton } from '../../../ui/controls/TextButton';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { Icon } from '../../../ui/icons/Icon';
import { OUTLINE_INSIDE, pressedFill } from '../../../ui/interaction/pressedFill';
import { iconSize, layout, space, type } from '../../../ui/layout/tokens';
import { AnimatedNumberText } from '../../../ui/motion/AnimatedNumberText';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import type { ForecastPreview } from './forecastPreview';

interface ForecastProps {
  readonly preview: ForecastPreview;
  readonly expanded: boolean;
  readonly onExpand: (expanded: boolean) => void;
  /** Writes an amount, or hides it. */
  readonly money: (value: Minor) => string;
  /** Leads to the schedules, one of which keeps the month from being worked out. */
  readonly onReview: () => void;
}

/** What is still to come this month, at the foot of the balance. Without plans there is nothing to show. */
export function Forecast({ preview, expanded, onExpand, money, onReview }: ForecastProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  if (!preview.available) {
    return (
      <View style={[styles.strip, styles.message]}>
        <ErrorText message={preview.message} />
        <TextButton label={text('Review schedules')} onPress={onReview} />
      </View>
    );
  }
  const { metrics } = preview;
  if (!hasPlans(metrics)) return null;
  return (
    <View style={styles.strip}>
      <Pressable
        role="button"
        aria-label={tr('Through month-end')}
        aria-expanded={expanded}
        onPress={() => onExpand(!expanded)}
        style={(state) => [styles.toggle, OUTLINE_INSIDE, pressedFill(state, colors)]}
      >
        <Text style={styles.title}>{tr('Through month-end')}</Text>
        <Icon name={expanded ? 'chevron-up' : 'chevron-down'} size={iconSize.row} color={colors.muted} />
      </Pressable>
      {expanded ? (
        <View style={styles.rows}>
          {forecastRows(metrics).map(([label, value]) => (
            <View key={label} accessible style={styles.row}>
              <Text style={styles.label}>{tr(label)}</Text>
              <AnimatedNumberText value={money(value)} numericValue={value} rollIn style={styles.value} />
            </View>
          ))}
          <Text style={styles.note}>{tr('Based on planned entries; excludes unplanned spending.')}</Text>
          {metrics.overdueCount > 0 ? <Text style={styles.note}>{tr('Includes overdue planned entries.')}</Text> : null}
        </View>
      ) : null}
    </View>
  );
}

function hasPlans(metrics: WalletMonthMetrics): boolean {
  const { expectedIncome, scheduledOutflows, otherInflows, otherOutflows, overdueCount } = metrics;
  return [expectedIncome, scheduledOutflows, otherInflows, otherOutflows, overdueCount].some((value) => value !== 0);
}

function forecastRows(metrics: WalletMonthMetrics): readonly (readonly [string, Minor])[] {
  const { expectedIncome, scheduledOutflows, otherInflows, otherOutflows, projectedBalance } = metrics;
  return [
    [text('Expected income'), expectedIncome],
    [text('Scheduled outflows'), scheduledOutflows],
    ...(otherInflows > 0 ? [[text('Other money in'), otherInflows] as const] : []),
    ...(otherOutflows > 0 ? [[text('Other money out'), otherOutflows] as const] : []),
    [text('Projected balance'), projectedBalance],
  ];
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    strip: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.border },
    message: { padding: layout.cardInset },
    toggle: {
      minHeight: layout.controlHeight,
      paddingHorizontal: layout.cardInset,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: space.md,
    },
    title: { flexShrink: 1, color: colors.ink, ...type.strong },
    rows: { paddingHorizontal: layout.cardInset, paddingBottom: layout.cardInset, gap: space.sm },
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.md },
    label: { color: colors.muted, ...type.text },
    value: { color: colors.ink, ...type.strong, textAlign: 'end' },
    note: { color: colors.muted, ...type.caption },
  }),
);
