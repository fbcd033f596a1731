import { aesGcm } from '../../platform/crypto';

export async function sealChunk(key: Uint8Array, plaintext: Uint8Array, context: string): Promise<Uint8Array> {
  const cipher = await aesGcm(key);
  return cipher.seal(plaintext, context);
}

export async function openChunk(key: Uint8Array, sealed: Uint8Array, context: string): Promise<Uint8Array> {
  const cipher = await aesGcm(key);
  return cipher.open(sealed, context);
}

/** Names what a key or a sealed text is for, so that neither serves anywhere else. */
export function sealingContext(...parts: readonly (string | number)[]): string {
  return `quonda:${parts.join(':')}`;
}
