import { argon2id } from '../../platform/argon2';
import type { Argon2Cost } from '../../platform/argon2Contract';

/** NFKC, so that a passphrase typed on another keyboard, in another composition, gives the same key. */
export function deriveArgon2idKey(passphrase: string, salt: Uint8Array, cost: Argon2Cost): Promise<Uint8Array> {
  return argon2id(passphrase.normalize('NFKC'), salt, cost);
}
