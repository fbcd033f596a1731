import { isPosted } from '../../ledger/entryFields';
import type { DateKey, Transaction } from '../../ledger/types';
import { text } from '../../localization/translate';

/** How an entry stands on a day, as its row tells it. */
export type EntryStanding = 'recorded' | 'needs-confirmation' | 'scheduled' | 'planned';

export const standingLabels: Readonly<Record<EntryStanding, string>> = {
  recorded: text('Recorded'),
  'needs-confirmation': text('Needs confirmation'),
  scheduled: text('Scheduled'),
  planned: text('Planned'),
};

export function entryStanding(entry: Pick<Transaction, 'status' | 'date'>, today: DateKey): EntryStanding {
  if (isPosted(entry)) return 'recorded';
  if (entry.date <= today) return 'needs-confirmation';
  return entry.status === 'projected' ? 'scheduled' : 'planned';
}

/** Its money has yet to move, and its day has yet to come. */
export function isToCome(standing: EntryStanding): boolean {
  return standing === 'planned' || standing === 'scheduled';
}
