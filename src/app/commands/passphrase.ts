import { changeVaultPassphrase } from '../../vault/keys';
import { assertPassphrase, assertRecoveryPhrase, WRONG_PASSPHRASE } from '../../vault/security/assertPassphrase';
import { whileUnlocked } from '../commits';
import type { Root } from '../root';
import { storeHeader } from '../vaultHeader';

/** Takes the current passphrase, or the recovery phrase of an owner who has forgotten it. */
export function changePassphrase(
  root: Root,
  secret: string,
  newPassphrase: string,
  useRecovery = false,
): Promise<void> {
  return whileUnlocked(root, async (vault, assertCurrent) => {
    if (useRecovery) await assertRecoveryPhrase(vault, secret, assertCurrent);
    else await assertPassphrase(vault, secret, WRONG_PASSPHRASE, assertCurrent);
    const userInputs = [vault.wallet.settings.walletName];
    const header = await changeVaultPassphrase(vault.header, vault.dataKey, newPassphrase, userInputs);
    assertCurrent();
    await storeHeader(root, header);
  });
}
