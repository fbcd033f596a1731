/** One step of a vault's shared history, and the short catalogue by which devices list it without a download. */
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { text } from '../../localization/translate';
import { createPacer } from '../../platform/pacer';
import type { DataKey } from '../../vault/keys';
import type { SyncDelta } from '../../vault/syncUnits';
import { SyncOvertakenError } from './SyncOvertakenError';

/** "full" holds every unit. "delta" holds what differs from any of its parents, so it applies over each of them. */
export interface SyncRevision extends SyncDelta {
  readonly id: string;
  /** The heads that it was built on. */
  readonly parents: readonly string[];
  readonly kind: 'full' | 'delta';
  /** Of a delta: the parent over which it is read when nothing else is known. */
  readonly base?: string;
}

export interface SyncDescriptor extends Pick<SyncRevision, 'kind' | 'base'> {
  /** How many deltas lie between it and a full revision. */
  readonly depth: number;
  readonly parts: number;
}

/** One revision as a listing tells of it. */
export interface SyncFileEntry extends SyncDescriptor {
  /** Of its first part in the cloud. */
  readonly id: string;
  /** Of all its parts, in order. */
  readonly objects: readonly string[];
  readonly revision: string;
  readonly parents: readonly string[];
  readonly proof: string;
  readonly size?: number;
  readonly modifiedTime?: string;
}

export const MAX_SYNC_PARTS = 64;
export const MAX_DELTA_DEPTH = 64;
const MAX_PARENTS = 32;
const PROOF_TAG = 'quonda-sync-catalogue-v1';
const IDENTITY = /^[A-Za-z0-9_-]{1,128}$/;

export function syncDamaged(): Error {
  return new Error(text('The cloud sync history is incomplete or damaged.'));
}

export function earlierSyncBuild(): Error {
  return new Error(text('This cloud sync history was written by an earlier Quonda test build and cannot be read.'));
}

/** The next cycle may find what is missing. */
export function stillArriving(): Error {
  return new SyncOvertakenError(
    text('The cloud sync history is still arriving or has missing files. Try again later.'),
  );
}

/** Refuses an entry that no revision could have. */
export function assertSyncFile(
  entry: Pick<SyncFileEntry, 'id' | 'revision' | 'parents' | 'kind' | 'base' | 'depth' | 'parts'>,
): void {
  const { id, revision, parents, kind, base, depth, parts } = entry;
  const valid =
    isIdentity(id) &&
    isIdentity(revision) &&
    isWhole(parts, 1, MAX_SYNC_PARTS) &&
    Array.isArray(parents) &&
    parents.length <= MAX_PARENTS &&
    new Set(parents).size === parents.length &&
    parents.every((parent) => isIdentity(parent) && parent !== revision) &&
    (kind === 'full'
      ? base === undefined && depth === 0
      : kind === 'delta' && base !== undefined && parents.includes(base) && isWhole(depth, 1, MAX_DELTA_DEPTH));
  if (!valid) throw syncDamaged();
}

const isIdentity = (value: unknown) => typeof value === 'string' && IDENTITY.test(value);
const isWhole = (value: unknown, least: number, most: number) =>
  Number.isInteger(value) && (value as number) >= least && (value as number) <= most;

/** Only who has the data key can write it, so nobody else can rearrange the history. */
export function syncCatalogProof(
  vaultId: string,
  dataKey: DataKey,
  revision: string,
  parents: readonly string[],
  { kind, base, depth, parts }: SyncDescriptor,
): string {
  const claim = JSON.stringify([PROOF_TAG, vaultId, revision, parents, kind, base ?? null, depth, parts]);
  return bytesToHex(hmac(sha256, dataKey, utf8ToBytes(claim)));
}

export async function authenticateSyncCatalog(
  entries: readonly SyncFileEntry[],
  vaultId: string,
  dataKey: DataKey,
): Promise<void> {
  const pace = createPacer();
  for (const entry of entries) {
    assertSyncFile(entry);
    if (syncCatalogProof(vaultId, dataKey, entry.revision, entry.parents, entry) !== entry.proof) {
      throw new Error(
        text(
          'The cloud sync history could not be authenticated. Restore a current encrypted backup or review your cloud account.',
        ),
      );
    }
    await pace();
  }
}
