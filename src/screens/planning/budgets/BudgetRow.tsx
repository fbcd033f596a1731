import { StyleSheet, View } from 'react-native';
import type { BudgetProgress } from '../../../ledger/budgets/progress';
import type { Budget, DateKey, Wallet } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { Row, RowEnd, RowText } from '../../../ui/controls/Row';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { Icon } from '../../../ui/icons/Icon';
import { rowLabel } from '../../../ui/interaction/rowLabel';
import { iconSize } from '../../../ui/layout/tokens';
import { useThemeColors } from '../../../ui/theme/appearance';
import { BudgetDial } from '../../budgets/BudgetDial';
import { spendingWords } from '../../budgets/budgetTexts';

interface BudgetRowProps {
  readonly state: Wallet;
  readonly budget: Budget;
  /** Absent until it is worked out, and where that is impossible. */
  readonly progress: BudgetProgress | undefined;
  readonly today: DateKey;
  readonly last: boolean;
  readonly disabled: boolean;
  readonly onPress: () => void;
  readonly onRemove: () => void;
}

/** Leads to a budget. Whoever can't swipe removes it by an action of the screen reader. */
export function BudgetRow({ state, budget, progress, today, onRemove, ...row }: BudgetRowProps) {
  const { expense, muted } = useThemeColors();
  const label = categoryLabel(state, 'expense', budget.category);
  const words = progress ? spendingWords(progress) : undefined;
  const limit = formatCurrency(budget.limit);
  return (
    <Row
      {...row}
      wraps
      start={
        progress ? (
          <BudgetDial state={state} row={progress} today={today} />
        ) : (
          <View style={styles.place}>
            <Icon name="pie-chart-outline" size={iconSize.row} color={muted} />
          </View>
        )
      }
      aria-label={rowLabel(label, words?.whole ?? limit)}
      accessibilityActions={[{ name: 'remove', label: tr('Remove budget') }]}
      onAccessibilityAction={({ nativeEvent }) => {
        if (nativeEvent.actionName === 'remove') onRemove();
      }}
    >
      <RowText whole label={label} />
      <RowEnd value={words?.amount ?? limit} note={words?.note} color={words?.over ? expense : undefined} />
    </Row>
  );
}

/** As wide as a dial. */
const styles = StyleSheet.create({ place: { width: 42, alignItems: 'center' } });
