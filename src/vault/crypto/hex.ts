import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';

/** A key as databases and key stores take it. For anything else there is `bytesToHex`. */
export function dataKeyHex(key: Uint8Array): string {
  return bytesToHex(key);
}

export function dataKeyFromHex(text: string): Uint8Array {
  return bytesFromHex(text);
}

/** Reads what `bytesToHex` wrote into a header or a record. */
export function bytesFromHex(text: string): Uint8Array {
  try {
    return hexToBytes(text);
  } catch {
    throw new Error('The encrypted data envelope is malformed.');
  }
}
