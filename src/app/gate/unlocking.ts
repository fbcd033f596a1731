import { WalletReportingRangeError } from '../../ledger/balances';
import { text } from '../../localization/translate';
import { NoPassphrasesError } from '../../platform/argon2Contract';
import { MissingFileError } from '../../platform/missingFile';
import { giveTurn } from '../../platform/pacer';
import { BiometricCancelled, disableBiometricUnlock, unlockWithBiometrics } from '../../vault/biometrics';
import { DamagedVaultError } from '../../vault/DamagedVaultError';
import { bindBiometricVault } from '../../vault/deviceItems';
import {
  type DataKey,
  unlockWithPassphrase,
  unlockWithRecovery,
  type VaultHeader,
  validateVaultHeader,
} from '../../vault/keys';
import { vaultRepository } from '../../vault/repository';
import type { SessionCapture } from '../../vault/session';
import { judgeOpenedVault } from '../judging';
import { openSnapshot } from '../openWallets';
import type { Root } from '../root';
import { canSetUpBiometrics } from './biometricState';
import { settingsForVault, showVault, whileOpening } from './opening';
import { strengthenPassphrase } from './strengthenPassphrase';

/** Opens the stored vault with its passphrase, or with its recovery phrase. A lock that comes first wins. */
export async function unlock(root: Root, secret: string, useRecovery: boolean): Promise<void> {
  let failure: string = text(
    'Quonda cannot check what you typed: the record it needs for that is damaged or comes from a newer version. Update Quonda and try again. Keep it installed to preserve its local files.',
  );
  await openVault(
    root,
    async (header, capture) => {
      validateVaultHeader(header);
      failure = text('Could not unlock. Check the passphrase or recovery phrase.');
      const key = await (useRecovery ? unlockWithRecovery : unlockWithPassphrase)(header, secret);
      failure = text(
        'Your credentials were accepted, but Quonda could not open or update the wallet. Try unlocking again. If this continues, restart your device. Keep Quonda installed to preserve its local files.',
      );
      await openAuthenticatedSession(root, header, key, capture);
      if (!useRecovery) void strengthenPassphrase(root, header, secret).catch(() => undefined); // the next unlock tries again
      await offerBiometricsAgain(root, capture);
    },
    () => failure,
  );
}

/** Opens the stored vault with the key that the system releases to its owner's face or finger. */
export async function unlockBiometric(root: Root): Promise<void> {
  let authenticated = false;
  await openVault(
    root,
    async (header, capture) => {
      const found = await unlockWithBiometrics(header.vaultId);
      if (!found) {
        withdrawBiometrics(root);
        throw new Error('no biometric key');
      }
      authenticated = true;
      try {
        await openAuthenticatedSession(root, header, found.key, capture);
      } catch (error) {
        if (!found.verified && capture.isCurrent()) await removeForeignKey(root, error);
        throw error;
      }
      if (!found.verified) void recordKeyVault(header.vaultId);
    },
    (error) => {
      if (error instanceof BiometricCancelled) return '';
      if (root.biometricWithdrawn) {
        return text('Biometric unlock is no longer available. Use your passphrase and enable it again.');
      }
      if (!authenticated) return text('Biometric unlock was not completed.');
      return text(
        'Quonda could not open or update the wallet after biometric authentication. Try your passphrase. If this continues, restart your device. Keep Quonda installed to preserve its local files.',
      );
    },
  );
}

/** A key that was never recorded as this vault's, and does not open it, is another one's. */
async function removeForeignKey(root: Root, error: unknown): Promise<void> {
  if (vaultMessage(root, error)) return;
  await disableBiometricUnlock().catch(() => undefined);
  withdrawBiometrics(root);
}

async function recordKeyVault(vaultId: string): Promise<void> {
  try {
    await bindBiometricVault(vaultId);
  } catch (error) {
    console.error('Could not record the biometric key vault', error);
  }
}

/** Biometric unlock is off until the person, let in by another secret, sets it up again. */
function withdrawBiometrics(root: Root): void {
  root.biometricWithdrawn = true;
  root.state.set({ biometricEnabled: false });
}

async function offerBiometricsAgain(root: Root, capture: SessionCapture): Promise<void> {
  if (!root.biometricWithdrawn) return;
  root.biometricWithdrawn = false;
  const available = await canSetUpBiometrics();
  if (available && capture.isCurrent()) root.state.set({ biometricSetupPending: true });
}

/** What both ways into the vault have in common: they open it only behind a database that was closed. */
async function openVault(
  root: Root,
  open: (header: VaultHeader, capture: SessionCapture) => Promise<void>,
  failureMessage: (error: unknown) => string,
): Promise<void> {
  if (root.state.get().vault.mode !== 'locked') return;
  await whileOpening(
    root,
    async (capture) => {
      await root.closingDatabase;
      if (root.closeFailed) throw new Error('Restart Quonda before unlocking.');
      capture.assertCurrent();
      const { vault } = root.state.get(); // a change of the keys may have ended only now
      if (vault.mode === 'locked') await open(vault.header, capture);
    },
    (error) => vaultMessage(root, error) ?? failureMessage(error),
  );
}

/** What the vault itself has to say, whichever way somebody came in. */
function vaultMessage(root: Root, error: unknown): string | undefined {
  if (root.closeFailed) return text('Restart Quonda before unlocking.');
  const tellsWhy = [WalletReportingRangeError, MissingFileError, NoPassphrasesError];
  if (tellsWhy.some((known) => error instanceof known)) return (error as Error).message;
  if (!(error instanceof DamagedVaultError)) return undefined;
  return text(
    'The vault on this device is damaged: some of its records are missing. Keep Quonda installed to preserve what is left.',
  );
}

/** What every unlock ends with. The key is kept only after every check has passed. */
async function openAuthenticatedSession(
  root: Root,
  header: VaultHeader,
  dataKey: DataKey,
  capture: SessionCapture,
): Promise<void> {
  const { deviceSettings, ...contents } = await loadVault(root, header, dataKey, capture);
  void judgeOpenedVault(root).catch(() => undefined); // a save finds the same fault, and tells it
  showVault(root, { header, dataKey, ...contents }, { deviceSettings });
}

/** A vault that cannot be opened to the end is closed again, and its key wiped. */
async function loadVault(root: Root, header: VaultHeader, dataKey: DataKey, capture: SessionCapture) {
  try {
    capture.assertCurrent();
    const snapshot = await vaultRepository.load(dataKey, header);
    capture.assertCurrent();
    if (!snapshot) throw new DamagedVaultError('The encrypted wallet has no data.');
    const { wallet, wallets } = openSnapshot(snapshot);
    const deviceSettings = await settingsForVault(root, header.vaultId, wallets);
    await giveTurn(); // the first draw of the pages takes long enough by itself
    capture.assertCurrent();
    return { profile: snapshot.profile, wallet, wallets, deviceSettings };
  } catch (error) {
    dataKey.fill(0);
    await vaultRepository.close().catch(() => {
      root.closeFailed = true;
    });
    throw error;
  }
}
