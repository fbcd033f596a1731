/*
 * Shows three figures for an activity result: money earned, money spent and the number of entries.
 * The sums and the count arrive ready in result; nothing is added up here. The scope only supplies
 * the period noted with the two sums, so it has to be the scope that the result was made for.
 */
import { StyleSheet } from 'react-native';
import { type ActivityScope, activityPeriodLabel } from '../../../ledger/activity/activity';
import type { ActivityResult } from '../../../ledger/activity/activityTypes';
import { formatUiNumber } from '../../../localization/formatDates';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { Figures } from '../../../ui/controls/Figures';
import { layout, space } from '../../../ui/layout/tokens';
import { Appear } from '../../../ui/motion/Appear';
import { useThemeColors } from '../../../ui/theme/appearance';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';

interface ActivitySummaryProps {
  /**
   * Undefined falls back to NOTHING, so the card shows zeros instead of disappearing.
   */
  readonly result: Pick<ActivityResult, 'income' | 'expense' | 'count'> | undefined;
  readonly scope: ActivityScope;
}

const NOTHING = { income: 0, expense: 0, count: 0 };

/** What the entries add up to that a search or filter has left. */
export function ActivitySummary({ result = NOTHING, scope }: ActivitySummaryProps) {
  const colors = useThemeColors();
  const { income, expense, count } = result;
  const period = tr(activityPeriodLabel(scope));
  // Makes the fields that both sums share. For 1200 that is the formatted text as value, the bare
  // 1200 as numericValue, and the period as note.
  const money = (value: number) => ({ value: formatCurrency(value), numericValue: value, note: period });
  return (
    <Appear style={[useSharedStyles().card, styles.card]}>
      <Figures
        figures={[
          { label: tr('Earned'), ...money(income), color: colors.income },
          { label: tr('Spent (total)'), ...money(expense), color: colors.expense },
          { label: tr('Entries'), value: formatUiNumber(count), numericValue: count, note: tr('Total') },
        ]}
      />
    </Appear>
  );
}

const styles = StyleSheet.create({ card: { paddingHorizontal: layout.cardInset, paddingVertical: space.md } });
