import type { ColorValue } from 'react-native';
import { type Allowance, elapsedTicks, filledTicks } from '../../ledger/budgets/pace';
import type { BudgetProgress, BudgetTick } from '../../ledger/budgets/progress';
import { monthOf } from '../../ledger/dates';
import { budgetPeriodStart } from '../../ledger/rollover';
import type { DateKey } from '../../ledger/types';
import type { Tick } from '../../ui/charts/tick';

interface TickLook {
  readonly spent: ColorValue;
  readonly left: ColorValue;
  readonly length: number;
  /** Of the ticks that begin a week, or a month of a year. */
  readonly majorLength: number;
  /** What ticks gain that are spent before their time. */
  readonly ahead?: number;
}

/** A tick for each day of a budget's period, or each week of a year: filled is spent, pale is left. */
export function budgetTicks(
  { ticks, budget }: BudgetProgress,
  amounts: Omit<Allowance, 'remaining'>,
  today: DateKey,
  look: TickLook,
): readonly Tick[] {
  const filled = filledTicks(amounts, ticks.length);
  const elapsed = elapsedTicks({ ticks }, today);
  return ticks.map((tick, index) => {
    const isSpent = index < filled;
    const isMajor = budget.period === 'yearly' ? holdsMonthStart(tick) : startsWeek(tick.start);
    const ahead = isSpent && index >= elapsed ? (look.ahead ?? 0) : 0;
    return {
      length: (isMajor ? look.majorLength : look.length) + ahead,
      color: isSpent ? look.spent : look.left,
      opacity: isSpent ? (index + 1 > filled ? PARTLY : 1) : UNSPENT,
    };
  });
}

const PARTLY = 0.45;
const UNSPENT = 0.28;

/** Whether a tick begins a month of a year, or a week, so that a finger feels it. */
export function startsPeriodPart({ ticks, budget }: BudgetProgress, index: number): boolean {
  const { start } = ticks[index] as BudgetTick;
  return budget.period === 'yearly' ? start.endsWith('-01') : startsWeek(start);
}

export function startsWeek(day: DateKey): boolean {
  return budgetPeriodStart('weekly', day) === day;
}

function holdsMonthStart({ start, end }: BudgetTick): boolean {
  return start.endsWith('-01') || monthOf(start) !== monthOf(end);
}
