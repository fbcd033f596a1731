import { saveVaultHeader } from '../../vault/deviceItems';
import {
  changeVaultPassphrase,
  DEFAULT_KDF,
  isWeakerKdf,
  type KdfParams,
  strengthenPassphraseKey,
  type VaultHeader,
} from '../../vault/keys';
import { assertPassphrase, WRONG_PASSPHRASE } from '../../vault/security/assertPassphrase';
import { whileUnlocked } from '../commits';
import { publishHeader, type Root } from '../root';

export function changePassphrase(root: Root, passphrase: string, newPassphrase: string): Promise<void> {
  return whileUnlocked(root, async (vault, assertCurrent) => {
    await assertPassphrase(vault, passphrase, WRONG_PASSPHRASE, assertCurrent);
    const userInputs = [vault.wallet.settings.walletName];
    const header = await changeVaultPassphrase(vault.header, vault.dataKey, newPassphrase, userInputs);
    assertCurrent();
    await storeHeader(root, header);
  });
}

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

/** Once it is stored it is in force. A lock in that instant changes nothing about that, so it is no failure. */
export async function storeHeader(root: Root, header: VaultHeader): Promise<void> {
  await saveVaultHeader(header);
  publishHeader(root, header);
}
