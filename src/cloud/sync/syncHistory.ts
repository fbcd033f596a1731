/** The graph of revisions: which are the latest, and what two of them have in common. */
import { text } from '../../localization/translate';
import { assertSyncFile, type SyncFileEntry, stillArriving, syncDamaged } from './revision';

const MAX_REVISIONS = 4096;
const MAX_HEADS = 16;

export type SyncEntries = ReadonlyMap<string, SyncFileEntry>;

export function entriesByRevision(entries: readonly SyncFileEntry[]): SyncEntries {
  return new Map(entries.map((entry) => [entry.revision, entry]));
}

/** The revisions that no other was built on. Refuses a history that cannot be. */
export function syncHeads(entries: readonly SyncFileEntry[]): SyncFileEntry[] {
  if (entries.length > MAX_REVISIONS) {
    throw new Error(
      text('The cloud sync history needs maintenance. Save an independent encrypted backup before continuing.'),
    );
  }
  entries.forEach(assertSyncFile);
  const listed = entriesByRevision(entries);
  if (listed.size < entries.length) {
    throw new Error(text('The cloud sync history contains duplicate revisions.'));
  }
  for (const { base } of entries) if (base !== undefined && !listed.has(base)) throw stillArriving();
  parentsFirst(entries);
  const parents = new Set(entries.flatMap((entry) => entry.parents));
  const heads = entries.filter(({ revision }) => !parents.has(revision));
  if (heads.length > MAX_HEADS) {
    throw new Error(
      text('Too many devices changed this vault independently. Review your cloud copies before syncing.'),
    );
  }
  return heads;
}

/** Each revision after all that it was built on. Refuses a circle, in which none can be the first. */
export function parentsFirst(entries: readonly SyncFileEntry[]): readonly SyncFileEntry[] {
  const listed = entriesByRevision(entries);
  const children = new Map<string, SyncFileEntry[]>();
  const waiting = new Map<SyncFileEntry, number>();
  for (const entry of entries) {
    const known = entry.parents.filter((parent) => listed.has(parent));
    waiting.set(entry, known.length);
    for (const parent of known) children.set(parent, [...(children.get(parent) ?? []), entry]);
  }
  const order = entries.filter((entry) => waiting.get(entry) === 0);
  for (const { revision } of order) {
    for (const child of children.get(revision) ?? []) {
      const left = (waiting.get(child) ?? 0) - 1;
      waiting.set(child, left);
      if (left === 0) order.push(child);
    }
  }
  if (order.length < entries.length) throw syncDamaged();
  return order;
}

/** The entries on a shortest way from a revision back to an earlier one, both included. Nothing when there is none. */
export function syncPathTo(entries: SyncEntries, from: string, to: string): SyncFileEntry[] | undefined {
  const metFrom = new Map<string, string | undefined>([[from, undefined]]);
  for (const revision of metFrom.keys()) {
    if (!entries.has(revision)) continue;
    if (revision === to) return wayBack(entries, metFrom, to);
    for (const parent of entries.get(revision)?.parents ?? []) if (!metFrom.has(parent)) metFrom.set(parent, revision);
  }
  return undefined;
}

function wayBack(entries: SyncEntries, metFrom: ReadonlyMap<string, string | undefined>, to: string): SyncFileEntry[] {
  const way: SyncFileEntry[] = [];
  for (let at: string | undefined = to; at !== undefined; at = metFrom.get(at))
    way.unshift(entries.get(at) as SyncFileEntry);
  return way;
}

/**
 * Tells what two states come from. A device's own content stands in no listing: its past is the revision that it agreed
 * on last, and every content that it has sent since without learning what became of it.
 */
export class SyncAncestry {
  private readonly parents = new Map<string, readonly string[]>();
  /** Of this device's content. */
  readonly local: ReadonlySet<string>;
  /** The checkpoint is no longer listed, and no listed revision names it. */
  readonly assumesCheckpoint: boolean;

  constructor(
    entries: SyncEntries,
    checkpoint: string | undefined,
    sent: readonly string[],
    { mayAssume = true }: { readonly mayAssume?: boolean } = {},
  ) {
    let latest = checkpoint === undefined ? [] : [checkpoint];
    for (const revision of sent) {
      this.parents.set(sentContent(revision), latest);
      latest = [sentContent(revision)];
    }
    for (const { revision, parents } of entries.values()) {
      this.parents.set(revision, sent.includes(revision) ? [...parents, sentContent(revision)] : parents);
    }
    const named = new Set([...entries.values()].flatMap(({ parents }) => parents));
    this.assumesCheckpoint =
      mayAssume && checkpoint !== undefined && !entries.has(checkpoint) && !named.has(checkpoint);
    if (this.assumesCheckpoint) this.assumePrunedPast(named, checkpoint as string);
    this.local = this.pastOf(latest);
  }

  /** What was removed from a history that goes on descends from a checkpoint that was removed as well. */
  private assumePrunedPast(named: ReadonlySet<string>, checkpoint: string): void {
    for (const revision of named) if (!this.parents.has(revision)) this.parents.set(revision, [checkpoint]);
  }

  /** The revisions themselves and all that they come from. */
  pastOf(revisions: Iterable<string>): ReadonlySet<string> {
    const past = new Set(revisions);
    for (const revision of past) for (const parent of this.parents.get(revision) ?? []) past.add(parent);
    return past;
  }

  /** The latest states that both come from and that can still be read. */
  newestCommon(
    first: ReadonlySet<string>,
    second: ReadonlySet<string>,
    isReadable: (revision: string) => boolean,
  ): string[] {
    const common = new Set([...first].filter((revision) => second.has(revision) && isReadable(revision)));
    const earlier = this.pastOf([...common].flatMap((revision) => this.parents.get(revision) ?? []));
    return [...common].filter((revision) => !earlier.has(revision)).sort();
  }
}

/** Names what a device had itself when it sent a revision that holds more. */
export const sentContent = (revision: string) => `sent:${revision}`;
