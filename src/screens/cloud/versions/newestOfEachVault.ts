import { backupGroup } from '../../../cloud/storage/backupFiles';
import type { CloudFile } from '../../../cloud/storage/storageTypes';

/** The ids of the first version of each vault, in a list that begins with the newest. */
export function newestOfEachVault(files: readonly CloudFile[]): ReadonlySet<string> {
  const newest = new Map<string, string>();
  for (const file of files) if (!newest.has(backupGroup(file))) newest.set(backupGroup(file), file.id);
  return new Set(newest.values());
}
