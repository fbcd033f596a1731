/** Revisions as files in the person's cloud storage. A revision appears there at once, when its first part does. */
import { isRecord } from '../../ledger/recordFields';
import type { DataKey, VaultHeader } from '../../vault/keys';
import { CloudRequestError } from '../storage/cloudErrors';
import type { CloudFile, CloudRequestOptions, CloudStorage } from '../storage/storageTypes';
import {
  authenticateSyncCatalog,
  earlierSyncBuild,
  MAX_SYNC_PARTS,
  type SyncDescriptor,
  type SyncFileEntry,
  type SyncRevision,
  stillArriving,
  syncCatalogProof,
  syncDamaged,
} from './revision';
import { createSyncParts } from './revisionParts';

export interface SyncHistory {
  /** In the order in which the listing first names them. */
  readonly files: readonly SyncFileEntry[];
  /** Parts of uploads and removals that ended half way. */
  readonly orphans: readonly CloudFile[];
}

export interface SyncUploadOptions extends CloudRequestOptions {
  /** Runs when all parts but the first are stored: the next request makes the revision appear. */
  readonly beforeItAppears?: () => Promise<void>;
}

const EXTENSION = '.quonda';
const MAX_CATALOG_LENGTH = 8192;
const PART_NAME = /^([A-Za-z0-9_-]{1,128})-(\d{1,2})\.quonda$/;

const syncPrefix = (vaultId: string) => `quonda-sync-${vaultId}-`;

export function syncPartName(vaultId: string, revision: string, index: number): string {
  return `${syncPrefix(vaultId)}${revision}-${index}${EXTENSION}`;
}

/** The text beside a revision's first part. */
export function syncCatalog(
  vaultId: string,
  dataKey: DataKey,
  revision: string,
  parents: readonly string[],
  descriptor: SyncDescriptor = { kind: 'full', depth: 0, parts: 1 },
): string {
  const { kind, base, depth, parts } = descriptor;
  const proof = syncCatalogProof(vaultId, dataKey, revision, parents, descriptor);
  return JSON.stringify({ revision, parents, kind, base, depth, parts, proof });
}

export async function uploadSyncRevision(
  storage: CloudStorage,
  header: VaultHeader,
  dataKey: DataKey,
  revision: SyncRevision,
  depth = 0,
  { beforeItAppears, ...options }: SyncUploadOptions = {},
): Promise<void> {
  const { id, parents, kind, base } = revision;
  const [first, ...others] = await createSyncParts(header, dataKey, revision);
  const send = (index: number, bytes: Uint8Array, description?: string) =>
    storage.upload(syncPartName(header.vaultId, id, index), bytes, description, options);
  for (let index = others.length; index > 0; index--) await send(index, others[index - 1] as Uint8Array);
  await beforeItAppears?.();
  const descriptor = { kind, depth, parts: others.length + 1, ...(base !== undefined && { base }) };
  await send(0, first as Uint8Array, syncCatalog(header.vaultId, dataKey, id, parents, descriptor));
}

export async function listSyncFiles(
  storage: CloudStorage,
  vaultId: string,
  dataKey: DataKey,
  options: CloudRequestOptions = {},
): Promise<readonly SyncFileEntry[]> {
  return (await listSyncHistory(storage, vaultId, dataKey, options)).files;
}

export async function listSyncHistory(
  storage: CloudStorage,
  vaultId: string,
  dataKey: DataKey,
  options: CloudRequestOptions = {},
  now = Date.now(),
): Promise<SyncHistory> {
  const listed = await storage.list(syncPrefix(vaultId), options);
  const identityOf = ({ id, name }: CloudFile) =>
    storage.provider === 'icloud' ? name.slice(0, -EXTENSION.length) : id;
  const revisions = partsByRevision(listed, syncPrefix(vaultId));
  const entries = [...revisions].flatMap(([revision, parts]) => readEntry(revision, parts, identityOf) ?? []);
  await authenticateSyncCatalog(entries, vaultId, dataKey);
  const files = withoutLost(entries, now);
  const whole = new Set(files.map(({ revision }) => revision));
  const orphans = [...revisions].flatMap(([revision, parts]) => (whole.has(revision) ? [] : [...parts.values()]));
  return { files, orphans };
}

