import { aesGcm } from '../../platform/crypto';

/** Seals and opens under one key. The context is authenticated with the text: it opens only under the same one. */
export interface ChunkCipher {
  /**
   * 28 bytes longer than the plaintext: a fresh 12-byte nonce, the ciphertext and a 16-byte tag. A long stream gives
   * the place in its output where they belong, which saves a copy.
   */
  seal(plaintext: Uint8Array, context: string, output?: Uint8Array): Promise<Uint8Array>;
  open(sealed: Uint8Array, context: string): Promise<Uint8Array>;
}

const encoder = new TextEncoder(); // one for all, since a vault is opened in tens of thousands of chunks

/** The key may be wiped as soon as the cipher is there. */
export async function chunkCipher(key: Uint8Array): Promise<ChunkCipher> {
  const cipher = await aesGcm(key);
  return {
    seal: (plaintext, context, output) => cipher.seal(plaintext, encoder.encode(context), output),
    open: (sealed, context) => cipher.open(sealed, encoder.encode(context)),
  };
}

export async function sealChunk(key: Uint8Array, plaintext: Uint8Array, context: string): Promise<Uint8Array> {
  const cipher = await chunkCipher(key);
  return cipher.seal(plaintext, context);
}

export async function openChunk(key: Uint8Array, sealed: Uint8Array, context: string): Promise<Uint8Array> {
  const cipher = await chunkCipher(key);
  return cipher.open(sealed, context);
}

/** Names what a key or a sealed text is for, so that neither serves anywhere else. */
export function sealingContext(...parts: readonly (string | number)[]): string {
  return `quonda:${parts.join(':')}`;
}
