import { loadPassphraseCheck } from '../crypto/argon2';
import { type DataKey, unlockWithPassphrase, type VaultHeader } from '../keys';
import { WrongPassphrase } from '../WrongPassphrase';

export const WRONG_PASSPHRASE = 'The current passphrase is incorrect.';

/** Whoever changes how the vault opens proves first to be its owner. `message` is for a passphrase that fails. */
export async function assertPassphrase(
  vault: { readonly header: VaultHeader; readonly dataKey: DataKey },
  passphrase: string,
  message: string,
  assertCurrent: () => void,
): Promise<void> {
  await loadPassphraseCheck();
  const opened = await unlockWithPassphrase(vault.header, passphrase).catch(() => {
    throw new WrongPassphrase(message);
  });
  try {
    assertCurrent();
    const same = opened.length === vault.dataKey.length && opened.every((byte, index) => byte === vault.dataKey[index]);
    if (!same) throw new WrongPassphrase(message);
  } finally {
    opened.fill(0);
  }
}
