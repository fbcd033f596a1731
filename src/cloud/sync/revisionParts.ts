/** A revision as it lies in the cloud: its units, sealed under the data key in one file or several. */
import { assertTextByteLimit, MAX_BACKUP_BYTES, MAX_PORTABLE_PAYLOAD_BYTES } from '../../ledger/limits';
import { canonicalSnapshotForWrite, VAULT_TOO_LARGE } from '../../ledger/snapshot/canonical';
import type { VaultSnapshot } from '../../ledger/types';
import { text } from '../../localization/translate';
import { createPacer, giveTurn } from '../../platform/pacer';
import { referenceReceipts } from '../../vault/files/receiptObjects';
import { openSealedFile, parseJsonBytes, readSealedFile, writeSealedFile } from '../../vault/files/sealedFile';
import { isZipArchive } from '../../vault/files/zipArchive';
import { type DataKey, type VaultHeader, validateVaultHeader } from '../../vault/keys';
import { assertSyncDelta, type SyncDelta, type SyncUnitKey, snapshotFromUnits, syncUnits } from '../../vault/syncUnits';
import { cloudFileTooLarge } from '../storage/cloudErrors';
import { checkedSnapshot } from './checkedSnapshot';
import {
  assertSyncFile,
  earlierSyncBuild,
  MAX_SYNC_PARTS,
  type SyncFileEntry,
  type SyncRevision,
  syncDamaged,
} from './revision';
import { sharedSyncSnapshot } from './sharedForm';

const FORMAT = { format: 'quonda-sync', version: 8, minimumReaderSchema: 9 } as const;
const PART_LABEL = 'sync-part-v8';
/** Characters of unit text after which a new part begins. */
const SYNC_PART_BYTES = 4_194_304;

const partPurpose = (revision: string, part: number) => `${PART_LABEL}:${revision}:${part}`;

/** The sealed files of a revision, in their order. */
export async function createSyncParts(
  header: VaultHeader,
  dataKey: DataKey,
  revision: SyncRevision,
): Promise<Uint8Array[]> {
  const { id, parents, kind, base, remove } = revision;
  assertSyncFile({ id, revision: id, parents, kind, base, depth: kind === 'full' ? 0 : 1, parts: 1 });
  assertSyncDelta(revision);
  const parts = await partTexts(revision);
  const sealed: Uint8Array[] = [];
  for (const [part, units] of parts.entries()) {
    await giveTurn();
    const head = { id, parents, kind, base, part, parts: parts.length, remove: part === 0 ? remove : [] };
    const payload = `${JSON.stringify(head).slice(0, -1)},"set":[${units.join(',')}]}`;
    assertTextByteLimit(payload, MAX_PORTABLE_PAYLOAD_BYTES, VAULT_TOO_LARGE);
    const bytes = new TextEncoder().encode(payload);
    try {
      const file = await writeSealedFile(
        { ...FORMAT, header, revision: id, part },
        dataKey,
        partPurpose(id, part),
        bytes,
      );
      if (file.length > MAX_BACKUP_BYTES) throw cloudFileTooLarge();
      sealed.push(file);
    } finally {
      bytes.fill(0);
    }
  }
  return sealed;
}

/** The JSON text of each unit, written once and shared out over the parts. */
async function partTexts({ set }: SyncRevision): Promise<string[][]> {
  const pace = createPacer();
  const parts: string[][] = [[]];
  let total = 0;
  let inPart = 0;
  for (const unit of set) {
    const unitText = JSON.stringify(unit);
    total += unitText.length;
    if (total > MAX_PORTABLE_PAYLOAD_BYTES) throw new Error(VAULT_TOO_LARGE);
    if (inPart > 0 && inPart + unitText.length > SYNC_PART_BYTES) {
      parts.push([]);
      inPart = 0;
    }
    parts.at(-1)?.push(unitText);
    inPart += unitText.length;
    await pace();
  }
  if (parts.length > MAX_SYNC_PARTS) throw new Error(VAULT_TOO_LARGE);
  return parts;
}

