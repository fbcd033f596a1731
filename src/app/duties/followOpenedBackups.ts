import { isOpenedBackupUrl } from '../../backup/fileIdentity';
import { tr } from '../../localization/translate';
import { showAlert } from '../../platform/alert';
import { watchOpenedAddresses } from '../../platform/openedFiles';
import { operatingSystem } from '../../platform/operatingSystem';
import type { Root } from '../root';

/** Reads each backup that the app is opened with, and keeps the last one until a page takes it. */
export function followOpenedBackups(root: Root, system = operatingSystem): () => void {
  let opened = 0;
  let following = true;
  const open = async (address: string, key: string) => {
    try {
      const { readOpenedBackup } = await import('../../backup/openBackupFile');
      const file = await readOpenedBackup(address);
      if (following) root.state.set({ openedBackup: { ...file, key } });
    } catch (error) {
      const { backupFileError } = await import('../../backup/backupReadError');
      if (following) showAlert(tr('Import encrypted backup'), tr(backupFileError(error)));
    }
  };
  const stop = watchOpenedAddresses((address) => {
    if (!isOpenedBackupUrl(address, system)) return;
    opened += 1;
    void open(address, `${opened}:${address}`);
  });
  return () => {
    following = false;
    stop();
  };
}

/** A page has it now. One that came meanwhile stays. */
export function takeOpenedBackup(root: Root, key: string): void {
  if (root.state.get().openedBackup?.key === key) root.state.set({ openedBackup: undefined });
}
