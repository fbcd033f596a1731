import { StyleSheet, Text, View } from 'react-native';
import { type Allowance, elapsedTicks } from '../../ledger/budgets/pace';
import type { BudgetProgress } from '../../ledger/budgets/progress';
import type { DateKey } from '../../ledger/types';
import { sumMoney } from '../../localization/money';
import { listed, tr } from '../../localization/translate';
import { TickLine } from '../../ui/charts/TickLine';
import { within } from '../../ui/charts/tick';
import { fittedSize } from '../../ui/display/fittedSize';
import { spoken } from '../../ui/interaction/spoken';
import { layout, PAGE_WIDTH, space, type } from '../../ui/layout/tokens';
import { useContentLayout } from '../../ui/layout/useContentLayout';
import { useThemeColors } from '../../ui/theme/appearance';
import { createThemedStyles } from '../../ui/theme/createThemedStyles';
import { allowanceWords, timeLeft } from './budgetTexts';
import { budgetTicks } from './budgetTicks';

interface BudgetGoalProps {
  /** Budgets of one period. */
  readonly rows: readonly BudgetProgress[];
  readonly today: DateKey;
}

/** What is left of all budgets of a period together. Nothing where that is more than can be told exactly. */
export function BudgetGoal({ rows, today }: BudgetGoalProps) {
  const colors = useThemeColors();
  const styles = useStyles();
  const { width } = useContentLayout();
  const [first] = rows;
  const together = sumOf(rows);
  if (!first || !together) return null;
  const { amount, note, over } = allowanceWords(together);
  const room = Math.min(width, PAGE_WIDTH) - 2 * layout.screenInset;
  const fontSize = fittedSize(amount, type.figure.fontSize, room);
  const caption = together.awaited ? tr('Calculating budgets…') : listed(note, timeLeft(first, today));
  const spent = Math.max(0, together.spent); // refunds can outweigh it
  const look = { spent: over ? colors.expense : colors.brand, left: colors.muted };
  return (
    <View
      accessible
      role="progressbar"
      aria-label={spoken(amount, caption)}
      aria-valuemin={0}
      aria-valuemax={Math.max(together.allowance, spent)}
      aria-valuenow={spent}
      style={styles.goal}
    >
      <Text style={[styles.amount, { fontSize }, over && { color: colors.expense }]}>{amount}</Text>
      <Text style={styles.caption}>{caption}</Text>
      <TickLine
        ticks={budgetTicks(first, together, today, { ...look, length: 9, majorLength: 14, ahead: 5 })}
        height={34}
        thickness={(pitch) => within(pitch * 0.45, 1.2, 3)}
        marker={Math.max(0, elapsedTicks(first, today) - 1)}
      />
    </View>
  );
}

function sumOf(rows: readonly BudgetProgress[]): Allowance | undefined {
  try {
    const allowance = sumMoney(rows.map((row) => row.allowance));
    const spent = sumMoney(rows.map((row) => row.spent));
    const awaited = rows.some((row) => row.awaited) && { awaited: true as const };
    return { allowance, spent, remaining: sumMoney([allowance, -spent]), ...awaited };
  } catch {
    return undefined;
  }
}

const useStyles = createThemedStyles((colors) =>
  StyleSheet.create({
    goal: { gap: space.xs },
    amount: { color: colors.ink, fontVariant: ['tabular-nums'], ...type.figure },
    caption: { color: colors.muted, fontVariant: ['tabular-nums'], ...type.text },
  }),
);
