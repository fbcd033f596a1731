import { DEFAULT_KDF, isWeakerKdf, type KdfParams, strengthenPassphraseKey, type VaultHeader } from '../../vault/keys';
import { whileUnlocked } from '../commits';
import type { Root } from '../root';
import { storeHeader } from '../vaultHeader';

/** After an unlock: keeps the passphrase and raises the cost of guessing it to what is usual today. */
export async function strengthenPassphrase(
  root: Root,
  header: VaultHeader,
  passphrase: string,
  target: KdfParams = DEFAULT_KDF,
): Promise<void> {
  if (!isWeakerKdf(header.kdf, target)) return;
  await whileUnlocked(root, async (vault, assertCurrent) => {
    if (vault.header !== header) return;
    const stronger = await strengthenPassphraseKey(header, vault.dataKey, passphrase, target);
    assertCurrent();
    await storeHeader(root, stronger);
  });
}
