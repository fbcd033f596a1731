import { resolveLanguage } from '../../localization/languages';
import { preloadCatalog } from '../../localization/loadCatalog';
import { setLanguage } from '../../localization/presentation';
import { deviceLocale } from '../../platform/locale';
import { removeAbandonedPickerCopies } from '../../platform/pickerCopies';
import { removeTemporaryExports } from '../../platform/shareFile';
import {
  loadAppearancePreference,
  loadDeviceSettings,
  loadLanguagePreference,
  loadPendingVaultDeletion,
  loadPendingVaultReplacement,
  loadVaultHeader,
  replaceVaultHeader,
  saveDeviceSettings,
  savePendingVaultReplacement,
} from '../../vault/deviceItems';
import { defaultDeviceSettings } from '../../vault/deviceSettings';
import type { VaultHeader } from '../../vault/keys';
import { vaultRepository } from '../../vault/repository';
import { acquireTab } from '../../vault/tabAccess';
import type { Root } from '../root';
import { clearBiometrics } from './biometricState';
import { unavailable } from './unavailable';

/**
 * Finishes what an earlier run left half done, reads the device's own records and decides whether there is a vault.
 * Ends "locked" or "missing", or with storage unavailable: a retry simply boots again.
 */
export async function boot(root: Root): Promise<void> {
  root.bootRun += 1;
  const run = root.bootRun;
  const superseded = () => root.bootRun !== run;
  root.state.set({ startup: { phase: 'booting' } });
  setLanguage(deviceLocale()); // a start that fails has to say why before any stored choice can be read
  try {
    await acquireTab();
    void readAppearance(root, superseded);
    const [header, appLanguage, storedSettings] = await Promise.all([
      recoverVault(),
      readLanguage(),
      loadDeviceSettings(),
    ]);
    if (superseded()) return;
    // A vault without settings gets them from its wallets when it is unlocked.
    const deviceSettings = storedSettings ?? (header ? undefined : defaultDeviceSettings());
    if (deviceSettings && !storedSettings) await saveDeviceSettings(deviceSettings).catch(() => undefined); // a full disk keeps nobody out
    if (superseded()) return;
    root.state.set({
      startup: { phase: 'ready' },
      vault: header ? { mode: 'locked', header } : { mode: 'missing' },
      appLanguage,
      deviceSettings,
      error: '',
    });
  } catch (error) {
    console.error('Secure vault storage could not be read', error);
    if (superseded()) return;
    root.state.set(unavailable(error));
  }
}

/** Finishes a deletion or undoes a replacement that stopped half way. Answers the header of the vault that is there. */
async function recoverVault(): Promise<VaultHeader | undefined> {
  if (await loadPendingVaultDeletion()) {
    const { finishLocalDeletion } = await import('./finishLocalDeletion'); // rarely needed, and it knows every part of the app
    await finishLocalDeletion();
  }
  await removeTemporaryExports();
  await removeAbandonedPickerCopies();
  const replacement = await loadPendingVaultReplacement();
  let header = await loadVaultHeader();
  if (replacement) {
    await vaultRepository.rollbackReplacement();
    header = replacement.oldHeader;
    await replaceVaultHeader(header);
  }
  await vaultRepository.finalizeReplacement(); // makes the room that a full phone needs to remove the marker
  if (replacement) await savePendingVaultReplacement(undefined);
  if (header && !(await vaultRepository.exists())) {
    await removeReminders();
    await replaceVaultHeader(undefined);
    header = undefined;
  }
  await clearBiometrics(header?.vaultId);
  return header;
}

/** They would speak of a vault that is gone, which is not worth stopping the start for. */
async function removeReminders(): Promise<void> {
  try {
    const { removeAllBackupReminders } = await import('../../reminders/backupReminders'); // rarely needed
    await removeAllBackupReminders();
  } catch (error) {
    console.error('Could not remove the reminders of a previous vault', error);
  }
}

/** The chosen app language, its texts loaded. A choice that can't be read is not worth stopping the start for. */
async function readLanguage(): Promise<string | undefined> {
  const chosen = await loadLanguagePreference().catch(() => undefined);
  await preloadCatalog(resolveLanguage(chosen ?? deviceLocale()));
  return chosen;
}

async function readAppearance(root: Root, superseded: () => boolean): Promise<void> {
  try {
    const appearance = await loadAppearancePreference();
    if (!superseded()) root.state.set({ appearance, appearanceLoaded: true });
  } catch (error) {
    console.error('Appearance preference could not be read', error);
    if (!superseded()) root.state.set({ appearanceLoaded: true });
  }
}
