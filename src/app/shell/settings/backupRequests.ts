import { useStore } from '../../../ui/display/useStore';
import { useRootState } from '../useOpenVault';
import { useShell } from '../useShell';
import { useAfterWriting } from './useAfterWriting';

/** A backup that the app was opened with. It waits until nobody writes an entry, reads one, or looks at another backup. */
export function useOpenedBackup() {
  const shell = useShell();
  const opened = useRootState(({ openedBackup }) => openedBackup);
  const previewing = useRootState(({ preparedImport }) => preparedImport !== undefined);
  const writing = useStore(shell.editor, ({ open }) => open);
  const reading = useStore(shell.details, ({ open }) => open);
  return previewing || writing || reading ? undefined : opened;
}

/** Something from outside the app leads to the page of the backups. */
export function useBackupRequested(): boolean {
  const tapped = useAfterWriting(useRootState(({ backupRequested }) => backupRequested));
  return useOpenedBackup() !== undefined || tapped;
}
