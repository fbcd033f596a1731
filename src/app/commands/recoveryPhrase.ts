import type { VaultHeader } from '../../vault/keys';
import { assertPassphrase, WRONG_PASSPHRASE } from '../../vault/security/assertPassphrase';
import { prepareRecoveryReplacement, type RecoveryReplacement } from '../../vault/security/credentialChange';
import { whileUnlocked } from '../commits';
import { type Root, unlockedVault } from '../root';
import { storeHeader } from '../vaultHeader';

/** Prepares a new recovery phrase. It takes the place of the old one when its owner has confirmed it. */
export function rotateRecovery(root: Root, passphrase: string): Promise<RecoveryReplacement> {
  return whileUnlocked(root, async (vault, assertCurrent) => {
    await assertPassphrase(vault, passphrase, WRONG_PASSPHRASE, assertCurrent);
    root.replacement?.cancel();
    // The screen confirms later, outside this task: saving is a task of its own.
    const save = (rewrapped: VaultHeader) =>
      root.appWrites.enqueue(async () => {
        assertCurrent();
        const now = unlockedVault(root);
        if (now?.dataKey !== vault.dataKey || root.replacement !== offered) {
          throw new Error('Unlock the wallet and generate a new phrase.');
        }
        const { recoveryKey, recoveryWords } = rewrapped;
        await storeHeader(root, { ...now.header, recoveryKey, recoveryWords }); // the passphrase may be a new one
        if (root.replacement === offered) root.replacement = undefined;
      });
    const offered = offerReplacement(root, prepareRecoveryReplacement(vault.header, vault.dataKey, save));
    return offered;
  });
}

/** Makes it the one that waits for its owner. Given up before its turn to be saved has come, it is not saved. */
export function offerReplacement(root: Root, prepared: RecoveryReplacement): RecoveryReplacement {
  const offered: RecoveryReplacement = {
    ...prepared,
    cancel() {
      prepared.cancel();
      if (root.replacement === offered) root.replacement = undefined;
    },
  };
  root.replacement = offered;
  return offered;
}
