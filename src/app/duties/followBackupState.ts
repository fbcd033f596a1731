import { backupStateFollower, NO_BACKUP_STATE } from '../../backup/coverage/backupState';
import { type Root, unlockedVault } from '../root';

/** Keeps what is known of the open vault's backups in step with it. */
export function followBackupState(root: Root): () => void {
  const publish = backupStateFollower((state) => root.backupState.set(state));
  const look = () => {
    publish(unlockedVault(root), root.state.get().deviceSettings?.backupOnChanges).catch((error: unknown) => {
      console.error('Could not tell how far backups cover the vault', error);
    });
  };
  const stopVault = root.state.follow(() => unlockedVault(root)?.wallets, look);
  const stopSecrets = root.state.follow(() => unlockedVault(root)?.header, look); // older backups need the old ones
  const stopChoice = root.state.follow(({ deviceSettings }) => deviceSettings?.backupOnChanges, look);
  // Once there are changes, a saved backup is old news. Why one could not be saved still matters.
  const stopContent = root.backupState.follow(
    ({ basis }) => basis,
    (_, previous) => previous && root.fileBackup.state.set({ message: '' }),
  );
  return () => {
    stopContent();
    stopVault();
    stopSecrets();
    stopChoice();
    root.backupState.set(NO_BACKUP_STATE);
  };
}
