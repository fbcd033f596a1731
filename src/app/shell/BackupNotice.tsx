import { BackupChangeNotice } from '../../screens/wallet/overview/BackupChangeNotice';
import { dismissBackupChanges } from '../commands/backups';
import { showSection } from './settings/showSection';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

export function BackupNotice() {
  const { root } = useOpenVault();
  const shell = useShell();
  return (
    <BackupChangeNotice
      onOpenBackup={() => showSection(shell, 'backup')}
      onDismiss={() => dismissBackupChanges(root)}
    />
  );
}
