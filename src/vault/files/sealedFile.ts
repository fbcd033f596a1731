import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { BACKUP_CONTAINER_ALLOWANCE_BYTES, CHUNK_BYTES } from '../../ledger/limits';
import { isRecord } from '../../ledger/recordFields';
import type { VaultSnapshot, Wallet } from '../../ledger/types';
import { secureRandomBytes } from '../../platform/crypto';
import { bytesFromHex } from '../crypto/hex';
import { type ErrorFactory, openStream, SALT_BYTES, sealedStreamBytes, sealStream } from '../crypto/sealedStream';
import type { DataKey, VaultHeader } from '../keys';
import { type ArchiveEntry, archiveLength, type BytesToCome, readArchive, writeArchive } from './zipArchive';

const HEADER_NAME = 'header.json';
const PAYLOAD_NAME = 'payload.enc';
const CIPHER = 'aes-256-gcm';

export interface SealedFileContents {
  /** The plain header, as found. Each kind of file checks its own fields before it opens the payload. */
  readonly meta: Readonly<Record<string, unknown>>;
  /** SHA-256 of the header's exact bytes. The payload opens only with it. */
  readonly digest: string;
  readonly payload: Uint8Array;
  readonly extras: ReadonlyMap<string, Uint8Array>;
}

/** Which entries a kind of file may have beside its header and payload, and how many. */
export interface SealedFileExtras {
  readonly pattern: RegExp;
  readonly max: number;
}

/**
 * An archive of a plain header and a sealed payload. The header carries the vault's, so that the passphrase or the
 * recovery phrase opens the file on any device. The payload's plain bytes stay the caller's to wipe. `file` is a
 * place for the whole, as long as `sealedFileLength`.
 */
export async function writeSealedFile<Meta extends { readonly header: VaultHeader }>(
  meta: Meta,
  dataKey: DataKey,
  purpose: string,
  payload: Uint8Array | BytesToCome,
  extras: readonly ArchiveEntry[] = [],
  file?: Uint8Array,
): Promise<Uint8Array> {
  const salt = secureRandomBytes(SALT_BYTES);
  const header = headerBytes(meta, salt);
  if (header.length > BACKUP_CONTAINER_ALLOWANCE_BYTES) throw new Error('The vault header is too large.');
  const boundPurpose = `${purpose}:${digestHex(header)}`;
  const sealed: BytesToCome = {
    length: sealedStreamBytes(payload.length),
    writeTo: async (place) =>
      sealStream(dataKey, meta.header.vaultId, boundPurpose, salt, await plainBytes(payload, place), place),
  };
  return writeArchive([[HEADER_NAME, header], [PAYLOAD_NAME, sealed], ...extras], file);
}

/** Bytes that are still to be made stand at the end of the place until their own ciphertext covers them. */
async function plainBytes(payload: Uint8Array | BytesToCome, place: Uint8Array): Promise<Uint8Array> {
  if (payload instanceof Uint8Array) return payload;
  const plaintext = place.subarray(place.length - payload.length);
  await payload.writeTo(plaintext);
  return plaintext;
}

/** Of a file without extras. */
export function sealedFileLength(meta: object, payloadBytes: number): number {
  const header = headerBytes(meta, new Uint8Array(SALT_BYTES));
  return archiveLength([
    [HEADER_NAME, header],
    [PAYLOAD_NAME, { length: sealedStreamBytes(payloadBytes) }],
  ]);
}

function headerBytes(meta: object, salt: Uint8Array): Uint8Array {
  return utf8ToBytes(JSON.stringify({ ...meta, chunk: CHUNK_BYTES, cipher: CIPHER, salt: bytesToHex(salt) }));
}

/** Takes the file apart without a key. Payload and extras are views into it. */
export function readSealedFile(
  bytes: Uint8Array,
  damaged: ErrorFactory,
  options?: SealedFileExtras,
): SealedFileContents {
  const allowsName = (name: string) =>
    name === HEADER_NAME || name === PAYLOAD_NAME || (options?.pattern.test(name) ?? false);
  const extras = readArchive(bytes, allowsName, 2 + (options?.max ?? 0), damaged);
  const header = extras.get(HEADER_NAME);
  const payload = extras.get(PAYLOAD_NAME);
  if (!header || !payload || header.length > BACKUP_CONTAINER_ALLOWANCE_BYTES) throw damaged();
  extras.delete(HEADER_NAME);
  extras.delete(PAYLOAD_NAME);
  const meta = decodeJson(header, damaged);
  if (!isRecord(meta)) throw damaged();
  return { meta, digest: digestHex(header), payload, extras };
}

/** Returns the payload's plain bytes, which the caller wipes. */
export async function openSealedFile(
  { meta, digest, payload }: SealedFileContents,
  dataKey: DataKey,
  purpose: string,
  damaged: ErrorFactory,
): Promise<Uint8Array> {
  const { chunk, cipher, salt, header } = meta;
  const vaultId = isRecord(header) ? header.vaultId : undefined;
  const sealedHere = chunk === CHUNK_BYTES && cipher === CIPHER && typeof salt === 'string' && SALT.test(salt);
  if (!sealedHere || typeof vaultId !== 'string') throw damaged();
  return openStream(dataKey, vaultId, `${purpose}:${digest}`, bytesFromHex(salt), payload, damaged);
}

const SALT = /^[0-9a-f]{64}$/;

/** For decrypted bytes: they are wiped, whether they are JSON or not. */
export function parseJsonBytes(bytes: Uint8Array, damaged: ErrorFactory): unknown {
  try {
    return decodeJson(bytes, damaged);
  } finally {
    bytes.fill(0);
  }
}

/** The active wallet is a copy of one of the list, which a file needs only once. */
export function withoutActiveCopy(snapshot: VaultSnapshot): VaultSnapshot | Omit<VaultSnapshot, 'wallet'> {
  if (!snapshot.wallets) return snapshot;
  const { wallet: _activeCopy, ...portable } = snapshot;
  return portable;
}

/** Undoes `withoutActiveCopy` on what a file held, which has yet to be validated. */
export function restoreActiveCopy(value: unknown, damaged: ErrorFactory): object {
  if (!isRecord(value)) throw damaged();
  if (!Array.isArray(value.wallets) || value.wallet !== undefined) return value;
  const wallets: readonly (Partial<Wallet> | null)[] = value.wallets;
  const wallet = wallets.find((candidate) => candidate?.settings?.walletId === value.activeWalletId);
  if (!wallet) throw damaged();
  return { ...value, wallet };
}

function decodeJson(bytes: Uint8Array, damaged: ErrorFactory): unknown {
  try {
    return JSON.parse(new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes));
  } catch {
    throw damaged();
  }
}

function digestHex(bytes: Uint8Array): string {
  return bytesToHex(sha256(bytes));
}
