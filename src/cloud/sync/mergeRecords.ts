/** Merges one entry or schedule of two devices, together with the record of its deletion. */
import { revisionAbove, revisionOf } from '../../ledger/entryFields';
import { omit } from '../../ledger/fields';
import type { RecurringRule, Tombstone, Transaction } from '../../ledger/types';
import type { Choices, SyncPath } from './Choices';
import { firstInOrder, sameForSync } from './stableValue';

/** One thing as the common past and the two sides have it. */
export interface Versions<T> {
  readonly base: T | undefined;
  readonly local: T | undefined;
  readonly remote: T | undefined;
}

type Entry = Transaction | RecurringRule;

interface MergedEntry<T> {
  readonly record: T | undefined;
  readonly deletion: Tombstone | undefined;
}

/** `recordedAlike`: a schedule that is the same on both devices has made this entry on each. */
export function mergeEntry<T extends Entry>(
  choices: Choices,
  path: SyncPath,
  versions: Versions<T>,
  deletions: Versions<Tombstone>,
  recordedAlike = false,
): MergedEntry<T> {
  const { base, local, remote } = versions;
  const openBefore = choices.differences.length;
  const taken = withLaterDate(take(choices, path, versions, deletions, recordedAlike), versions);
  const decided = choices.isResolved(path) || choices.differences.length > openBefore;
  const deletion = mergeDeletion(deletions);
  const held = [local, remote, ...(decided ? [base, taken] : [])].map(revisionOf);
  // Whatever was decided must hold on every device: it outweighs all that stands against it.
  if (!taken) {
    const revision = Math.max(...held, deletion?.revision ?? 0);
    return { record: undefined, deletion: deletion && withRevision(deletion, revision) };
  }
  const newest = Math.max(revisionOf(taken), ...(local && remote ? held : []));
  const revision = Math.max(decided ? revisionAbove(...held) : newest, revisionAbove(deletion?.revision ?? 0));
  const below = Math.min(deletion?.revision ?? 0, revision - 1); // even where nothing can be newer
  return { record: withRevision(taken, revision), deletion: deletion && withRevision(deletion, below) };
}

function withRevision<T extends { readonly revision?: number }>(record: T, revision: number): T {
  return revisionOf(record) === revision ? record : { ...record, revision };
}

function take<T extends Entry>(
  choices: Choices,
  path: SyncPath,
  versions: Versions<T>,
  deletions: Versions<Tombstone>,
  recordedAlike: boolean,
): T | undefined {
  const { base, local, remote } = versions;
  if (choices.isResolved(path)) return choices.resolvedValue(path);
  if (local && remote) {
    if (sameContent(local, remote)) return revisionOf(local) > revisionOf(remote) ? local : remote;
    const edited = recordedAlike && !base ? editedOccurrence(local, remote) : undefined;
    return edited ?? mergeFields(versions) ?? choices.choose(path, base, local, remote, sameContent);
  }
  const held = local ?? remote;
  if (!held) return undefined;
  const deletion = local ? deletions.remote : deletions.local;
  if (!base) {
    const deletedSince = deletion && deletion.revision > (deletions.base?.revision ?? 0);
    // Nobody has touched the first revision: who deleted the entry has seen all of it.
    const edited = revisionOf(held) > 1;
    return !deletedSince ? held : edited ? choices.leaveOpen(path, base, local, remote) : undefined;
  }
  if (!deletion && choices.isAssumed) return held; // the other side has never heard of it
  const outweighs = deletion && revisionOf(held) > Math.max(deletion.revision, revisionOf(base));
  const edited = !sameContent(held, base) || (outweighs && !('nextDate' in held));
  return edited ? choices.leaveOpen(path, base, local, remote) : undefined;
}

/** How far a schedule has come is no edit. Nor is the new name of a category: its id stays. */
export function sameContent(first: unknown, second: unknown): boolean {
  return first === second || sameForSync(contentOf(first as Content), contentOf(second as Content));
}

