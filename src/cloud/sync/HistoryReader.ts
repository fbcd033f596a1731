import { MAX_BACKUP_BYTES } from '../../ledger/limits';
import { text } from '../../localization/translate';
import { createPacer } from '../../platform/pacer';
import { type SyncUnitKey, type SyncValue, syncPrints } from '../../vault/syncUnits';
import { cloudFileTooLarge } from '../storage/cloudErrors';
import type { CloudAccess } from './cloudAccess';
import { type SyncFileEntry, type SyncRevision, stillArriving } from './revision';
import { readSyncRevision } from './revisionParts';
import type { UnitChanges } from './SyncContent';
import { syncDownload } from './syncFiles';
import { type SyncEntries, syncPathTo } from './syncHistory';
import type { SyncPrints } from './syncState';

const SYNC_FETCH_BYTES = 134_217_728;

/** A state that this device knows: the others are told by what differs from it. */
export interface KnownState {
  /** The revision that holds it, if one does. */
  readonly revision: string | undefined;
  readonly prints: SyncPrints;
}

/** Reads what revisions hold, each from the cloud only once and no more of them than needed. */
export class HistoryReader {
  private readonly revisions = new Map<string, Promise<SyncRevision>>();
  private fetchedBytes = 0;

  constructor(
    private readonly access: CloudAccess,
    private readonly entries: SyncEntries,
    private readonly known: KnownState,
  ) {}

  /** What differs between the known state and a revision. */
  async changesOf(revision: string): Promise<UnitChanges> {
    const { known, entries } = this;
    const changes = new Map<SyncUnitKey, SyncValue | undefined>();
    const keep = (key: SyncUnitKey, value: SyncValue | undefined) => changes.has(key) || changes.set(key, value);
    if (revision === known.revision) return changes;
    const pace = createPacer();
    const path = known.revision === undefined ? undefined : syncPathTo(entries, revision, known.revision);
    // A delta holds its differences from every parent, so any way back to the known state will do.
    for (const entry of path?.slice(0, -1) ?? this.downToFull(revision)) {
      const { kind, set, remove } = await this.fetch(entry);
      if (kind === 'delta') {
        for (const [key, value] of set) keep(key, value);
        for (const key of remove) keep(key, undefined);
        continue;
      }
      const prints = await syncPrints(set);
      for (const [key, value] of set) {
        if (prints.get(key) !== known.prints.get(key)) keep(key, value);
        await pace();
      }
      for (const key of known.prints.keys()) if (!prints.has(key)) keep(key, undefined);
      break;
    }
    return changes;
  }

  private downToFull(revision: string): SyncFileEntry[] {
    const chain: SyncFileEntry[] = [];
    for (let at: string | undefined = revision; at !== undefined; at = chain.at(-1)?.base) {
      const entry = this.entries.get(at);
      if (!entry) throw stillArriving();
      chain.push(entry);
    }
    return chain;
  }

  private fetch(entry: SyncFileEntry): Promise<SyncRevision> {
    const revision = this.revisions.get(entry.revision) ?? this.download(entry);
    this.revisions.set(entry.revision, revision);
    return revision;
  }

  private async download(entry: SyncFileEntry): Promise<SyncRevision> {
    if ((entry.size ?? 0) > entry.parts * MAX_BACKUP_BYTES) throw cloudFileTooLarge();
    const { storage, header, dataKey, options } = this.access;
    const parts = await syncDownload(storage, entry, options);
    this.fetchedBytes += parts.reduce((sum, part) => sum + part.length, 0);
    if (this.fetchedBytes > SYNC_FETCH_BYTES) {
      throw new Error(text('The cloud branches are too large to reconcile in one session. Review encrypted backups.'));
    }
    return readSyncRevision(parts, header, dataKey, entry);
  }
}