/** Undoes `createSyncParts` for the revision that a listing has told of. */
export async function readSyncRevision(
  files: readonly Uint8Array[],
  header: VaultHeader,
  dataKey: DataKey,
  entry: SyncFileEntry,
): Promise<SyncRevision> {
  assertSyncFile(entry);
  if (files.length !== entry.parts) throw syncDamaged();
  const { revision: id, parents, kind, base } = entry;
  const set: SyncDelta['set'][number][] = [];
  const seen = new Set<SyncUnitKey>();
  let remove: readonly SyncUnitKey[] = [];
  const pace = createPacer();
  for (const [part, bytes] of files.entries()) {
    const payload = await openPart(bytes, header, dataKey, entry, part);
    if (part === 0) remove = payload.remove;
    for (const unit of payload.set) {
      if (seen.has(unit[0])) throw syncDamaged();
      seen.add(unit[0]);
      set.push(unit);
    }
    await pace();
  }
  if (kind === 'full' && remove.length > 0) throw syncDamaged();
  return { id, parents, kind, ...(base !== undefined && { base }), set, remove };
}

async function openPart(
  bytes: Uint8Array,
  header: VaultHeader,
  dataKey: DataKey,
  entry: SyncFileEntry,
  part: number,
): Promise<SyncDelta> {
  if (bytes.length > MAX_BACKUP_BYTES) throw cloudFileTooLarge();
  if (!isZipArchive(bytes)) throw syncDamaged();
  const contents = readSealedFile(bytes, syncDamaged);
  assertOfThisVault(contents.meta, header);
  if (contents.meta.revision !== entry.revision || contents.meta.part !== part) throw syncDamaged();
  const plaintext = await openSealedFile(contents, dataKey, partPurpose(entry.revision, part), keyChanged);
  const payload = parseJsonBytes(plaintext, syncDamaged);
  if (!belongsTo(payload, entry, part)) throw syncDamaged();
  assertSyncDelta(payload);
  return payload;
}

function assertOfThisVault(meta: Readonly<Record<string, unknown>>, { vaultId }: VaultHeader): void {
  const { format, version, minimumReaderSchema, header } = meta;
  if (format === FORMAT.format) {
    if (Number(version) > FORMAT.version || Number(minimumReaderSchema) > FORMAT.minimumReaderSchema) throw newerSync();
    if (Number(version) < FORMAT.version) throw earlierSyncBuild();
  }
  const known =
    format === FORMAT.format && version === FORMAT.version && minimumReaderSchema === FORMAT.minimumReaderSchema;
  if (!known || (header as VaultHeader | undefined)?.vaultId !== vaultId) {
    throw new Error(text('The cloud copy belongs to a different vault. Restore its encrypted backup first.'));
  }
  validateVaultHeader(header);
}

function belongsTo(payload: unknown, entry: SyncFileEntry, part: number): boolean {
  const { id, parents, kind, base, parts, remove, ...rest } = (payload ?? {}) as Partial<SyncRevision> & {
    readonly part?: unknown;
    readonly parts?: unknown;
  };
  return (
    id === entry.revision &&
    JSON.stringify(parents) === JSON.stringify(entry.parents) &&
    kind === entry.kind &&
    (base ?? undefined) === entry.base &&
    rest.part === part &&
    parts === entry.parts &&
    (part === 0 || remove?.length === 0)
  );
}

function newerSync(): Error {
  return new Error(text('This cloud sync history needs a newer version of Quonda. Update Quonda and try again.'));
}

function keyChanged(): Error {
  return new Error(text('The cloud encryption key changed. Restore a current backup before enabling sync again.'));
}

// --- A whole vault as one revision

interface WholeVault {
  readonly id: string;
  readonly parents: readonly string[];
  readonly snapshot: VaultSnapshot;
}

export async function fullSyncRevision({ snapshot, id, parents }: WholeVault): Promise<SyncRevision> {
  const { snapshot: referenced } = await referenceReceipts(snapshot);
  const units = syncUnits(sharedSyncSnapshot(canonicalSnapshotForWrite(referenced, 'refs')));
  return { id, parents, kind: 'full', set: [...units], remove: [] };
}

export async function createSyncFile(header: VaultHeader, dataKey: DataKey, vault: WholeVault): Promise<Uint8Array[]> {
  return createSyncParts(header, dataKey, await fullSyncRevision(vault));
}

export async function readSyncFile(
  files: readonly Uint8Array[],
  header: VaultHeader,
  dataKey: DataKey,
  entry: SyncFileEntry,
): Promise<WholeVault> {
  const { id, parents, kind, set } = await readSyncRevision(files, header, dataKey, entry);
  if (kind !== 'full') throw syncDamaged();
  const snapshot = snapshotFromUnits(new Map(set), new Date().toISOString());
  return { id, parents, snapshot: await checkedSnapshot(snapshot) };
}
