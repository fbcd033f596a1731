import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { CHUNK_BYTES, SEAL_BYTES } from '../../ledger/limits';
import { aesGcm } from '../../platform/crypto';
import type { AesGcm } from '../../platform/cryptoContract';
import { createPacer } from '../../platform/pacer';
import { sealingContext } from './chunks';

/** Every stream has a salt of its own, and with it a key of its own. */
export const SALT_BYTES = 32;

const SEALED_CHUNK_BYTES = CHUNK_BYTES + SEAL_BYTES;

/** Makes the error that a damaged file is reported with, in the words of its kind of file. */
export type ErrorFactory = () => Error;

/** The length of the sealed stream of a payload. */
export function sealedStreamBytes(payloadBytes: number): number {
  return payloadBytes + chunkCount(payloadBytes) * SEAL_BYTES;
}

/** A place for the `output` may end with the plaintext itself: each chunk is sealed before its own bytes are needed. */
export async function sealStream(
  key: Uint8Array,
  vaultId: string,
  purpose: string,
  salt: Uint8Array,
  plaintext: Uint8Array,
  output: Uint8Array = new Uint8Array(sealedStreamBytes(plaintext.length)),
): Promise<Uint8Array> {
  const cipher = await streamCipher(key, vaultId, purpose, salt);
  const chunks = chunkCount(plaintext.length);
  const pace = createPacer();
  for (let index = 0; index < chunks; index += 1) {
    const chunk = plaintext.subarray(index * CHUNK_BYTES, (index + 1) * CHUNK_BYTES);
    const place = output.subarray(index * SEALED_CHUNK_BYTES, (index + 1) * SEALED_CHUNK_BYTES);
    await cipher.seal(chunk, chunkContext(vaultId, purpose, index, chunks), place);
    await pace();
  }
  return output;
}

/** Returns the whole payload or throws `damaged()`, never a part of it. */
export async function openStream(
  key: Uint8Array,
  vaultId: string,
  purpose: string,
  salt: Uint8Array,
  sealed: Uint8Array,
  damaged: ErrorFactory,
): Promise<Uint8Array> {
  const chunks = Math.ceil(sealed.length / SEALED_CHUNK_BYTES);
  const lastBytes = sealed.length - (chunks - 1) * SEALED_CHUNK_BYTES;
  // Only an empty payload ends with an empty chunk.
  if (chunks === 0 || lastBytes < SEAL_BYTES || (chunks > 1 && lastBytes === SEAL_BYTES)) throw damaged();
  const output = new Uint8Array(sealed.length - chunks * SEAL_BYTES);
  try {
    const cipher = await streamCipher(key, vaultId, purpose, salt);
    if (chunks === 1) return await cipher.open(sealed, chunkContext(vaultId, purpose, 0, 1));
    const pace = createPacer();
    for (let index = 0; index < chunks; index += 1) {
      const chunk = sealed.subarray(index * SEALED_CHUNK_BYTES, (index + 1) * SEALED_CHUNK_BYTES);
      const plaintext = await cipher.open(chunk, chunkContext(vaultId, purpose, index, chunks));
      output.set(plaintext, index * CHUNK_BYTES);
      plaintext.fill(0);
      await pace();
    }
    return output;
  } catch {
    output.fill(0);
    throw damaged();
  }
}

/** An empty payload is one empty chunk. */
function chunkCount(payloadBytes: number): number {
  return Math.max(1, Math.ceil(payloadBytes / CHUNK_BYTES));
}

async function streamCipher(key: Uint8Array, vaultId: string, purpose: string, salt: Uint8Array): Promise<AesGcm> {
  const info = utf8ToBytes(sealingContext(vaultId, purpose, 'aes-256-gcm'));
  const fileKey = hkdf(sha256, key, salt, info, 32);
  try {
    return await aesGcm(fileKey);
  } finally {
    fileKey.fill(0);
  }
}

/** Binds a chunk to its place and to the end of the stream, so that chunks can't be moved, dropped or added. */
function chunkContext(vaultId: string, purpose: string, index: number, chunks: number): string {
  return sealingContext(vaultId, purpose, index, index === chunks - 1 ? 1 : 0);
}
