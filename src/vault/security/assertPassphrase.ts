import { NoPassphrasesError } from '../../platform/argon2Contract';
import { loadPassphraseCheck } from '../crypto/argon2';
import { type DataKey, unlockWithPassphrase, unlockWithRecovery, type VaultHeader } from '../keys';
import { WrongPassphrase } from '../WrongPassphrase';

export const WRONG_PASSPHRASE = 'The current passphrase is incorrect.';

interface OpenVault {
  readonly header: VaultHeader;
  readonly dataKey: DataKey;
}

/** Whoever changes how the vault opens proves first to be its owner. `message` is for a passphrase that fails. */
export async function assertPassphrase(
  vault: OpenVault,
  passphrase: string,
  message: string,
  assertCurrent: () => void,
): Promise<void> {
  await loadPassphraseCheck();
  await assertOpens(vault, unlockWithPassphrase(vault.header, passphrase), message, assertCurrent);
}

/** The recovery phrase proves the same, for an owner who has forgotten the passphrase. */
export async function assertRecoveryPhrase(vault: OpenVault, phrase: string, assertCurrent: () => void): Promise<void> {
  await assertOpens(
    vault,
    unlockWithRecovery(vault.header, phrase),
    'The recovery phrase is incorrect.',
    assertCurrent,
  );
}

async function assertOpens(
  { dataKey }: OpenVault,
  opening: Promise<DataKey>,
  message: string,
  assertCurrent: () => void,
): Promise<void> {
  const opened = await opening.catch((error) => {
    throw error instanceof NoPassphrasesError ? error : new WrongPassphrase(message);
  });
  try {
    assertCurrent();
    const same = opened.length === dataKey.length && opened.every((byte, index) => byte === dataKey[index]);
    if (!same) throw new WrongPassphrase(message);
  } finally {
    opened.fill(0);
  }
}
