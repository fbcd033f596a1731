import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';

/** Two lower-case digits per byte. */
export function dataKeyHex(bytes: Uint8Array): string {
  return bytesToHex(bytes);
}

export function dataKeyFromHex(text: string): Uint8Array {
  try {
    return hexToBytes(text);
  } catch {
    throw new Error('The encrypted data envelope is malformed.');
  }
}
