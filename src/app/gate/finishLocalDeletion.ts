import { clearReferenceCache } from '../../cloud/rates/referenceRates';
import { removeAbandonedPickerCopies } from '../../platform/pickerCopies';
import { removeTemporaryExports } from '../../platform/shareFile';
import { removeAllBackupReminders } from '../../reminders/backupReminders';
import { disableBiometricUnlock } from '../../vault/biometrics';
import {
  replaceVaultHeader,
  saveDeadlineReminderVault,
  savePendingVaultDeletion,
  savePendingVaultReplacement,
  saveRateReviewVault,
} from '../../vault/deviceItems';
import { vaultRepository } from '../../vault/repository';

/**
 * Removes what belongs to the vault from this device and leaves the device's own settings. The marker goes last: a
 * start that finds it begins again, and every step bears that.
 */
export async function finishLocalDeletion(): Promise<void> {
  // A full phone cannot even remove an item, until the vault has made room.
  const biometricsRemoved = await succeeds(disableBiometricUnlock());
  const remindersRemoved = await succeeds(removeAllBackupReminders()); // a phone that refuses must not keep the data
  await removeTemporaryExports();
  await removeAbandonedPickerCopies();
  await vaultRepository.delete();
  if (!biometricsRemoved) await disableBiometricUnlock();
  await clearReferenceCache();
  await saveDeadlineReminderVault(undefined);
  await saveRateReviewVault(undefined);
  await replaceVaultHeader(undefined);
  await savePendingVaultReplacement(undefined);
  if (!remindersRemoved) await tryRemindersAgain();
  await savePendingVaultDeletion(false);
}

/** They name nothing of the vault, and the next one that is opened removes them: no reason to keep anybody out. */
async function tryRemindersAgain(): Promise<void> {
  try {
    await removeAllBackupReminders();
  } catch (error) {
    console.error('Could not remove the reminders of a deleted vault', error);
  }
}

function succeeds(step: Promise<unknown>): Promise<boolean> {
  return step.then(
    () => true,
    () => false,
  );
}
