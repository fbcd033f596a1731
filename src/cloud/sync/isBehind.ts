import { deletionName } from '../../ledger/deletionName';
import { revisionOf } from '../../ledger/entryFields';
import { entityOf } from './mergeContents';
import { frameKey, type SyncContent, unitPlace } from './SyncContent';

/**
 * Whether a state cannot come from an earlier one: no entry or schedule goes back to a lower revision, and none goes
 * without a record of its deletion.
 */
export function isBehind(later: SyncContent, earlier: SyncContent): boolean {
  for (const key of new Set([...later.changes.keys(), ...earlier.changes.keys()])) {
    const walletId = unitPlace(key)?.walletId;
    if (walletId === undefined || !later.get(frameKey(walletId))) continue;
    const { letter, id } = entityOf(key) ?? {};
    if (letter !== 'e' && letter !== 'r') continue;
    const entityType = letter === 'e' ? 'entry' : 'recurring_rule';
    const deletion = deletionName({ entityType, entityId: id as string });
    const revisionIn = (content: SyncContent) =>
      Math.max(
        revisionOf(content.get(`w/${walletId}/${letter}/${id}`)),
        revisionOf(content.get(`w/${walletId}/d/${deletion}`)),
      );
    if (revisionIn(later) < revisionIn(earlier)) return true;
  }
  return false;
}
