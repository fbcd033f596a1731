import { hkdf } from '@noble/hashes/hkdf.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import type { DataKey } from '../keys';
import { sealingContext } from './chunks';

/** A key of its own for each use of the data key. Wipe it after use. */
export function vaultSubkey(
  dataKey: DataKey,
  vaultId: string,
  label: 'database' | 'records' | 'receipt-names',
): Uint8Array {
  return hkdf(sha256, dataKey, undefined, utf8ToBytes(sealingContext(vaultId, label)), 32);
}
