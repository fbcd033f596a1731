import type { Wallet } from '../../../ledger/types';
import { formatUiDate } from '../../../localization/formatDates';
import { tr } from '../../../localization/translate';

const DAY_MS = 86_400_000;

/** When a file was last saved, in elapsed days. A time that lies ahead was written by a wrong clock and says nothing. */
export function fileBackupLine({ settings }: Wallet, now = Date.now()): string {
  const at = settings.cloud.fileBackup?.lastBackedUpAt;
  if (!at || Date.parse(at) > now) return tr('Last confirmed file backup: none');
  const count = Math.floor((now - Date.parse(at)) / DAY_MS);
  const age = count > 0 ? tr('{count} days ago', undefined, { count }) : tr('Today');
  const date = `${formatUiDate(at, { dateStyle: 'medium', timeStyle: 'short' })} (${age})`;
  return tr('Last confirmed file backup: {date}', undefined, { date });
}
