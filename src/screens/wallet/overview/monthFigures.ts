import { monthOf } from '../../../ledger/dates';
import { entriesByDay } from '../../../ledger/entriesByDay';
import { entryAction, isPosted } from '../../../ledger/entryFields';
import type { DateKey, EntryAction, Minor, Transaction } from '../../../ledger/types';
import { sumMoney } from '../../../localization/money';

/** What was earned in the month around a day, and what was spent less what came back. */
export function monthFigures(
  entries: readonly Transaction[],
  day: DateKey,
): { readonly income: Minor; readonly spending: Minor } {
  const days = [...entriesByDay(entries)].filter(([date]) => monthOf(date) === monthOf(day));
  const posted = days.flatMap(([, list]) => list.filter(isPosted));
  const amounts = (action: EntryAction) =>
    posted.filter((entry) => entryAction(entry) === action).map(({ amount }) => amount);
  return {
    income: sumMoney(amounts('received')),
    spending: sumMoney([...amounts('spent'), ...amounts('refunded').map((amount) => -amount)]),
  };
}
