import { View } from 'react-native';
import type { BudgetProgress } from '../../ledger/budgets/progress';
import type { DateKey, Wallet } from '../../ledger/types';
import { text, tr } from '../../localization/translate';
import { Row, RowEnd, RowText } from '../../ui/controls/Row';
import { rowLabel } from '../../ui/interaction/rowLabel';
import { useThemeColors } from '../../ui/theme/appearance';
import { useSharedStyles } from '../../ui/theme/useSharedStyles';
import { BudgetDial } from './BudgetDial';
import { budgetLabel, carriedLine, paceLine, spendingWords } from './budgetTexts';

interface BudgetRowsProps {
  readonly state: Wallet;
  readonly rows: readonly BudgetProgress[];
  readonly today: DateKey;
  /** Called with the id of the pressed budget. */
  readonly onFocus: (id: string) => void;
  /** English source text: what a press does. */
  readonly hint?: string;
}

/** Budgets below each other in one card, each with its pace. */
export function BudgetRows({ hint = text('Shows this budget in the large dial'), rows, ...row }: BudgetRowsProps) {
  const shared = useSharedStyles();
  return (
    <View style={shared.card}>
      {rows.map((progress, position) => (
        <BudgetRow
          key={progress.budget.id}
          {...row}
          hint={hint}
          progress={progress}
          last={position === rows.length - 1}
        />
      ))}
    </View>
  );
}

interface BudgetRowProps extends Pick<BudgetRowsProps, 'state' | 'today' | 'onFocus'> {
  readonly progress: BudgetProgress;
  readonly hint: string;
  readonly last: boolean;
}

function BudgetRow({ state, progress, today, hint, last, onFocus }: BudgetRowProps) {
  const { expense } = useThemeColors();
  const { budget } = progress;
  const label = budgetLabel(state, progress);
  const pace = paceLine(progress, today);
  const { amount, note, over, whole } = spendingWords(progress);
  return (
    <Row
      wraps
      start={<BudgetDial state={state} row={progress} today={today} />}
      last={last}
      aria-label={rowLabel(label, whole, pace, carriedLine(progress))}
      accessibilityHint={tr(hint)}
      onPress={progress.awaited ? undefined : () => onFocus(budget.id)}
    >
      <RowText whole label={label} value={pace} />
      <RowEnd value={amount} note={note} color={over ? expense : undefined} />
    </Row>
  );
}
