import type { SyncUnitKey, SyncValue } from '../../vault/syncUnits';
import type { ResolvedValues, SyncDifference, SyncPath } from './Choices';
import type { CloudAccess } from './cloudAccess';
import { HistoryReader } from './HistoryReader';
import { isBehind } from './isBehind';
import { type MergedContent, mergeContents } from './mergeContents';
import type { DeviceContent } from './readDevice';
import type { SyncFileEntry } from './revision';
import type { SyncContent } from './SyncContent';
import { withSingleBudgets } from './singleBudgets';
import { entriesByRevision, SyncAncestry, type SyncEntries, sentContent } from './syncHistory';
import type { SentRevision, SyncState } from './syncState';

/** What this device knows of the history from earlier cycles. */
export interface KnownHistory {
  readonly checkpoint: string | undefined;
  readonly state: SyncState | undefined;
  readonly sent: readonly SentRevision[];
}

export interface CloudHead {
  readonly entry: SyncFileEntry;
  readonly content: SyncContent;
  /** Brings nothing that this device, or a head before it, does not hold. */
  readonly isKnown: boolean;
  /** Of any other one: the last state that it and this device, with the heads before it, both come from. */
  readonly base: SyncContent | undefined;
}

/** The states in a vault's history, and what becomes of this device's content when the latest of them join it. */
export class CloudStates {
  private readonly entries: SyncEntries;
  private ancestry: SyncAncestry;
  private readonly reader: HistoryReader;
  private readonly sent: ReadonlyMap<string, SentRevision>;

  constructor(
    access: CloudAccess,
    private readonly known: KnownHistory,
    private readonly device: DeviceContent,
    files: readonly SyncFileEntry[],
  ) {
    const { state, sent } = known;
    this.entries = entriesByRevision(files);
    this.sent = new Map(sent.map((revision) => [sentContent(revision.revision), revision]));
    this.ancestry = this.readAncestry();
    // Without an agreed state, the others are told by what differs from this device.
    const reference = { revision: state?.checkpoint, prints: state?.prints ?? device.prints };
    this.reader = new HistoryReader(access, this.entries, reference);
  }

  private readAncestry(options?: { readonly mayAssume: boolean }): SyncAncestry {
    const { checkpoint, sent } = this.known;
    const sentIds = sent.map(({ revision }) => revision);
    return new SyncAncestry(this.entries, checkpoint, sentIds, options);
  }

  /** The history still has what this device last agreed on. */
  get hasCheckpoint(): boolean {
    return this.entries.has(this.known.checkpoint ?? '');
  }

  async readHeads(entries: readonly SyncFileEntry[]): Promise<readonly CloudHead[]> {
    if (this.ancestry.assumesCheckpoint && (await this.isSetBack(entries))) {
      this.ancestry = this.readAncestry({ mayAssume: false });
    }
    const heads: CloudHead[] = [];
    let past = this.ancestry.local;
    for (const entry of entries) {
      const content = await this.contentOf(entry.revision);
      const headPast = this.ancestry.pastOf([entry.revision]);
      const isKnown = past.has(entry.revision);
      heads.push({ entry, content, isKnown, base: isKnown ? undefined : await this.commonContent(past, headPast) });
      past = new Set([...past, ...headPast]);
    }
    return heads;
  }

  /** This device's content with all that the heads have brought. */
  async merge(heads: readonly CloudHead[], resolved?: ResolvedValues): Promise<MergedContent> {
    let { content } = this.device;
    const differences: SyncDifference[] = [];
    const options = { resolved, isAssumed: this.ancestry.assumesCheckpoint, isOnlyRemote: heads.length === 1 };
    for (const head of heads) {
      if (head.isKnown) continue;
      const merged = await mergeContents(head.base, content, head.content, options);
      content = merged.content;
      differences.push(...merged.differences);
    }
    return { content: await withSingleBudgets(content, resolved), differences };
  }

  /** The storage shows an earlier state as its latest: it was restored, lags behind, or somebody tampers with it. */
  private async isSetBack(heads: readonly SyncFileEntry[]): Promise<boolean> {
    for (const { revision } of heads) {
      if (isBehind(await this.contentOf(revision), this.device.agreed)) return true;
    }
    return false;
  }

  private async contentOf(revision: string): Promise<SyncContent> {
    const sent = this.sent.get(revision);
    if (!sent) return this.device.agreed.with(await this.reader.changesOf(revision));
    const back = new Map<SyncUnitKey, SyncValue | undefined>(sent.set);
    for (const key of sent.remove) back.set(key, undefined);
    return (await this.contentOf(sent.revision)).with(back);
  }

  private readonly isReadable = (revision: string): boolean =>
    this.entries.has(this.sent.get(revision)?.revision ?? revision) || revision === this.known.state?.checkpoint;

  /** The latest state that both come from. Where there are several, it is what becomes of them together. */
  private async commonContent(
    first: ReadonlySet<string>,
    second: ReadonlySet<string>,
  ): Promise<SyncContent | undefined> {
    let common: SyncContent | undefined;
    let past: ReadonlySet<string> = new Set();
    for (const revision of this.ancestry.newestCommon(first, second, this.isReadable)) {
      const content = await this.contentOf(revision);
      const contentPast = this.ancestry.pastOf([revision]);
      common = common ? await mergedPast(await this.commonContent(past, contentPast), common, content) : content;
      past = new Set([...past, ...contentPast]);
    }
    return common;
  }
}

/** What two earlier states have in common. Where they contradict each other it says nothing, so a later choice counts. */
async function mergedPast(
  base: SyncContent | undefined,
  first: SyncContent,
  second: SyncContent,
): Promise<SyncContent> {
  const { content, differences } = await mergeContents(base, first, second);
  const values = differences.filter(({ path }) => path.split('/').length > 2 && !path.endsWith('/currency'));
  if (values.length === 0) return content;
  const resolved = new Map<SyncPath, undefined>(values.map(({ path }) => [path, undefined]));
  return (await mergeContents(base, first, second, { resolved })).content;
}
