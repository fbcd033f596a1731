import { disableBiometricUnlock, enableBiometricUnlock } from '../../vault/biometrics';
import { whileUnlocked } from '../commits';
import { changeBiometrics } from '../gate/biometricState';
import type { Root } from '../root';

export function setBiometricEnabled(root: Root, enabled: boolean): Promise<void> {
  return whileUnlocked(root, ({ dataKey, header }, assertCurrent) =>
    changeBiometrics(root, () =>
      enabled ? enableBiometricUnlock(dataKey, header.vaultId, assertCurrent) : disableBiometricUnlock(),
    ),
  );
}

/** What the page after a new vault, and after a failed biometric unlock, turns on. */
export async function enableSetupBiometrics(root: Root): Promise<void> {
  if (!root.state.get().biometricSetupPending) throw new Error('Unlock the wallet first.');
  await setBiometricEnabled(root, true);
}
