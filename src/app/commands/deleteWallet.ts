import { forgetSignIn } from '../../cloud/storage/forgetSignIn';
import { savePendingVaultDeletion } from '../../vault/deviceItems';
import { assertPassphrase } from '../../vault/security/assertPassphrase';
import { whileUnlocked } from '../commits';
import { finishLocalDeletion } from '../gate/finishLocalDeletion';
import { lock } from '../gate/locking';
import { unavailable } from '../gate/unavailable';
import type { Root } from '../root';

/** Removes the whole vault from this device. Once begun, a start of the app finishes what could not be done here. */
export async function deleteWallet(root: Root, passphrase: string): Promise<void> {
  const { locked, removal } = await whileUnlocked(root, async (vault, assertCurrent) => {
    await assertPassphrase(vault, passphrase, 'The passphrase is incorrect.', assertCurrent);
    const { google } = vault.wallet.settings.cloud;
    const locked = lock(root);
    root.state.set({ startup: { phase: 'booting' } });
    const [removal] = await Promise.allSettled([removeVault(root)]);
    if (google && removal.status === 'fulfilled') forgetSignIn(google);
    return { locked, removal };
  });
  await locked; // not in the task above, for whose end the lock waits
  const removed = removal.status === 'fulfilled';
  root.state.set(removed ? { startup: { phase: 'ready' } } : unavailable(removal.reason));
  if (!removed) throw removal.reason;
}

async function removeVault(root: Root): Promise<void> {
  await savePendingVaultDeletion(true).catch(() => undefined); // a full disk takes no marker, and this makes room
  await finishLocalDeletion();
  root.state.set({ biometricEnabled: false, vault: { mode: 'missing' } });
}
