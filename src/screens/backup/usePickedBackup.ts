import { BackupError, backupReadError } from '../../backup/backupReadError';
import { isFilePickerCancellation } from '../../backup/FileBackupFlow';
import { pickBackupFile } from '../../backup/openBackupFile';
import { readBackupFile } from '../../backup/readBackup';
import { useSaving } from '../../ui/pages/useSaving';
import type { ChosenBackup } from './useBackupUnlock';

/** Lets the person choose a file, and hands it over once it reads as a backup. */
export function usePickedBackup(onPicked: (file: ChosenBackup) => void, onBusyChange?: (busy: boolean) => void) {
  const { busy, error, save } = useSaving({ onBusyChange });
  const pick = async () => {
    try {
      const file = await pickBackupFile();
      if (file) onPicked({ name: file.name, backup: readBackupFile(file.bytes) });
    } catch (failure) {
      if (!isFilePickerCancellation(failure)) throw new BackupError(backupReadError(failure), { cause: failure });
    }
  };
  return { busy, error, pick: () => void save(pick) };
}
