import { argon2id } from '../../platform/argon2';
import type { KdfParams } from '../keys';

/** NFKC, so that a passphrase typed on another keyboard, in another composition, gives the same key. */
export function deriveArgon2idKey(passphrase: string, salt: Uint8Array, kdf: KdfParams): Promise<Uint8Array> {
  return argon2id(passphrase.normalize('NFKC'), salt, kdf);
}
