import { type ChosenBackup, pickBackup } from '../../backup/openBackupFile';
import { useSaving } from '../../ui/pages/useSaving';

/** Lets the person choose a file, and hands it over once it reads as a backup. */
export function usePickedBackup(onPicked: (file: ChosenBackup) => void, onBusyChange?: (busy: boolean) => void) {
  const { busy, error, clearError, save } = useSaving({ onBusyChange });
  const pick = async () => {
    const file = await pickBackup();
    if (file) onPicked(file);
  };
  return { busy, error, clearError, pick: () => void save(pick) };
}
