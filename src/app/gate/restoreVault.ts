import type { UnlockedBackup } from '../../backup/readBackup';
import { requireReviewedPrecision } from '../../ledger/precisionReview';
import { judgeLargeChange } from '../../ledger/snapshot/judgeLargeChange';
import { snapshotWallets } from '../../ledger/wallets';
import { text } from '../../localization/translate';
import { CombinedError } from '../../platform/combinedError';
import { errorMessage } from '../../platform/errorMessage';
import { disableBiometricUnlock } from '../../vault/biometrics';
import { replaceVaultHeader } from '../../vault/deviceItems';
import { vaultRepository } from '../../vault/repository';
import type { SessionCapture } from '../../vault/session';
import { openSnapshot } from '../openWallets';
import type { Root } from '../root';
import { canSetUpBiometrics } from './biometricState';
import { settingsForVault, showVault, whileOpening } from './opening';
import { setPreparedImport } from './preparedImport';
import { replaceVault } from './replaceVault';
import { unavailable } from './unavailable';

/** Makes the backup's vault that of this device, in the place of one that is locked, and opens it. */
export function restoreVault(root: Root, backup: UnlockedBackup): Promise<void> {
  return whileOpening(
    root,
    (session) => restore(root, backup, session),
    (error) => errorMessage(error, text('Could not import that backup.')),
  );
}

async function restore(root: Root, backup: UnlockedBackup, { assertCurrent }: SessionCapture): Promise<void> {
  requireReviewedPrecision(backup.snapshot);
  for (const wallet of snapshotWallets(backup.snapshot)) await judgeLargeChange(undefined, wallet);
  await root.closingDatabase; // of the lock that has led here
  assertCurrent();
  try {
    await putInPlace(root, backup);
  } catch (error) {
    if (!(error instanceof CombinedError)) throw error;
    console.error('Vault replacement recovery requires retry', error);
    setPreparedImport(root, undefined);
    root.state.set(unavailable(error));
    return;
  }
  await succeeds('Could not remove previous backup recovery files', vaultRepository.finalizeReplacement());
  await succeeds('Could not clear biometric unlock for the replaced vault', disableBiometricUnlock());
  root.biometricWithdrawn = false;
  const { header, dataKey, snapshot } = backup;
  const deviceSettings = await settingsForVault(root, header.vaultId);
  const biometricSetupPending = await canSetUpBiometrics();
  assertCurrent();
  const device = { deviceSettings, biometricEnabled: false, biometricSetupPending };
  showVault(root, { header, dataKey, profile: snapshot.profile, ...openSnapshot(snapshot) }, device);
  setPreparedImport(root, undefined);
}

/** Where no vault is, nothing has to be brought back: an app that stops half way starts again without one. */
async function putInPlace(root: Root, backup: UnlockedBackup): Promise<void> {
  const { vault } = root.state.get();
  const { header, dataKey, snapshot } = backup;
  if (vault.mode === 'locked') return replaceVault(vault.header, backup, snapshot);
  await vaultRepository.replace(dataKey, header, snapshot);
  await replaceVaultHeader(header);
}

/** For what the next start does as well. */
async function succeeds(failure: string, step: Promise<unknown>): Promise<void> {
  try {
    await step;
  } catch (error) {
    console.error(failure, error);
  }
}
