/*
 * Turns debts and entries into the short texts that stand in rows, with amounts and dates in the
 * person's format.
 */
import type { DebtSummary } from '../../../ledger/debts';
import type { Debt, Transaction } from '../../../ledger/types';
import { formatCurrency, formatDate } from '../../../localization/formattingStore';
import { labelled, listed, tr } from '../../../localization/translate';

/** Who owes how much, and how the debt stands. */
export function debtLines(debt: Debt, summary: DebtSummary): string {
  const direction = debt.direction === 'receivable' ? tr('They owe me') : tr('I owe them');
  return `${labelled(direction, formatCurrency(summary.outstandingMinor))}\n${debtStatus(debt, summary)}`;
}

/**
 * The order of the checks matters. Archived comes before everything else, and a problem with the
 * links hides whether the debt is repaid: with 120.00 linked to a debt of 100.00 it reads "Review
 * linked entries" and not "Repaid".
 */
function debtStatus(debt: Debt, summary: DebtSummary): string {
  if (debt.archived) return tr('Archived');
  if (summary.overpaidMinor > 0 || summary.unavailableCount > 0 || summary.originUnavailable) {
    return tr('Review linked entries');
  }
  return summary.outstandingMinor > 0 ? tr('Active') : tr('Repaid');
}

/** What stands below the title of an entry. */
export function entryLine({ amount, date }: Transaction): string {
  return listed(formatCurrency(amount), formatDate(date));
}
