import { databaseDirectory } from '../../platform/database';
import { fileExists, moveFile, removeFile } from '../../platform/files';

export const LIVE_DATABASE = 'quonda-vault.db';
export const STAGING_DATABASE = 'quonda-vault.import.db';
export const ROLLBACK_DATABASE = 'quonda-vault.rollback.db';

/** What stands beside a database that was not closed in peace. Its last saves may be in there alone. */
const JOURNALS = ['-journal', '-wal', '-shm'] as const;

/** The address of a file in the database folder. */
export function databaseFile(name: string): string {
  const folder = databaseDirectory.includes('://') ? databaseDirectory : `file://${databaseDirectory}`;
  return `${folder}/${name}`;
}

/** Journals go first: one that outlived its database would be played into the next of that name. */
export async function removeDatabaseFiles(name: string): Promise<void> {
  await removeJournals(name);
  await removeIfThere(name);
}

async function removeJournals(name: string): Promise<void> {
  for (const suffix of JOURNALS) await removeIfThere(name + suffix);
}

async function removeIfThere(name: string): Promise<void> {
  const file = databaseFile(name);
  if (await fileExists(file)) await removeFile(file);
}

/** Puts a database aside. It goes first, so that a journal left behind is known to be without its database. */
export async function moveDatabaseFiles(from: string, to: string): Promise<void> {
  for (const suffix of ['', ...JOURNALS]) await moveIfThere(from + suffix, to + suffix);
}

async function moveIfThere(from: string, to: string): Promise<void> {
  const file = databaseFile(from);
  if (await fileExists(file)) await moveFile(file, databaseFile(to));
}

/**
 * Brings back a database that was put aside, in place of the one that stands there. Stopped anywhere, it can simply be
 * done again. A journal that stands there without a database belongs to the one that returns.
 */
export async function restoreDatabaseFiles(from: string, to: string): Promise<void> {
  if (!(await fileExists(databaseFile(from)))) return;
  if (await fileExists(databaseFile(to))) await removeDatabaseFiles(to);
  for (const suffix of [...JOURNALS, '']) await moveIfThere(from + suffix, to + suffix);
}
