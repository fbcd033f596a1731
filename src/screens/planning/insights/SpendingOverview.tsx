import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { CategoryActivityFilter } from '../../../ledger/activity/activity';
import { expenseContribution } from '../../../ledger/balances';
import { type MonthKey, monthOf } from '../../../ledger/dates';
import { type SpendingPeriod, shiftMonth, spendingTimeline } from '../../../ledger/spending/timeline';
import type { DateKey, Wallet } from '../../../ledger/types';
import { tr } from '../../../localization/translate';
import { Icon } from '../../../ui/icons/Icon';
import { inReadingDirection } from '../../../ui/icons/inReadingDirection';
import { OUT_OF_REACH } from '../../../ui/interaction/outOfReach';
import { pressedDim } from '../../../ui/interaction/pressedDim';
import { iconSize, layout, radius, space, type } from '../../../ui/layout/tokens';
import { Section } from '../../../ui/pages/Section';
import { useThemeColors } from '../../../ui/theme/appearance';
import { createThemedStyles } from '../../../ui/theme/createThemedStyles';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { PeriodMenu } from './PeriodMenu';
import { SpendingFigures } from './SpendingFigures';
import { SpendingMeters } from './SpendingMeters';
import { monthText, type ShownSpending, spendingDates } from './spendingWords';

interface SpendingOverviewProps {
  readonly state: Wallet;
  readonly today: DateKey;
  /** Categories whose monthly budget stands beside the card. */
  readonly budgeted: ReadonlySet<string>;
  /** Which categories those are is still being worked out. */
  readonly awaited: boolean;
  readonly onOpenCategory: (request: CategoryActivityFilter) => void;
  /** Given the shown month, or nothing for all time. */
  readonly onOpenComparison: (month: MonthKey | undefined) => void;
}

/** Where the money of a month, or of all time, went. */
export function SpendingOverview(props: SpendingOverviewProps) {
  const { state, today, budgeted, awaited, onOpenCategory, onOpenComparison } = props;
  const shared = useSharedStyles();
  const styles = useStyles();
  const [period, setPeriod] = useState<SpendingPeriod>(monthOf(today));
  const timeline = spendingTimeline(state.transactions, period, today);
  const shown: ShownSpending = { period, today, timeline };
  const hasSpending = state.transactions.some((entry) => expenseContribution(entry) > 0);
  const month = period === 'all' ? undefined : period;
  return (
    <View style={[shared.card, styles.card]}>
      <Section
        block
        title={tr('Spending overview')}
        note={spendingDates(shown)}
        end={<PeriodMenu shown={shown} onChoose={setPeriod} />}
      >
        <SpendingFigures state={state} shown={shown} />
        <View {...(awaited && OUT_OF_REACH)} style={awaited && styles.unseen}>
          <SpendingMeters state={state} shown={shown} budgeted={budgeted} onOpenCategory={onOpenCategory} />
        </View>
        {hasSpending ? (
          <CompareButton
            label={month ? comparedWith(shiftMonth(month, -1), today) : tr('Compare periods')}
            onPress={() => onOpenComparison(month)}
          />
        ) : null}
      </Section>
    </View>
  );
}

function comparedWith(month: MonthKey, today: DateKey): string {
  return tr('Compare with {month}', undefined, { month: monthText(month, today) });
}

function CompareButton({ label, onPress }: { readonly label: string; readonly onPress: () => void }) {
  const styles = useStyles();
  const { muted } = useThemeColors();
  return (
    <Pressable role="button" onPress={onPress} style={(state) => [styles.compare, pressedDim(state)]}>
      <Text style={styles.compareLabel}>{label}</Text>
      <Icon name={inReadingDirection('chevron-forward')} size={iconSize.row} color={muted} />
    </Pressable>
  );
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    card: { padding: layout.cardInset },
    unseen: { opacity: 0 },
    compare: {
      minHeight: layout.controlHeight + space.xs,
      borderRadius: radius.control,
      borderWidth: 1,
      borderColor: colors.border,
      paddingHorizontal: layout.cardInset,
      paddingVertical: space.sm,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space.md,
    },
    compareLabel: { flex: 1, color: colors.brand, ...type.action },
  }),
);
