import { evenPace } from '../../../ledger/budgets/pace';
import type { BudgetProgress, BudgetTick } from '../../../ledger/budgets/progress';
import type { DateKey } from '../../../ledger/types';
import { formatCurrency } from '../../../localization/formattingStore';
import { tr } from '../../../localization/translate';
import { rangeText } from './dayTexts';

export interface BudgetTickWords {
  readonly date: string;
  /** Up to the end of the tick. Absent where it is still to come. */
  readonly spent: string | undefined;
  readonly evenPace: string;
  /** All of it in one sentence. */
  readonly spoken: string;
}

/** What a tick of the dial has to tell. */
export function tickWords({ ticks, allowance }: BudgetProgress, index: number, today: DateKey): BudgetTickWords {
  const tick = ticks[index] as BudgetTick;
  const date = rangeText(tick.start, tick.end);
  const spent = tick.start > today ? undefined : formatCurrency(tick.spent);
  const expected = formatCurrency(evenPace(allowance, index, ticks.length));
  return {
    date,
    spent,
    evenPace: expected,
    spoken:
      spent === undefined
        ? tr('{date}: even pace {expected}', undefined, { date, expected })
        : tr('{date}: spent {spent}, even pace {expected}', undefined, { date, spent, expected }),
  };
}
