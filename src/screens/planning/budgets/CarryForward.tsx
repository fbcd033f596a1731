import { StyleSheet, Text, View } from 'react-native';
import type { Budget, BudgetPeriod, DateKey } from '../../../ledger/types';
import { formatDate } from '../../../localization/formattingStore';
import { text, tr } from '../../../localization/translate';
import { Button } from '../../../ui/controls/Button';
import { SwitchRow } from '../../../ui/controls/SwitchRow';
import { space } from '../../../ui/layout/tokens';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { periodName } from '../../budgets/budgetTexts';
import type { BudgetForm } from './useBudgetForm';

interface CarryForwardProps {
  readonly form: BudgetForm;
  readonly period: BudgetPeriod;
  readonly budget: Budget | undefined;
  /** As people see it. Absent until one is chosen. */
  readonly category: string | undefined;
}

/** Whether a period begins with what the one before has left. */
export function CarryForward({ form, period, budget, category }: CarryForwardProps) {
  const shared = useSharedStyles();
  const { rollover, setRollover, busy } = form;
  const since = budget?.rollover?.since;
  return (
    <View style={styles.rollover}>
      <View style={shared.card}>
        <SwitchRow
          label={tr('Carry balance forward')}
          accessibilityLabel={
            category && tr('Rollover for {category}, {period}', undefined, { category, period: periodName(period) })
          }
          on={rollover.enabled === true}
          onChange={(enabled) => setRollover({ enabled })}
          disabled={busy}
          last
        />
      </View>
      {rollover.enabled ? <Text style={shared.muted}>{explanation(rollover.reset, since)}</Text> : null}
      {rollover.enabled && since && !rollover.reset ? (
        <Button
          kind="outlined"
          label={text('Reset rollover this period')}
          disabled={busy}
          onPress={() => setRollover({ enabled: true, reset: true })}
        />
      ) : null}
    </View>
  );
}

function explanation(reset: boolean | undefined, since: DateKey | undefined): string {
  if (reset) return tr('Rollover will reset when you save. Current-period spending still counts.');
  if (since) return tr('Rollover since {date}', undefined, { date: formatDate(since) });
  return tr('Earlier periods are excluded; spending in this period still counts.');
}

const styles = StyleSheet.create({ rollover: { gap: space.md } });
