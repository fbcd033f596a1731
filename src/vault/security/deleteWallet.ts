import { savePendingVaultDeletion } from '../deviceItems';
import { assertPassphrase } from './assertPassphrase';
import { type SecurityContext, whileUnlocked } from './context';

/** Removes the whole vault from this device. Once begun, a start of the app finishes what could not be done here. */
export async function deleteWallet(context: SecurityContext, passphrase: string): Promise<void> {
  const { locked, removal } = await whileUnlocked(context, async (vault, assertCurrent) => {
    await assertPassphrase(vault, passphrase, 'The passphrase is incorrect.', assertCurrent);
    const locked = context.lock();
    context.publishStartup('booting');
    const [removal] = await Promise.allSettled([removeVault(context)]);
    return { locked, removal };
  });
  await locked; // not in the task above, for whose end the lock waits
  context.publishStartup(removal.status === 'fulfilled' ? 'ready' : 'unavailable');
  if (removal.status === 'rejected') throw removal.reason;
}

async function removeVault(context: SecurityContext): Promise<void> {
  await savePendingVaultDeletion(true);
  await context.finishLocalDeletion();
  context.publishBiometricUnlock(false);
  context.forgetVault();
}