const DAY_MS = 86_400_000;

/**
 * A delta whose base is missing may wait for it. After a day it never comes: the base was removed with all that is old,
 * or the storage was emptied while the delta was sent. Whoever sent it still has all of it, and no device may wait for ever.
 * What only lost ones were built on is as old: left alone, it would count as another device's latest work.
 */
function withoutLost(entries: readonly SyncFileEntry[], now: number, left = entries): readonly SyncFileEntry[] {
  const listed = new Set(left.map(({ revision }) => revision));
  const [named, stillNamed] = [parentsOf(entries), parentsOf(left)];
  const isLost = ({ revision, base, modifiedTime }: SyncFileEntry) =>
    (named.has(revision) && !stillNamed.has(revision)) ||
    (base !== undefined && !listed.has(base) && now - Date.parse(modifiedTime ?? '') > DAY_MS);
  const found = left.filter((entry) => !isLost(entry));
  return found.length < left.length ? withoutLost(entries, now, found) : left;
}

const parentsOf = (entries: readonly SyncFileEntry[]) => new Set(entries.flatMap(({ parents }) => parents));

type Parts = ReadonlyMap<number, CloudFile>;

function partsByRevision(listed: readonly CloudFile[], prefix: string): ReadonlyMap<string, Parts> {
  const revisions = new Map<string, Map<number, CloudFile>>();
  for (const file of listed) {
    if (!file.name.startsWith(prefix) || !file.name.endsWith(EXTENSION)) continue;
    const [, revision, index] = PART_NAME.exec(file.name.slice(prefix.length)) ?? [];
    if (revision === undefined) {
      if (file.description !== undefined) throw earlierSyncBuild();
      continue;
    }
    const parts = revisions.get(revision) ?? new Map<number, CloudFile>();
    revisions.set(revision, parts.set(Number(index), file));
  }
  return revisions;
}

/** Nothing for a revision that is not whole. */
function readEntry(revision: string, parts: Parts, identityOf: (file: CloudFile) => string): SyncFileEntry | undefined {
  const first = parts.get(0);
  if (first?.description === undefined) return undefined;
  const catalog = readCatalog(first.description);
  if (catalog.revision !== revision) throw syncDamaged();
  if (catalog.parts === undefined) throw earlierSyncBuild();
  const count = Math.min(Number(catalog.parts) || 0, MAX_SYNC_PARTS);
  const files = Array.from({ length: count }, (_, index) => parts.get(index));
  if (!files.every((file) => file !== undefined) || parts.size > count) return undefined;
  const size = files.reduce((sum, file) => sum + (Number(file.size) || 0), 0);
  const { parents, kind, base, depth, proof } = catalog;
  return {
    id: identityOf(first),
    objects: files.map(identityOf),
    revision,
    parents,
    kind,
    ...(base !== undefined && { base }),
    depth,
    parts: catalog.parts,
    proof,
    ...(size > 0 && { size }),
    ...(first.modifiedTime !== undefined && { modifiedTime: first.modifiedTime }),
  };
}

/** Of the shape that its proof will be checked against. */
function readCatalog(description: string): SyncFileEntry {
  if (description.length > MAX_CATALOG_LENGTH) throw stillArriving();
  let catalog: unknown;
  try {
    catalog = JSON.parse(description);
  } catch {
    throw stillArriving();
  }
  if (!isRecord(catalog)) throw syncDamaged();
  return catalog as unknown as SyncFileEntry;
}

/** The parts of a revision, in their order. Another device may have removed them since they were listed. */
export async function syncDownload(
  storage: CloudStorage,
  { id, objects = [id] }: Pick<SyncFileEntry, 'id'> & { readonly objects?: readonly string[] },
  options: CloudRequestOptions = {},
): Promise<Uint8Array[]> {
  const parts: Uint8Array[] = [];
  for (const object of objects) {
    const name = storage.provider === 'icloud' ? object + EXTENSION : '';
    const part = storage.download({ id: object, name }, options).catch((error) => {
      throw error instanceof CloudRequestError && error.kind === 'missing' ? stillArriving() : error;
    });
    parts.push(await part);
  }
  return parts;
}
