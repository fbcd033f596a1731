import { entryAction, isPosted } from '../../../ledger/entryFields';
import { ListTotals } from '../../../ledger/listMemory';
import type { DateKey, Minor, Transaction } from '../../../ledger/types';
import { safeMoneyNumber } from '../../../localization/money';

/** Under keys such as "2026-03 spent". */
const totals = new ListTotals<Transaction>((entry, add) => {
  if (isPosted(entry)) add(`${entry.date.slice(0, 7)} ${entryAction(entry)}`, entry.amount);
});

/** What was earned in the month around a day, and what was spent less what came back. */
export function monthFigures(
  entries: readonly Transaction[],
  day: DateKey,
): { readonly income: Minor; readonly spending: Minor } {
  const sums = totals.of(entries);
  const total = (action: string) => sums.get(`${day.slice(0, 7)} ${action}`) ?? 0n;
  return { income: safeMoneyNumber(total('received')), spending: safeMoneyNumber(total('spent') - total('refunded')) };
}
