import type { ChosenBackup } from '../../../backup/openBackupFile';
import { BackupImportEditor } from '../../../screens/backup/BackupImportEditor';
import { importBackup } from '../../gate/importBackup';
import { loadImportPreview } from '../../ImportLayer';
import { useOpenVault } from '../useOpenVault';

interface ImportSheetProps {
  readonly file: ChosenBackup;
  readonly onClose: () => void;
}

export function ImportSheet({ file, onClose }: ImportSheetProps) {
  const { root } = useOpenVault();
  return (
    <BackupImportEditor
      initialFile={file}
      onImportBackup={async (backup, secret, recovery) => {
        await loadImportPreview();
        return importBackup(root, backup, secret, recovery);
      }}
      onClose={onClose}
    />
  );
}