type Content = Partial<Transaction & RecurringRule> | undefined;

function contentOf(record: Content): object | undefined {
  if (!record) return undefined;
  const { nextDate: _, category, ...content } = record;
  const splits = content.splits?.map((share) => (share.categoryId ? omit(share, ['category']) : share));
  return { ...content, ...(!record.categoryId && { category }), ...(splits && { splits }) };
}

/** Both devices have recorded the same due date, and one of them has changed the entry since. */
function editedOccurrence<T extends Entry>(local: T, remote: T): T | undefined {
  if (revisionOf(local) === 1 && revisionOf(remote) > 1) return remote;
  if (revisionOf(remote) === 1 && revisionOf(local) > 1) return local;
  return undefined;
}

/** The side on which a record was changed since. Nothing when it was both, or neither. */
export function changedSide<T extends Entry>({ base, local, remote }: Versions<T>): 'local' | 'remote' | undefined {
  const isLocal = !sameContent(local, base);
  if (!base || isLocal === !sameContent(remote, base)) return undefined;
  return isLocal ? 'local' : 'remote';
}

/** A changed schedule goes on from where it was changed. No other falls back behind what either device has recorded. */
function withLaterDate<T extends Entry>(taken: T | undefined, versions: Versions<T>): T | undefined {
  if (!taken || !('nextDate' in taken)) return taken;
  const { base, local, remote } = versions as Versions<Entry> as Versions<RecurringRule>;
  if (!local || !remote || local.nextDate === remote.nextDate) return taken;
  const side =
    changedSide(versions) ??
    (local.nextDate === base?.nextDate
      ? 'remote'
      : remote.nextDate === base?.nextDate || local.nextDate > remote.nextDate
        ? 'local'
        : 'remote');
  const source = side === 'local' ? local : remote;
  const { nextDate, lastProcessedDate } = source;
  return { ...taken, nextDate, ...(lastProcessedDate && { lastProcessedDate }) };
}

/** Deletion records need no decision: the higher revision counts, then the earlier deletion. */
export function mergeDeletion({ base, local, remote }: Versions<Tombstone>): Tombstone | undefined {
  if (local && remote) {
    if (local.revision !== remote.revision) return local.revision > remote.revision ? local : remote;
    if (local.deletedAt !== remote.deletedAt) return local.deletedAt < remote.deletedAt ? local : remote;
    return firstInOrder(local, remote);
  }
  const held = local ?? remote;
  return held && held.revision > (base?.revision ?? 0) ? held : undefined; // taken back on the other side
}

const SEPARATE_FIELDS = ['title', 'memo', 'receipts'] as const;
const TIMES = ['revision', 'updatedAt'] as const;

/** Two devices that changed different fields of one record have not contradicted each other. */
function mergeFields<T extends Entry>({ base, local, remote }: Versions<T>): T | undefined {
  if (!base || !local || !remote || sameContent(local, base) || sameContent(remote, base)) return undefined;
  const core = (record: T) => omit(record as Transaction, [...SEPARATE_FIELDS, ...TIMES]);
  const groups = [core, ...SEPARATE_FIELDS.map((field) => (record: T) => fieldOf(record as Transaction, field))];
  let merged: object = {};
  for (const group of groups) {
    const [before, here, there] = [group(base), group(local), group(remote)];
    if (sameContent(here, there) || sameContent(there, before)) merged = { ...merged, ...here };
    else if (sameContent(here, before)) merged = { ...merged, ...there };
    else return undefined;
  }
  const times = [local, remote].flatMap((record) => ('updatedAt' in record ? [record.updatedAt] : [])).sort();
  const revision = revisionAbove(revisionOf(local), revisionOf(remote));
  return { ...merged, revision, ...(times.length > 0 && { updatedAt: times.at(-1) }) } as T;
}

function fieldOf(record: Transaction, field: (typeof SEPARATE_FIELDS)[number]): object {
  return record[field] === undefined ? {} : { [field]: record[field] };
}
