import { settingsDestinations } from '../../screens/settings/destinations';
import { BackupChangeNotice } from '../../screens/wallet/overview/BackupChangeNotice';
import { dismissBackupChanges } from '../commands/backups';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

export function BackupNotice() {
  const { root } = useOpenVault();
  const shell = useShell();
  return (
    <BackupChangeNotice
      onOpenBackup={() => shell.goTo('Settings', { destination: settingsDestinations.backup })}
      onDismiss={() => dismissBackupChanges(root)}
    />
  );
}
