/** Backup versions in the cloud: which there are, which of them may go, and which should. */
import { text } from '../../localization/translate';
import { isBackupName } from './objectNames';
import type { CloudFile, CloudRequestOptions, CloudStorage } from './storageTypes';

/** The most versions that one clean-up removes. */
export const RETENTION_REMOVALS_PER_RUN = 32;

const DAY_MS = 86_400_000;
const WEEK_MS = 7 * DAY_MS;
const NEWEST_KEPT = 3;
const VERSION_ENDING = /(-backup-[\w-]+)?\.quonda$/;

/** The version was removed meanwhile, perhaps by another device. */
export class BackupGoneError extends Error {
  override readonly name = 'BackupGoneError';

  constructor() {
    super(text('This backup version is no longer available. Refresh versions.'));
  }
}

/** The versions of one vault, or of every vault in the account, the newest first. */
export async function listStorageBackups(
  storage: Pick<CloudStorage, 'list'>,
  vaultId?: string,
  options: CloudRequestOptions = {},
): Promise<readonly CloudFile[]> {
  const group = vaultGroup(vaultId ?? '');
  const files = await storage.list(group, options);
  return files.filter((file) => isBackupName(file.name) && (vaultId === undefined || backupGroup(file) === group));
}

/** The same text for all versions of one vault. */
export function backupGroup({ name }: Pick<CloudFile, 'name'>): string {
  return name.replace(VERSION_ENDING, '');
}

/** The same, as follows from the vault itself. */
export function vaultGroup(vaultId: string): string {
  return `quonda-vault-${vaultId}`;
}

/** Throws unless the version is still there and a newer one of its vault is too. */
export async function assertBackupRemovable(
  storage: Pick<CloudStorage, 'list'>,
  file: Pick<CloudFile, 'id' | 'name'>,
  options: CloudRequestOptions = {},
): Promise<void> {
  const versions = (await listStorageBackups(storage, undefined, options)).filter(
    (other) => backupGroup(other) === backupGroup(file),
  );
  if (!versions.some(({ id, name }) => id === file.id && name === file.name)) throw new BackupGoneError();
  if (versions[0]?.id === file.id) throw new Error(text('The newest backup for each vault is kept for recovery.'));
}

/**
 * The versions that nobody needs any more, of each vault the oldest first. Without a number to keep, the standard
 * schedule thins them out: all of a week, then about one a week, then one a month for a year.
 */
export function retentionCandidates(
  files: readonly CloudFile[],
  keepCount?: number,
  now = Date.now(),
): readonly CloudFile[] {
  if (keepCount !== undefined && !(Number.isInteger(keepCount) && keepCount >= 3 && keepCount <= 100)) {
    throw new Error(text('Keep between 3 and 100 backup versions.'));
  }
  const today = storageTime(files, now);
  return [...new Set(files.map(backupGroup))].flatMap((group) => {
    const newestFirst = files
      .filter((file) => backupGroup(file) === group)
      .sort((a, b) => changedAt(b) - changedAt(a) || b.id.localeCompare(a.id));
    const dropped = keepCount
      ? newestFirst.slice(keepCount).filter((file) => changedAt(file) > 0)
      : droppedBySchedule(newestFirst, today);
    return dropped.reverse();
  });
}

/**
 * The moment from which the ages of listed objects count: the newest time among them, since their times are those of
 * the storage's clock. A device whose clock runs ahead would take young objects for old ones.
 */
export function storageTime(files: readonly CloudFile[], now = Date.now()): number {
  const newest = files.reduce((latest, file) => Math.max(latest, changedAt(file)), 0);
  return newest > 0 ? Math.min(now, newest) : now;
}

/** 0 when nobody knows. */
export function changedAt({ modifiedTime = '' }: CloudFile): number {
  return Date.parse(modifiedTime) || 0;
}

function droppedBySchedule(newestFirst: readonly CloudFile[], now: number): CloudFile[] {
  const taken = new Set<string>();
  let lastKept = now;
  return newestFirst.filter((file, index) => {
    const time = changedAt(file);
    if (time === 0) return false;
    const period = periodOf(time, now);
    const isFirst = period !== undefined && !taken.has(period);
    if (index < NEWEST_KEPT || period === 'recent' || isFirst || bridgesGap(newestFirst, index, lastKept, period)) {
      lastKept = time;
      if (period) taken.add(period);
      return false;
    }
    return true;
  });
}

/** The stretch of time that keeps one version, and "recent" for the last week, which keeps all. */
function periodOf(time: number, now: number): string | undefined {
  const week = Math.floor((now - time) / WEEK_MS);
  if (week < 1) return 'recent';
  if (week <= 4) return `week ${week}`;
  const [then, today] = [new Date(time), new Date(now)];
  const months = (today.getUTCFullYear() - then.getUTCFullYear()) * 12 + today.getUTCMonth() - then.getUTCMonth();
  return months <= 12 ? `month ${months}` : undefined;
}

/**
 * Each day a younger version takes a week's place. If the older one went every time, none would ever become a month
 * old: it stays until the next older one is near enough.
 */
function bridgesGap(newestFirst: readonly CloudFile[], index: number, lastKept: number, period?: string): boolean {
  if (!period?.startsWith('week')) return false;
  const older = newestFirst[index + 1];
  const olderTime = older ? changedAt(older) : 0;
  return olderTime === 0 || lastKept - olderTime > WEEK_MS;
}
