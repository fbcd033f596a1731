import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { preloadCatalog } from '../localization/loadCatalog';
import { currentLanguage } from '../localization/presentation';
import { loadArgon2 } from '../platform/argon2';
import { loadFile, type MissingFileError } from '../platform/missingFile';
import { untilDrawn } from '../platform/pacer';
import { pagePicturesLoaded } from '../platform/pagePictures';
import { hideSplash } from '../platform/splash';
import { LatePages, lateFile } from '../screens/gate/LatePages';
import { LaunchScreen } from '../screens/gate/LaunchScreen';
import { StorageRecoveryScreen } from '../screens/gate/StorageRecoveryScreen';
import { restorePages, VaultGateScreen } from '../screens/gate/VaultGateScreen';
import { usePresentationRevision } from '../ui/display/usePresentationRevision';
import { useStore } from '../ui/display/useStore';
import { loadIconFont } from '../ui/icons/iconFont';
import { useColorScheme } from '../ui/theme/appearance';
import { vaultRepository } from '../vault/repository';
import { takeOpenedBackup } from './duties/followOpenedBackups';
import { boot } from './gate/boot';
import { ImportLayer, loadImportPreview } from './ImportLayer';
import type { Root } from './root';
import { useRoot } from './useRoot';

// Both need the whole ledger, for which the gate does not wait.
const loadCreation = () => loadFile(() => import('./gate/creation'));
const loadUnlocking = () => loadFile(() => import('./gate/unlocking'));
const loadImporting = async () => {
  const [importing] = await Promise.all([loadFile(() => import('./gate/importBackup')), loadImportPreview()]);
  return importing;
};
const openVaultPages = lateFile<{ readonly root: Root }>(async () => (await import('./UnlockedApp')).default);
/** What creates, opens and shows a vault. Whatever fails here is asked for again when it is needed. */
const LATER = [
  loadArgon2,
  loadCreation,
  loadUnlocking,
  vaultRepository.prepare,
  openVaultPages.load,
  restorePages.load,
];

/** While the passphrase is typed, and after all that the page shows: a slow connection has room for one of them. */
async function loadLater(): Promise<void> {
  await untilDrawn();
  await Promise.all([loadIconFont(), pagePicturesLoaded()]);
  void preloadCatalog(currentLanguage()); // again, if its texts were lost on the way
  for (const load of LATER) void load().catch(() => undefined);
}

export function QuondaApp() {
  const root = useRoot();
  const scheme = useColorScheme();
  return (
    <>
      <StatusBar barStyle={scheme === 'dark' ? 'light-content' : 'dark-content'} />
      <Screen root={root} />
      <ImportLayer root={root} />
    </>
  );
}

/** Chooses the page. It is never taken down, so it must not see, and thereby remember, the contents of a vault. */
function Screen({ root }: { readonly root: Root }) {
  const startup = useStore(root.state, (state) => state.startup);
  const mode = useStore(root.state, ({ vault }) => vault.mode);
  usePresentationRevision(); // the texts of a language can arrive after the first draw
  const booting = startup.phase === 'booting';
  useEffect(() => {
    if (booting) return;
    hideSplash();
    void loadLater();
  }, [booting]);

  if (booting) return <LaunchScreen />;
  if (startup.phase === 'unavailable') {
    return <StorageRecoveryScreen accessIssue={startup.issue} onRetry={() => boot(root)} />;
  }
  if (mode === 'unlocked') return <LatePages file={openVaultPages} props={{ root }} />;
  return <Gate key={mode} root={root} mode={mode} />; // one that comes back after a lock starts with empty fields
}

function Gate({ root, mode }: { readonly root: Root; readonly mode: 'missing' | 'locked' }) {
  const state = useStore(root.state);
  const { vault, appLanguage, busy, error, news } = state;
  const biometrics = state.biometricOfferAllowed && state.biometricEnabled && state.biometric.available;
  // A step tells its failures itself. What rejects is a file that did not load.
  const take = (step: Promise<void>) =>
    void step.catch(({ message }: MissingFileError) => root.state.set({ error: message }));
  return (
    <VaultGateScreen
      preferredLanguage={appLanguage}
      mode={mode}
      vaultId={vault.mode === 'locked' ? vault.header.vaultId : undefined}
      busy={busy}
      error={error}
      onClearError={() => root.state.set({ error: '' })}
      news={news}
      recoveryPhrase={vault.mode === 'missing' ? vault.creation?.recoveryPhrase : undefined}
      onCreate={(input) => take(loadCreation().then(({ createVault }) => createVault(root, input)))}
      onConfirmRecovery={() => take(loadCreation().then(({ confirmRecovery }) => confirmRecovery(root)))}
      onTypeSecret={() => void vaultRepository.readAhead().catch(() => undefined)} // the unlock tells what is wrong
      onUnlock={(secret, isRecovery) => take(loadUnlocking().then(({ unlock }) => unlock(root, secret, isRecovery)))}
      onBiometricUnlock={
        biometrics ? () => take(loadUnlocking().then(({ unlockBiometric }) => unlockBiometric(root))) : undefined
      }
      onImport={async (backup, secret, recovery) => {
        const { importBackup } = await loadImporting();
        return importBackup(root, backup, secret, recovery);
      }}
      onCloudRestore={async (bytes, secret, recovery, receiptSource, currentConnection) => {
        const { prepareBackupImport } = await loadImporting();
        await prepareBackupImport(root, bytes, secret, recovery, receiptSource, currentConnection);
      }}
      openedBackup={mode === 'missing' && !state.preparedImport ? state.openedBackup : undefined}
      onOpenedBackupTaken={(key) => takeOpenedBackup(root, key)}
    />
  );
}
