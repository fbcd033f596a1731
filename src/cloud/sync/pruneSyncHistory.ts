import type { CloudFile, CloudRequestOptions, CloudStorage } from '../storage/storageTypes';
import type { SyncFileEntry } from './revision';
import { syncPartName } from './syncFiles';
import { entriesByRevision, parentsFirst, syncHeads } from './syncHistory';

const DAY_MS = 86_400_000;
const RECENT_MS = 30 * DAY_MS;
const SYNC_PRUNE_RECENT = 512;
const SYNC_PRUNE_REMOVALS = 32;
/** A first part may still wait for the listing to show the others. */
const ORPHAN_MS = { first: 7 * DAY_MS, other: DAY_MS };

type Dated = { readonly modifiedTime?: string };

/**
 * Removes, a few at a time, revisions that no device needs any more and what broken uploads have left. Answers how many
 * objects are gone.
 */
export async function pruneSyncHistory(
  storage: CloudStorage,
  vaultId: string,
  entries: readonly SyncFileEntry[],
  options: CloudRequestOptions = {},
  now = Date.now(),
  orphans: readonly CloudFile[] = [],
): Promise<number> {
  const today = listedTime([...entries, ...orphans], now);
  const revisions = removableRevisions(entries, today);
  const parts = revisions.flatMap(({ revision, objects }) =>
    objects.map((id, index) => ({ id, name: syncPartName(vaultId, revision, index) })),
  );
  const stale = orphans
    .filter((orphan) => {
      const allowed = orphan.name.endsWith('-0.quonda') ? ORPHAN_MS.first : ORPHAN_MS.other;
      return today - timeOf(orphan) > allowed;
    })
    .sort((a, b) => timeOf(a) - timeOf(b)); // the later ones tell what the earlier ones have led to
  let removed = 0;
  for (const file of [...parts, ...stale.slice(0, SYNC_PRUNE_REMOVALS - revisions.length)]) {
    try {
      await storage.removeSyncRevision(file, options);
    } catch (error) {
      if (options.signal?.aborted) throw error;
      return removed; // perhaps another device was faster. A later cycle goes on
    }
    removed += 1;
  }
  return removed;
}

/** The storage's own time, as far as it is known: a clock that runs ahead must not make everything look old. */
export function listedTime(files: readonly Dated[], now: number): number {
  const newest = files.reduce((latest, file) => Math.max(latest, timeOf(file) || 0), 0);
  return newest > 0 ? Math.min(newest, now) : now;
}

/** Not a number when it is missing or cannot be read. */
const timeOf = ({ modifiedTime }: Dated) => Date.parse(modifiedTime ?? '');

function removableRevisions(entries: readonly SyncFileEntry[], today: number): SyncFileEntry[] {
  const listed = entriesByRevision(entries);
  const kept = new Set<string>();
  const hold = (revision: string | undefined) => {
    for (let at = revision; at !== undefined && listed.has(at) && !kept.has(at); at = listed.get(at)?.base)
      kept.add(at);
  };
  const age = (entry: SyncFileEntry) => today - (timeOf(entry) || Number.POSITIVE_INFINITY);
  for (const head of syncHeads(entries)) [head.revision, ...head.parents].forEach(hold);
  // Another device may be building on what was the latest revision a moment ago.
  for (const entry of entries) if (age(entry) <= DAY_MS) entry.parents.forEach(hold);
  entries
    .filter((entry) => age(entry) <= RECENT_MS)
    .sort((a, b) => age(a) - age(b))
    .slice(0, SYNC_PRUNE_RECENT)
    .map(({ revision }) => revision)
    .forEach(hold);
  // The latest of them go last: whatever is left without what was built on it counts as a head, and brings old states back.
  return parentsFirst(entries)
    .filter(({ revision }) => !kept.has(revision))
    .slice(0, SYNC_PRUNE_REMOVALS);
}
