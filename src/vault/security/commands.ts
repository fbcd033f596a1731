import { disableBiometricUnlock, enableBiometricUnlock } from '../biometrics';
import { isBiometricUnlockEnabled, saveVaultHeader } from '../deviceItems';
import {
  changeVaultPassphrase,
  DEFAULT_KDF,
  isWeakerKdf,
  type KdfParams,
  strengthenPassphraseKey,
  type VaultHeader,
} from '../keys';
import { assertPassphrase } from './assertPassphrase';
import { type SecurityContext, whileUnlocked } from './context';
import { prepareRecoveryReplacement, type RecoveryReplacement } from './credentialChange';
import { deleteWallet } from './deleteWallet';
import { rekeyVault } from './rekeyVault';

const WRONG_PASSPHRASE = 'The current passphrase is incorrect.';

export type SecurityCommands = ReturnType<typeof securityCommands>;

/** What the owner of an open vault can do about its secrets. Every command fails with the sentence to show. */
export function securityCommands(context: SecurityContext) {
  return {
    changePassphrase: (passphrase: string, newPassphrase: string) =>
      changePassphrase(context, passphrase, newPassphrase),
    /** After an unlock: keeps the passphrase and raises the cost of guessing it to what is usual today. */
    strengthenPassphrase: (header: VaultHeader, passphrase: string, target?: KdfParams) =>
      strengthenPassphrase(context, header, passphrase, target),
    rotateRecovery: (passphrase: string) => rotateRecovery(context, passphrase),
    rekeyVault: (passphrase: string, newPassphrase: string) => rekeyVault(context, passphrase, newPassphrase),
    setBiometricEnabled: (enabled: boolean) => setBiometricEnabled(context, enabled),
    /** Removes the whole vault from this device. */
    deleteWallet: (passphrase: string) => deleteWallet(context, passphrase),
  };
}

function changePassphrase(context: SecurityContext, passphrase: string, newPassphrase: string): Promise<void> {
  return whileUnlocked(context, async (vault, assertCurrent) => {
    await assertPassphrase(vault, passphrase, WRONG_PASSPHRASE, assertCurrent);
    const userInputs = [vault.wallet.settings.walletName];
    const header = await changeVaultPassphrase(vault.header, vault.dataKey, newPassphrase, userInputs);
    assertCurrent();
    await storeHeader(context, header);
  });
}

async function strengthenPassphrase(
  context: SecurityContext,
  header: VaultHeader,
  passphrase: string,
  target: KdfParams = DEFAULT_KDF,
): Promise<void> {
  if (!isWeakerKdf(header.kdf, target)) return;
  await whileUnlocked(context, async (vault, assertCurrent) => {
    if (vault.header !== header) return;
    const stronger = await strengthenPassphraseKey(header, vault.dataKey, passphrase, target);
    assertCurrent();
    await storeHeader(context, stronger);
  });
}

function rotateRecovery(context: SecurityContext, passphrase: string): Promise<RecoveryReplacement> {
  const { replacement, appWrites, unlockedVault } = context;
  return whileUnlocked(context, async (vault, assertCurrent) => {
    await assertPassphrase(vault, passphrase, WRONG_PASSPHRASE, assertCurrent);
    replacement.current?.cancel();
    // The screen confirms later, outside this task: saving is a task of its own.
    const save = (rewrapped: VaultHeader) =>
      appWrites.enqueue(async () => {
        assertCurrent();
        const now = unlockedVault();
        if (now?.dataKey !== vault.dataKey || replacement.current !== offered) {
          throw new Error('Unlock the wallet and generate a new phrase.');
        }
        const { recoveryKey, recoveryWords } = rewrapped;
        await storeHeader(context, { ...now.header, recoveryKey, recoveryWords }); // the passphrase may be a new one
        if (replacement.current === offered) replacement.current = undefined;
      });
    const offered = offer(replacement, prepareRecoveryReplacement(vault.header, vault.dataKey, save));
    return offered;
  });
}

/** Makes it the one that waits for its owner. Given up before its turn to be saved has come, it is not saved. */
function offer(slot: SecurityContext['replacement'], prepared: RecoveryReplacement): RecoveryReplacement {
  const offered: RecoveryReplacement = {
    ...prepared,
    cancel() {
      prepared.cancel();
      if (slot.current === offered) slot.current = undefined;
    },
  };
  slot.current = offered;
  return offered;
}

/** Once it is stored it is in force. A lock in that instant changes nothing about that, so it is no failure. */
async function storeHeader(context: SecurityContext, header: VaultHeader): Promise<void> {
  await saveVaultHeader(header);
  context.publishHeader(header);
}

function setBiometricEnabled(context: SecurityContext, enabled: boolean): Promise<void> {
  return whileUnlocked(context, async ({ dataKey, header }, assertCurrent) => {
    try {
      await (enabled ? enableBiometricUnlock(dataKey, header.vaultId, assertCurrent) : disableBiometricUnlock());
    } finally {
      const inForce = isBiometricUnlockEnabled();
      context.publishBiometricUnlock(await inForce.catch(() => false));
      await inForce;
    }
  });
}
