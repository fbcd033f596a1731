import { text } from '../../localization/translate';
import { type BiometricAvailability, biometricAvailability, disableBiometricUnlock } from '../../vault/biometrics';
import { isBiometricUnlockEnabled, loadBiometricVault } from '../../vault/deviceItems';
import { type Root, vaultIdOf } from '../root';

const UNKNOWN: BiometricAvailability = {
  available: false,
  hardware: true,
  label: text('Biometrics'),
  reason: text('Biometric unlock is temporarily unavailable.'),
};

/** Also while the vault is locked, since the gate offers biometric unlock. */
export function refreshBiometrics(root: Root): Promise<void> {
  const vaultId = vaultIdOf(root);
  return root.appWrites.enqueue(async () => {
    if (!vaultId || vaultIdOf(root) !== vaultId) return;
    const [biometric, biometricEnabled] = await Promise.all([
      biometricAvailability().catch(() => UNKNOWN),
      isBiometricUnlockEnabled().catch(() => false),
    ]);
    if (vaultIdOf(root) === vaultId) root.state.set({ biometric, biometricEnabled });
  });
}

/** Removes the key of a vault that is gone; `vaultId` is the one that stands, if any. Nothing else depends on it. */
export async function clearBiometrics(vaultId?: string): Promise<void> {
  try {
    if (vaultId && [undefined, vaultId].includes(await loadBiometricVault())) return;
    await disableBiometricUnlock();
  } catch (error) {
    console.error('Could not clear a previous biometric key', error);
  }
}

/** Turns biometric unlock on or off. Whatever comes of it, the settings then show what is stored. */
export async function changeBiometrics(root: Root, change: () => Promise<unknown>): Promise<void> {
  try {
    await change();
  } finally {
    const inForce = isBiometricUnlockEnabled();
    root.state.set({ biometricEnabled: await inForce.catch(() => false) });
    await inForce;
  }
}

/** Whether the page that offers to set up biometric unlock has something to offer. */
export async function canSetUpBiometrics(): Promise<boolean> {
  const { available } = await biometricAvailability().catch(() => UNKNOWN);
  return available;
}
