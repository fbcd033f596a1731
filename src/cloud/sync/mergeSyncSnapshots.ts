import type { VaultSnapshot } from '../../ledger/types';
import { syncUnits } from '../../vault/syncUnits';
import type { ResolvedValues, SyncDifference, SyncPath } from './Choices';
import { checkedSnapshot } from './checkedSnapshot';
import { mergeContents } from './mergeContents';
import { SyncContent, snapshotWithChanges, type UnitChanges, type Units } from './SyncContent';
import { sharedSyncSnapshot } from './sharedForm';
import { withSingleBudgets } from './singleBudgets';
import { differenceFingerprint, reviewChanged } from './syncReview';

export interface SyncConflict extends Omit<SyncDifference, 'base'> {
  readonly fingerprint: string;
}

export type SyncAnswers = ReadonlyMap<SyncPath, { readonly fingerprint: string; readonly side: 'local' | 'remote' }>;

/**
 * Merges two versions of a vault against the last one that both come from. Without answers the result has this side of
 * every conflict. `admit` refuses a result that no vault may hold.
 */
export async function mergeSyncSnapshots(
  base: VaultSnapshot | undefined,
  local: VaultSnapshot,
  remote: VaultSnapshot,
  answers?: SyncAnswers,
  admit = true,
  resolved?: ResolvedValues,
): Promise<{ readonly snapshot: VaultSnapshot; readonly conflicts: readonly SyncConflict[] }> {
  const shared = sharedSyncSnapshot(local);
  const units = syncUnits(shared);
  const contentOf = (snapshot: VaultSnapshot) =>
    new SyncContent(units, changesBetween(units, syncUnits(sharedSyncSnapshot(snapshot))));
  const merge = (values?: ResolvedValues) =>
    mergeContents(base && contentOf(base), new SyncContent(units), contentOf(remote), { resolved: values });
  let values = resolved;
  let merged = await merge(values);
  const conflicts = await Promise.all(merged.differences.map(conflictOf));
  if (answers && conflicts.length > 0) {
    values = new Map([...(resolved ?? []), ...answered(conflicts, answers)]);
    merged = await merge(values);
  }
  const { changes } = await withSingleBudgets(merged.content, values);
  const snapshot = {
    ...(await snapshotWithChanges(shared, changes)),
    savedAt: new Date().toISOString(),
  };
  const admitted = admit && (conflicts.length === 0 || answers) ? await checkedSnapshot(snapshot, local) : snapshot;
  return { snapshot: admitted, conflicts };
}

function changesBetween(units: Units, others: Units): UnitChanges {
  const changes = new Map([...others].filter(([key, value]) => units.get(key) !== value)) as Map<
    never,
    object | undefined
  >;
  for (const key of units.keys()) if (!others.has(key)) changes.set(key as never, undefined);
  return changes;
}

async function conflictOf(difference: SyncDifference): Promise<SyncConflict> {
  const { base: _, ...sides } = difference;
  return { ...sides, fingerprint: await differenceFingerprint(difference) };
}

function answered(conflicts: readonly SyncConflict[], answers: SyncAnswers): ResolvedValues {
  return new Map(
    conflicts.map(({ path, fingerprint, local, remote }) => {
      const answer = answers.get(path);
      if (answer?.fingerprint !== fingerprint) throw reviewChanged();
      return [path, answer.side === 'remote' ? remote : local];
    }),
  );
}
