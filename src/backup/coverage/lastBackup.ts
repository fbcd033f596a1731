/** One line on the latest backup: where it went, and how long ago. */
import type { Timestamp, Wallet } from '../../ledger/types';
import { currentLanguage } from '../../localization/presentation';
import { text, tr } from '../../localization/translate';

export interface LastBackup {
  readonly at: Timestamp;
  readonly place: 'icloud' | 'google' | 'file';
}

export interface BackupLine {
  readonly text: string;
  /** There are changes that have waited for more than a week. */
  readonly stale: boolean;
}

const DAY_MS = 86_400_000;
const PLACES = { 'icloud-drive': 'icloud', 'google-drive': 'google', 'file-confirmed': 'file' } as const;
const PLACE_NAMES = { icloud: text('iCloud'), google: text('Google Drive'), file: text('File') } as const;

/** The newest backup of any wallet. A time that lies ahead was written by a wrong clock and says nothing. */
export function lastBackup(wallets: readonly Wallet[], now = Date.now()): LastBackup | undefined {
  let latest: LastBackup | undefined;
  for (const { at, method } of wallets.flatMap(recordedBackups)) {
    if (!at || !method || !(Date.parse(at) <= now)) continue;
    if (!latest || Date.parse(at) > Date.parse(latest.at)) latest = { at, place: PLACES[method] };
  }
  return latest;
}

function recordedBackups({ settings: { backupCoverage, cloud } }: Wallet) {
  const receipts = [cloud.googleDrive, cloud.icloudBackup, cloud.fileBackup];
  return [
    { at: backupCoverage?.confirmedAt, method: backupCoverage?.method },
    ...receipts.map((receipt) => ({ at: receipt?.lastBackedUpAt, method: receipt?.provider })),
  ];
}

export function backupStatusLine(
  last: LastBackup | undefined,
  changed: boolean,
  now = Date.now(),
  language = currentLanguage(),
): BackupLine {
  if (!last) return { text: tr('No backup yet', language), stale: false };
  const place = tr(PLACE_NAMES[last.place], language);
  return {
    text: ageText(backupAgeDays(last.at, now), place, language),
    stale: changed && now - Date.parse(last.at) > 7 * DAY_MS,
  };
}

function ageText(days: number, place: string, language: string): string {
  if (days === 0) return tr('{place}: last backup today', language, { place });
  if (days === 1) return tr('{place}: last backup yesterday', language, { place });
  return tr('{place}: last backup {count} days ago', language, { place, count: days });
}

/** Calendar days, so that a backup of last night is one of yesterday. */
export function backupAgeDays(at: Timestamp, now = Date.now()): number {
  const midnight = (time: Date) => new Date(time.getFullYear(), time.getMonth(), time.getDate()).getTime();
  return Math.max(0, Math.round((midnight(new Date(now)) - midnight(new Date(at))) / DAY_MS));
}
