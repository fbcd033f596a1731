import { signedAmount } from '../../ledger/entryFields';
import type { DateKey, Minor, Transaction } from '../../ledger/types';
import { formatCurrency, formatDate, formatOriginalCurrency } from '../../localization/formattingStore';
import { tr } from '../../localization/translate';
import { type EntryStanding, standingLabels } from './entryStanding';
import { entryTitle } from './entryWords';

/** What a row shows of an entry, and reads out. */
export interface EntryTexts {
  readonly title: string;
  readonly date: string;
  /** Empty for a recorded entry. */
  readonly status: string;
  readonly amount: string;
  /** What was paid, when that was in another currency. */
  readonly original: string | undefined;
  readonly signedAmount: Minor;
}

export function entryTexts(entry: Transaction, standing: EntryStanding, today: DateKey): EntryTexts {
  const { originalCurrency, originalAmount, originalMinorDigits } = entry;
  return {
    title: entryTitle(entry),
    date: entryDay(entry, today),
    status: standing === 'recorded' ? '' : tr(standingLabels[standing]),
    amount: formatCurrency(signedAmount(entry), true),
    original:
      originalCurrency === entry.baseCurrency
        ? undefined
        : formatOriginalCurrency(originalAmount, originalCurrency, originalMinorDigits),
    signedAmount: signedAmount(entry),
  };
}

/** The day of an entry. Its year is told where it is not this one. */
export function entryDay({ date }: Pick<Transaction, 'date'>, today: DateKey): string {
  const isThisYear = date.slice(0, 4) === today.slice(0, 4);
  return formatDate(date, { month: 'short', day: 'numeric', ...(!isThisYear && { year: 'numeric' }) });
}

/** All that a row stands for, also what it does not draw. */
export function entryLabel({ title, date, status, amount, original }: EntryTexts, category: string): string {
  const paid = original ? [`${tr('Originally')} ${original}`, tr('rate frozen')] : [];
  return [title, date, category, status, amount, ...paid].filter(Boolean).join(', ');
}
