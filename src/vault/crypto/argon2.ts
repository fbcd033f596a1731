import { argon2id, loadArgon2 } from '../../platform/argon2';
import type { Argon2Cost } from '../../platform/argon2Contract';
import { loadFile } from '../../platform/missingFile';

/** Without it no passphrase can be judged, so whoever tells somebody that theirs is wrong asks for it first. */
export const loadPassphraseCheck = () => loadFile(loadArgon2);

/** NFKC, so that a passphrase typed on another keyboard, in another composition, gives the same key. */
export async function deriveArgon2idKey(passphrase: string, salt: Uint8Array, cost: Argon2Cost): Promise<Uint8Array> {
  await loadPassphraseCheck();
  return argon2id(passphrase.normalize('NFKC'), salt, cost);
}
