import { useState } from 'react';
import { BudgetLimitError, withBudget } from '../../../ledger/budgets/prepareBudgets';
import type { BudgetRolloverChoice } from '../../../ledger/rollover';
import { sameValue } from '../../../ledger/sameValue';
import type { Budget, BudgetPeriod } from '../../../ledger/types';
import { currentFormattingLocale } from '../../../localization/formattingStore';
import { AmountError } from '../../../localization/money';
import { labelled, text, tr } from '../../../localization/translate';
import { categoryLabel } from '../../../ui/display/categoryLabel';
import { normalizeEntryNumber } from '../../../ui/inputs/normalizeEntryNumber';
import { typedAmount } from '../../../ui/inputs/typedAmount';
import { useSaving } from '../../../ui/pages/useSaving';
import type { BudgetsProps } from './budgetsProps';

export interface BudgetSheetProps extends BudgetsProps {
  readonly period: BudgetPeriod;
  /** Absent for a new one. */
  readonly budget: Budget | undefined;
}

export type BudgetForm = ReturnType<typeof useBudgetForm>;

/** A limit as it is typed, until it is saved or removed. */
export function useBudgetForm({ state, period, budget, onUpdateBudgets, onClose }: BudgetSheetProps) {
  const [opened] = useState(() => ({ locale: currentFormattingLocale(), budgets: state.budgets }));
  const [category, setCategory] = useState(budget?.category);
  const [limit, setLimit] = useState(() => (budget ? typedAmount(state, budget.limit, opened.locale) : ''));
  const [rollover, setRollover] = useState<BudgetRolloverChoice>({ enabled: budget?.rollover !== undefined });
  const [removing, setRemoving] = useState(false);
  const { busy, error, amountFails, correcting, save } = useSaving({
    fallback: text('Could not save budgets. Try again.'),
  });

  const submit = async (change: () => readonly Budget[]) => {
    const saved = await save(async () => {
      if (!sameValue(state.budgets, opened.budgets)) {
        throw new Error('The budgets changed. Review them and try again.');
      }
      await onUpdateBudgets(change());
    });
    if (saved) onClose();
  };
  const withLimit = (named: string) => {
    const limitText = normalizeEntryNumber(limit, opened.locale);
    try {
      return withBudget(state, { period, category: named, limitText, rollover });
    } catch (reason) {
      if (!(reason instanceof BudgetLimitError)) throw reason;
      throw new AmountError(labelled(categoryLabel(state, 'expense', reason.category), tr(reason.reason)));
    }
  };
  const ready = category !== undefined && limit.trim() !== '' && !removing;
  return {
    locale: opened.locale,
    category,
    setCategory: correcting(setCategory),
    limit,
    setLimit: correcting(setLimit),
    rollover,
    setRollover: correcting(setRollover),
    busy,
    error,
    limitFails: amountFails,
    ready,
    submit: () => (category !== undefined && ready ? submit(() => withLimit(category)) : undefined),
    /** The removal has been asked for, and waits to be confirmed. */
    removing,
    askToRemove: () => setRemoving(true),
    remove: () => submit(() => state.budgets.filter(({ id }) => id !== budget?.id)),
  };
}
