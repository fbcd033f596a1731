import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { Budget, BudgetPeriod, Wallet } from '../../../ledger/types';
import { text, tr } from '../../../localization/translate';
import { SettingsRow } from '../../../ui/controls/SettingsRow';
import { useToday } from '../../../ui/dates/useToday';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { EmptyState } from '../../../ui/feedback/EmptyState';
import { ErrorText } from '../../../ui/feedback/ErrorText';
import { RiskNotice } from '../../../ui/feedback/RiskNotice';
import { SwipeToRemove } from '../../../ui/lists/SwipeToRemove';
import { Segmented } from '../../../ui/menus/Segmented';
import { SettingsSectionPage } from '../../../ui/pages/SettingsSectionPage';
import { useSaving } from '../../../ui/pages/useSaving';
import { useSharedStyles } from '../../../ui/theme/useSharedStyles';
import { BudgetGoal } from '../../budgets/BudgetGoal';
import { useBudgetProgress } from '../../budgets/useBudgetProgress';
import { BudgetRow } from './BudgetRow';
import { BudgetSheet } from './BudgetSheet';
import type { BudgetsProps } from './budgetsProps';

/** The limits of one kind of period, and how much of each is spent. */
export function BudgetEditor(props: BudgetsProps) {
  const { state, onUpdateBudgets, onClose } = props;
  const shared = useSharedStyles();
  const today = useToday();
  const [period, setPeriod] = useState<BudgetPeriod>('monthly');
  /** Without a budget, the sheet makes one. */
  const [sheet, setSheet] = useState<{ readonly budget: Budget | undefined }>();
  const { busy, error, clearError, save } = useSaving({ fallback: text('Could not save budgets. Try again.') });
  const { budgets, progress, unavailable } = usePeriodBudgets(state, period);

  const choosePeriod = (next: BudgetPeriod) => {
    clearError();
    setPeriod(next);
  };
  const openSheet = (budget?: Budget) => {
    clearError();
    setSheet({ budget });
  };
  const remove = (removed: Budget) =>
    void save(() => onUpdateBudgets(state.budgets.filter((budget) => budget !== removed)));
  return (
    <SettingsSectionPage
      title={text('Budgets')}
      busy={busy}
      above={sheet ? <BudgetSheet {...props} {...sheet} period={period} onClose={() => setSheet(undefined)} /> : null}
      onClose={onClose}
    >
      <Segmented
        label={tr('Budget periods')}
        options={[
          { value: 'weekly', label: tr('Weekly (tab)') },
          { value: 'monthly', label: tr('Monthly (tab)') },
          { value: 'yearly', label: tr('Yearly (tab)') },
        ]}
        value={period}
        onChange={choosePeriod}
        disabled={busy}
      />
      <BudgetGoal rows={budgets.flatMap(({ id }) => progress.get(id) ?? [])} today={today} />
      {unavailable ? (
        <RiskNotice
          message={text(
            'Budget totals are unavailable. Your saved records are unchanged. Review your limits and rollover history.',
          )}
        />
      ) : null}
      <ErrorText message={error} />
      {budgets.length === 0 ? (
        <EmptyState
          icon="pie-chart-outline"
          text={text(
            'Weekly, monthly and yearly limits are separate. Changing a limit does not change any transaction.',
          )}
          action={{ label: text('Add a budget'), icon: 'add', onPress: () => openSheet() }}
        />
      ) : (
        <View style={shared.card}>
          <SettingsRow
            icon="add-circle-outline"
            label={tr('Add a budget')}
            trailing={null}
            disabled={busy}
            onPress={() => openSheet()}
          />
          {budgets.map((budget, position) => (
            <SwipeToRemove key={budget.id} disabled={busy} onRemove={() => remove(budget)}>
              <BudgetRow
                state={state}
                budget={budget}
                progress={progress.get(budget.id)}
                today={today}
                last={position === budgets.length - 1}
                disabled={busy}
                onPress={() => openSheet(budget)}
                onRemove={() => remove(budget)}
              />
            </SwipeToRemove>
          ))}
        </View>
      )}
    </SettingsSectionPage>
  );
}

/** The budgets of one kind of period by the names that people see, and where each stands as soon as that is known. */
function usePeriodBudgets(state: Wallet, period: BudgetPeriod) {
  const today = useToday();
  const { budgets: all, transactions } = state;
  // The same list until a budget changes: another one would start the calculation over after every draw.
  const ofPeriod = useMemo(() => all.filter((budget) => budget.period === period), [all, period]);
  const { rows, failed, calculating } = useBudgetProgress(ofPeriod, transactions, today);
  const label = ({ category }: Budget) => categoryLabel(state, 'expense', category);
  const budgets = [...ofPeriod].sort((a, b) => label(a).localeCompare(label(b)));
  return {
    budgets,
    progress: new Map(rows.map((row) => [row.budget.id, row])),
    unavailable: failed && !calculating,
  };
}
