import { type Allowance, affordablePerTick, ticksLeft } from '../../ledger/budgets/pace';
import type { BudgetProgress } from '../../ledger/budgets/progress';
import type { BudgetPeriod, DateKey, Wallet } from '../../ledger/types';
import { formatCurrency } from '../../localization/formattingStore';
import { listed, text, tr } from '../../localization/translate';
import { categoryLabel } from '../../ui/display/categoryLabel';
import { spoken } from '../../ui/interaction/spoken';

/** Keeps the height of a line whose words are not known yet. */
export const EMPTY_LINE = '\u00A0';

const PERIOD_NAMES: Readonly<Record<BudgetPeriod, string>> = {
  weekly: text('weekly'),
  monthly: text('monthly'),
  yearly: text('yearly'),
};

export function periodName(period: BudgetPeriod): string {
  return tr(PERIOD_NAMES[period]);
}

/** The budget's category, with its period where the wallet has several budgets for it. */
export function budgetLabel(state: Wallet, { budget, awaited }: Pick<BudgetProgress, 'budget' | 'awaited'>): string {
  if (awaited) return EMPTY_LINE;
  const { category, period } = budget;
  const label = categoryLabel(state, 'expense', category);
  const alone = state.budgets.every((other) => other.category !== category || other.period === period);
  return alone ? label : listed(label, periodName(period));
}

/** How much may be spent a day, or a week of a year's budget, and for how long. */
export function paceLine(row: BudgetProgress, today: DateKey): string {
  if (row.awaited) return EMPTY_LINE;
  const count = ticksLeft(row, today);
  const share = affordablePerTick(row, count);
  if (share === 0) return timeLeft(row, today);
  const values = { count, amount: formatCurrency(share) };
  return row.budget.period === 'yearly'
    ? tr('{amount} a week for {count} weeks', undefined, values)
    : tr('{amount} a day for {count} days', undefined, values);
}

export function timeLeft(row: BudgetProgress, today: DateKey): string {
  const count = ticksLeft(row, today);
  return row.budget.period === 'yearly'
    ? tr('{count} weeks left', undefined, { count })
    : tr('{count} days left', undefined, { count });
}

export function carriedLine({ budget, carry, awaited }: BudgetProgress): string | undefined {
  if (awaited) return budget.rollover && EMPTY_LINE;
  return budget.rollover && tr('Carried into this period: {amount}', undefined, { amount: formatCurrency(carry) });
}

interface AllowanceWords {
  readonly amount: string;
  readonly note: string;
  /** More was spent than there was. */
  readonly over: boolean;
}

/** What is left of an allowance, or how much is missing. */
export function allowanceWords({ allowance, spent, remaining, awaited }: Allowance): AllowanceWords {
  if (awaited) return { amount: EMPTY_LINE, note: EMPTY_LINE, over: false };
  if (allowance <= 0) return { amount: '—', note: tr('No positive allowance this period'), over: spent > 0 };
  const whole = { amount: formatCurrency(allowance) };
  if (remaining >= 0) {
    return { amount: formatCurrency(remaining), note: tr('left of {amount}', undefined, whole), over: false };
  }
  const missing = { amount: formatCurrency(-remaining) };
  return { amount: tr('{amount} over', undefined, missing), note: tr('of {amount}', undefined, whole), over: true };
}

interface SpendingWords extends AllowanceWords {
  /** All of it in one, for a screen reader. */
  readonly whole: string;
}

/** What is spent, and of how much. */
export function spendingWords(row: Allowance): SpendingWords {
  const { note, over } = allowanceWords(row);
  if (row.awaited) return { amount: EMPTY_LINE, note, over, whole: '' };
  const spent = formatCurrency(row.spent);
  const limit = formatCurrency(row.allowance);
  if (row.allowance <= 0) return { amount: spent, note, over, whole: spoken(spent, note) };
  return {
    amount: spent,
    note: tr('of {amount}', undefined, { amount: limit }),
    over,
    whole: tr('{spent} of {limit}', undefined, { spent, limit }),
  };
}
