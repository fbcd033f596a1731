import { settingsDestinations } from '../../screens/settings/destinations';
import { BackupChangeNotice } from '../../screens/wallet/overview/BackupChangeNotice';
import { useStore } from '../../ui/display/useStore';
import { Appear } from '../../ui/motion/Appear';
import { Leaving } from '../../ui/motion/Leaving';
import { dismissBackupChanges } from '../commands/backups';
import { useOpenVault } from './useOpenVault';
import { useShell } from './useShell';

/** Above the wallet's balance, while there are changes that no backup covers and nobody has waved away. */
export function BackupNotice() {
  const { root } = useOpenVault();
  const shell = useShell();
  const { changesDue } = useStore(root.backupState);
  return (
    <Leaving>
      {changesDue ? (
        <Appear>
          <BackupChangeNotice
            onOpenBackup={() => shell.goTo('Settings', { destination: settingsDestinations.backup })}
            onDismiss={() => dismissBackupChanges(root)}
          />
        </Appear>
      ) : null}
    </Leaving>
  );
}
