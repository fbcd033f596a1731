import { changeVaultPassphrase } from '../../vault/keys';
import { assertPassphrase, WRONG_PASSPHRASE } from '../../vault/security/assertPassphrase';
import { whileUnlocked } from '../commits';
import type { Root } from '../root';
import { storeHeader } from '../vaultHeader';

export function changePassphrase(root: Root, passphrase: string, newPassphrase: string): Promise<void> {
  return whileUnlocked(root, async (vault, assertCurrent) => {
    await assertPassphrase(vault, passphrase, WRONG_PASSPHRASE, assertCurrent);
    const userInputs = [vault.wallet.settings.walletName];
    const header = await changeVaultPassphrase(vault.header, vault.dataKey, newPassphrase, userInputs);
    assertCurrent();
    await storeHeader(root, header);
  });
}
