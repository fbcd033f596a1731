import { isPosted } from '../../../ledger/entryFields';
import type { DateKey, Transaction } from '../../../ledger/types';
import { text } from '../../../localization/translate';

/** How an entry stands on a day, as its row tells it. */
export type EntryStatus = 'recorded' | 'needs-confirmation' | 'scheduled' | 'planned';

export const entryStatusLabels: Readonly<Record<EntryStatus, string>> = {
  recorded: text('Recorded'),
  'needs-confirmation': text('Needs confirmation'),
  scheduled: text('Scheduled'),
  planned: text('Planned'),
};

export function entryStatus(entry: Pick<Transaction, 'status' | 'date'>, today: DateKey): EntryStatus {
  if (isPosted(entry)) return 'recorded';
  if (entry.date <= today) return 'needs-confirmation';
  return entry.status === 'projected' ? 'scheduled' : 'planned';
}
